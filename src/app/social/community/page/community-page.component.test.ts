/*
 * Opens the community page at a thread and destroys it again, to check the state that it leaves to
 * other places showing the same slice.
 */
import { TestBed } from '@angular/core/testing';
import { startSlices } from '@testing/slice';
import { CommunityEffects } from '../community.effects';
import { communityReducer } from '../community.reducer';
import { CommunityPageComponent } from './community-page.component';

it('leaves no thread open for the learning space that the user goes to', async () => {
  const { state, goTo } = startSlices(
    {
      community: communityReducer,
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
      i18n: () => ({}),
    },
    CommunityEffects,
  );
  goTo('/v2/community/thread/9', { threadid: '9' });
  const view = TestBed.createComponent(CommunityPageComponent);
  await view.whenStable();
  expect(state().community.displayType).toBe('THREAD');
  // The page's destroy hook dispatches at once, so the state can be read without waiting.
  view.destroy();
  expect(state().community.displayType).toBe('THREADS');
});
