/*
 * Checks that the community part of a space starts with the thread that the store has open, and
 * asks for the list of threads only after that thread is closed. A small community reducer, which
 * reacts to nothing but the display type, runs beside the real one of the learning space.
 */
import { TestBed } from '@angular/core/testing';
import { getThreads, setCommunityDisplayType } from '@app/social/community/community.actions';
import { createReducer, on, provideStore, Store } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { learningSpaceReducer } from '../learning-space.reducer';
import { LearningSpaceCommunityComponent } from './learning-space-community.component';

/** A thread has been opened in the feed. */
const communityReducer = createReducer(
  { displayType: 'THREAD', threadsById: {}, threadsByChannelId: {}, loadingStatus: {} },
  on(setCommunityDisplayType, (state, { displayType }) => ({ ...state, displayType })),
);

it('shows the thread that was opened in the feed, and then the list', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({
        community: communityReducer,
        learningSpace: learningSpaceReducer,
        i18n: () => ({}),
        router: () => ({ state: { root: { params: {} } } }),
      }),
    ],
  });
  // Set up before the component exists, so that an early dispatch is noticed. The spy still passes
  // actions on to the store, without which closing the thread would change nothing.
  const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
  const find = finderIn(TestBed.createComponent(LearningSpaceCommunityComponent));
  const close = await find('vl-community-thread vl-close-button');
  expect(dispatch).not.toHaveBeenCalledWith(getThreads());
  close.click();
  await find('vl-communityv2-threads');
  expect(dispatch).toHaveBeenCalledWith(getThreads());
});
