/*
 * Runs the form with the community's reducer and effects, answering its requests by hand. A thread
 * for channel 5 is under way while the form writes one for channel 6, and the text may vanish only
 * when channel 6 has succeeded.
 */
import { TestBed } from '@angular/core/testing';
import { enter, field, press } from '@testing/page';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { createThread } from '../community.actions';
import { CommunityEffects } from '../community.effects';
import { communityReducer } from '../community.reducer';
import { CommunityCreateThreadComponent } from './community-create-thread.component';

it('keeps its text until the server has taken it, also when another thread arrives meanwhile', async () => {
  const { store } = startSlices(
    { community: communityReducer, i18n: () => ({ 'community::create': 'Publish' }) },
    CommunityEffects,
  );
  const view = TestBed.createComponent(CommunityCreateThreadComponent);
  document.body.append(view.nativeElement as Node);
  view.componentRef.setInput('channelId', 6);
  await view.whenStable();
  store.dispatch(createThread({ title: 'First', message: '', channelId: 5 }));
  enter(await field('Title'), 'Second');
  await view.whenStable();
  // Looks the field up anew each time, so that it reads what is drawn now.
  const title = async () => (await field('Title')).value;
  await press('Publish');

  // One success for the other channel and one failure for this one: neither may empty the field.
  requestTo('/forum/5/createthread').flush('1');
  requestTo('/forum/6/createthread').flush('', { status: 500, statusText: 'Error' });
  expect(await title()).toBe('Second');
  await press('Publish');
  // The second attempt succeeds, and only this clears the title.
  requestTo('/forum/6/createthread').flush('2');
  await view.whenStable();
  expect(await title()).toBe('');
});
