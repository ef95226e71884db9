/*
 * Checks where an activity's picture is loaded from and that its start button keeps the press to
 * itself. Both tests render the component through show(), which sets the inputs and waits until
 * the page is drawn.
 */
import { TestBed } from '@angular/core/testing';
import { textsByKey } from '@testing/texts';
import type { Activity } from '../data';
import { ActivityPictureComponent } from './activity-picture.component';

/**
 * Not playable unless asked for, so the first test also shows that there is no button by default.
 */
const show = async (activity: Activity, playable = false) => {
  TestBed.configureTestingModule({ providers: [textsByKey] });
  const fixture = TestBed.createComponent(ActivityPictureComponent);
  fixture.componentRef.setInput('activity', activity);
  fixture.componentRef.setInput('playable', playable);
  await fixture.whenStable();
  return { fixture, page: fixture.nativeElement as HTMLElement };
};

describe('the picture of an activity', () => {
  it.each<[Activity, string]>([
    [
      { type: 'SEQUENCER', classid: 4, contentIconUrl: 'https://provider.test/4.png' },
      '/activities/image.png?imagetype=COURSELIST_IMG&classid=4&type=SEQUENCER',
    ],
    [
      { type: 'GO1', classid: 4, contentIconUrl: 'https://provider.test/4.png' },
      'https://provider.test/4.png',
    ],
  ])('comes from whoever has it: %j', async (activity, address) => {
    const { page } = await show(activity);
    // Both rows carry a provider's address, but only GO1 uses it. The platform's own address is
    // compared in part, as a prefix stands before it.
    expect(page.querySelector('img')!.src).toContain(address);
    expect(page.querySelector('button')).toBeNull();
  });

  it('starts the activity without a press on the row that it stands in', async () => {
    const { fixture, page } = await show({ type: 'SEQUENCER', classid: 4 }, true);
    const started = vi.fn();
    const pressedRow = vi.fn();
    fixture.componentInstance.launch.subscribe(started);
    // Listens on the element around the button, where a click would arrive if it were allowed to
    // bubble.
    page.addEventListener('click', pressedRow);
    page.querySelector('button')!.click();
    expect(started).toHaveBeenCalledOnce();
    expect(pressedRow).not.toHaveBeenCalled();
  });
});
