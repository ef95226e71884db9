/*
 * Runs the calendar against a fake server, with launching, navigating and the failure notice
 * replaced by spies. A test hands startWidget the server's answers and the blocks, presses doors
 * on the page, and then looks at which spy was called and whether the door is still drawn. What
 * happens after a press is asynchronous, so the tests wait for the outcome before they check it.
 */
import { TestBed } from '@angular/core/testing';
import { ActivitiesService } from '@app/activities/data';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { button } from '@testing/page';
import { promisesSettled } from '@testing/promises';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import type { LearningBlock } from './learning-blocks';
import { WidgetLearningBlocksComponent } from './widget-learning-blocks.component';

/**
 * The id is 70 plus the position, and the container's instance id is 0, so pressing "Door 1" asks
 * for "open/0/71".
 */
const block = (position: number, more: Partial<LearningBlock> = {}): LearningBlock => ({
  id: 70 + position,
  position,
  label: `Door ${position}`,
  open: true,
  opened: false,
  type: 'SEQUENCER',
  classid: 1,
  ...more,
});

const course = { type: 'SEQUENCER', classid: 5, instanceid: 50 };
const plan = { type: 'EDUCATIONPLAN', classid: 6, instanceid: 60 };

function startWidget(answers: Record<string, unknown>, ...blocks: LearningBlock[]) {
  const { provider } = fakeServer({
    'learningblocks/container': { classid: 3, instanceid: 0, blocks },
    ...answers,
  });
  TestBed.configureTestingModule({
    providers: [provider, textsByKey, provideStore({ i18n: () => ({}) })],
  });
  const activities = TestBed.inject(ActivitiesService);
  // The spies are in place before the component is created, so no press can reach the real
  // methods.
  const launch = vi.spyOn(activities, 'launchCourse').mockResolvedValue();
  const show = vi.spyOn(activities, 'navigateToActivity').mockReturnValue();
  const notice = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
  const fixture = TestBed.createComponent(WidgetLearningBlocksComponent);
  fixture.componentRef.setInput('widgetIndex', 0);
  fixture.autoDetectChanges();
  const page = fixture.nativeElement as HTMLElement;
  document.body.append(page);
  return { launch, show, notice, fixture, page };
}

/**
 * The template draws the door only while its block isn't opened.
 */
const isClosed = (door: HTMLElement) => door.querySelector('.door') !== null;

describe('the calendar of learning blocks', () => {
  it('opens doors, and starts what lies behind them or shows its page', async () => {
    const { launch, show } = startWidget(
      { 'open/0/70': course, 'open/0/71': course, 'open/0/72': plan },
      block(2),
      block(1, { launchImmediately: false }),
      block(0),
      block(4, { open: false }),
    );
    // This block leaves launchImmediately out and has a SEQUENCER behind it, which is launched at
    // once.
    const first = await button('Door 0');
    first.click();
    await vi.waitFor(() =>
      expect(launch).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(course)),
    );
    expect(isClosed(first)).toBe(false);

    // Pressed only after the first has been launched, since the widget ignores a press while
    // another is in progress. With launchImmediately false, even a SEQUENCER is shown on its page.
    (await button('Door 1')).click();
    await vi.waitFor(() => expect(show).toHaveBeenLastCalledWith('SEQUENCER', 5, 50));
    (await button('Door 2')).click();
    await vi.waitFor(() => expect(show).toHaveBeenLastCalledWith('EDUCATIONPLAN', 6, 60));
    expect((await button('Door 4')).disabled).toBe(true);
  });

  it('closes a door again when the server refuses, and says so', async () => {
    const { launch, notice } = startWidget({ 'open/0/70': 500 }, block(0));
    const door = await button('Door 0');
    door.click();
    await vi.waitFor(() => expect(notice).toHaveBeenCalledOnce());
    // The block is set back before the notice is told, but the door returns to the page only with
    // the next rendering, hence a second wait.
    await vi.waitFor(() => expect(isClosed(door)).toBe(true));
    expect(launch).not.toHaveBeenCalled();
  });

  it('starts nothing for a user who has left meanwhile', async () => {
    let answer: (activity: object) => void = () => undefined;
    // The promise runs its executor at once, so answer is already the real resolver when the test
    // calls it further down.
    const late = new Promise((resolve) => (answer = resolve));
    const { launch, fixture } = startWidget({ 'open/0/70': () => late }, block(0));
    (await button('Door 0')).click();
    // The component goes before the answer comes, so open finds destroyRef.destroyed set and
    // doesn't get as far as start.
    fixture.destroy();
    answer(course);
    await promisesSettled();
    expect(launch).not.toHaveBeenCalled();
  });
});
