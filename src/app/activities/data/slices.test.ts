/*
 * Runs reducers together with their effects against a simulated server: a test dispatches an
 * action, answers the request that follows, and looks at the state. Only the slices and effects
 * handed to `startSlices` take part, so each test names those it needs. The order of the steps
 * counts, since a request can be answered only after the action that causes it, and the details
 * pages take their ids from the route. The tests are about what must be forgotten: outdated lists,
 * and the content of the page before.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { updateTrackingSuccess } from '@app/files/data/file-sharing.actions';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { activitiesByTagIdReducer } from './activities-by-tag-id.reducer';
import { activitiesTagsReducer } from './activities-tags.reducer';
import {
  getActivitiesByTagId,
  getActivitiesByTagIdSuccess,
  invalidateTagByActivity,
} from './activities.actions';
import { ActivitiesEffects } from './activities.effects';
import { getActivity } from './activity.actions';
import { ActivityEffects } from './activity.effects';
import { activityReducer } from './activity.reducer';
import { getFile } from './file-detail.actions';
import { FileDetailEffects } from './file-detail.effects';
import { fileSharingReadmoreReducer } from './file-detail.reducer';

/**
 * The condition holds for every request, so a single open one fails the test, whatever its
 * address.
 */
const expectNoRequest = () => TestBed.inject(HttpTestingController).expectNone(() => true);

describe('the lists of activities', () => {
  const start = () =>
    startSlices(
      { activitiesTags: activitiesTagsReducer, activitiesByTagId: activitiesByTagIdReducer },
      ActivitiesEffects,
    );
  // Loads the list of one tag by action and answer, as the app does. Each class id becomes an
  // activity with the instance id 1: `fill(slices, 1, 5, 6)` puts the activities 5 and 6 under tag
  // 1.
  const fill = ({ store }: ReturnType<typeof start>, tagId: number, ...classids: number[]) => {
    store.dispatch(getActivitiesByTagId({ tagId }));
    requestTo(`/tag/${tagId}`).flush(classids.map((classid) => ({ classid, instanceid: 1 })));
  };

  it('are fetched once for each tag, until an activity of theirs has gone', () => {
    const slices = start();
    fill(slices, 1, 5, 6);
    fill(slices, 2, 6);
    fill(slices, 3, 7);
    // Tag 1 has its list already, so asking for it again must not reach the server.
    slices.store.dispatch(getActivitiesByTagId({ tagId: 1 }));
    expectNoRequest();
    // Activity 6 is in the lists of tags 1 and 2, so both have to go. Tag 3 holds only activity 7
    // and stays.
    slices.store.dispatch(invalidateTagByActivity({ classid: 6, instanceid: 1 }));
    expect(Object.keys(slices.state().activitiesByTagId)).toEqual(['tagId3']);
  });

  it('are out of date when the learner has worked on something', () => {
    const slices = start();
    fill(slices, 1, 5);
    // The test dispatches nothing here: the event alone has to empty the lists.
    TestBed.inject(EventsService).broadcast('SCORMDidTerminateNotification');
    expect(slices.state().activitiesByTagId).toEqual({});
  });
});

describe('a shared file', () => {
  it('is passed as soon as it was opened, also in the lists', () => {
    const { store, state, goTo } = startSlices(
      {
        fileSharingReadmore: fileSharingReadmoreReducer,
        activitiesByTagId: activitiesByTagIdReducer,
      },
      FileDetailEffects,
    );
    // Puts a list into the store without a request, so that there is something to lose at the end.
    // It may be empty, since the key is what's looked for.
    store.dispatch(getActivitiesByTagIdSuccess({ tagId: 1, activitiesByTagId: { tagId1: [] } }));
    // Has to come before `getFile`, because the effect reads the class id 7 from the route to form
    // its request.
    goTo('/v2/activities/readmore/FILESHARING/7/5', { classid: '7', instanceid: '5' });
    store.dispatch(getFile());
    requestTo('/filesharing/file/7').flush({ id: 7, downloaded: false });
    // File 8 isn't the one on the page, so `downloaded` must stay false. The effect that reports
    // ended content doesn't compare ids, however, and answers to this action as well.
    store.dispatch(updateTrackingSuccess({ fileId: 8 }));
    expect(state().fileSharingReadmore.downloaded).toBe(false);
    store.dispatch(updateTrackingSuccess({ fileId: 7 }));
    expect(state().fileSharingReadmore.downloaded).toBe(true);
    expect(state().activitiesByTagId).toEqual({});
  });
});

describe('the activity of a details page', () => {
  it('is never that of the page before, also when its own request fails', () => {
    const { store, state, goTo } = startSlices({ activity: activityReducer }, ActivityEffects);
    goTo('/v2/activities/readmore/SEQUENCER/1/2', {
      type: 'SEQUENCER',
      classid: '1',
      instanceid: '2',
    });
    store.dispatch(getActivity());
    requestTo('/SEQUENCER/1/2').flush({ classid: 1, title: 'One' });
    expect(state().activity).toMatchObject({ title: 'One', loadingStatus: { activity: false } });
    goTo('/v2/activities/readmore/SEQUENCER/3/4', {
      type: 'SEQUENCER',
      classid: '3',
      instanceid: '4',
    });
    // The second page's load has begun but isn't answered yet: the start alone must clear the
    // title "One".
    store.dispatch(getActivity());
    expect(state().activity.title).toBeUndefined();
    // A network error instead of an answer. It must leave a failure behind and must not bring back
    // the first activity's class id.
    requestTo('/SEQUENCER/3/4').error(new ProgressEvent('error'));
    expect(state().activity.classid).toBeUndefined();
    expect(state().activity.failures?.activity).toBeDefined();
  });
});
