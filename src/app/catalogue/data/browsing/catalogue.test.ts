/*
 * Runs the catalogue's reducers, effects and selectors together, with the server's answers given
 * by hand. Each test dispatches what a page would, answers the requests in a telling order and
 * looks at the state or the signals in between. The order matters: several cases are about an
 * answer that arrives after the user has moved on, or that doesn't arrive at all.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { contentHasEnded, invalidateAllTags } from '@app/activities/data/activities.actions';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { createReducer, on } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { ClassroomV2Service } from '../classroom-v2.service';
import { deregisterSessionSuccess } from '../classroom/classroom-readmore.actions';
import { coursecatalogActivitiesByTagIdReducer } from './catalogue-activities-by-tag-id.reducer';
import {
  selectCatalogueActivityIsChanging,
  selectCatalogueActivityTitle,
  selectShowAddCatalogueActivityButton,
} from './catalogue-item.selectors';
import * as actions from './catalogue.actions';
import { CatalogueEffects } from './catalogue.effects';
import { coursecatalogReducer } from './catalogue.reducer';
import { selectRouteTagActivities } from './catalogue.selectors';

/**
 * The first two names have to be those the feature selectors read. The third slice exists for the
 * tests alone and makes `invalidateAllTags` countable.
 */
const start = () =>
  startSlices(
    {
      coursecatalog: coursecatalogReducer,
      coursecatalogActivitiesByTagId: coursecatalogActivitiesByTagIdReducer,
      /** How often the lists of the user's activities were out of date. */
      changes: createReducer(
        0,
        on(invalidateAllTags, (count) => count + 1),
      ),
    },
    CatalogueEffects,
  );

/**
 * The title carries the class id, so that a test can tell whose answer is on show.
 */
const itemOf = (classid: number, approved = 'UNDEFINED') => ({
  classid,
  title: `Item ${classid}`,
  approval: 'USER',
  approved,
});

describe('an item of the catalogue', () => {
  // Three things could bring item 1 back once item 2 is asked for: the old state, the late answer
  // to adding it, and the failure of item 2. None of them may.
  it('is never that of the page before, also when its own request fails', () => {
    const { store } = start();
    const title = store.selectSignal(selectCatalogueActivityTitle);
    store.dispatch(actions.getCatalogActivity({ classid: 1 }));
    requestTo('/catalogue/activity/1').flush(itemOf(1));
    store.dispatch(actions.addCatalogueActivity({ classid: 1 }));
    store.dispatch(actions.getCatalogActivity({ classid: 2 }));
    expect(title()).toBeUndefined();
    // The reducer drops this answer, because the request for item 2 has already emptied the open
    // item.
    requestTo('/catalogue/activity/1/register').flush(itemOf(1, 'APPROVED'));
    requestTo('/catalogue/activity/2').error(new ProgressEvent('error'));
    expect(title()).toBeUndefined();
    // Without an item there is nothing to add, so the button stays away.
    expect(store.selectSignal(selectShowAddCatalogueActivityButton)()).toBe(false);
  });

  it('is added while another one is on its way, and then looked for among the activities', () => {
    const { store, state } = start();
    const isChanging = store.selectSignal(selectCatalogueActivityIsChanging);
    store.dispatch(actions.getCatalogActivity({ classid: 2 }));
    requestTo('/catalogue/activity/2').flush(itemOf(2));
    store.dispatch(actions.addCatalogueActivity({ classid: 2 }));
    expect(isChanging()).toBe(true);
    // Held back until the end, so that two additions are on their way at once.
    const other = requestTo('/catalogue/activity/2/register');
    // An empty row is enough here: once the addition has succeeded, its key must be gone too,
    // which shows that the rows are thrown away rather than patched.
    const activitiesByTagId = { tagId1: [] };
    store.dispatch(actions.getCatalogueActivitiesByTagIdSuccess({ tagId: 1, activitiesByTagId }));
    store.dispatch(actions.getCatalogActivity({ classid: 1 }));
    requestTo('/catalogue/activity/1').flush(itemOf(1));
    // Item 2 is still being added, but the state is kept by class id, and nothing is under way for
    // item 1.
    expect(isChanging()).toBe(false);
    store.dispatch(actions.addCatalogueActivity({ classid: 1 }));
    requestTo('/catalogue/activity/1/register').flush(itemOf(1, 'APPROVED'));
    expect(state().coursecatalog.activity?.approved).toBe('APPROVED');
    // One addition has succeeded so far, so the user's lists have been declared out of date once.
    expect(state().changes).toBe(1);
    expect(state().coursecatalogActivitiesByTagId).toEqual({});
    // The refusal concerns item 2, and item 1 has to stay open all the same.
    other.flush('No', { status: 409, statusText: 'Conflict' });
    expect(state().coursecatalog.activity?.classid).toBe(1);
  });

  it('is looked for when the answer is lost, and so is added only once', () => {
    const { store, state } = start();
    store.dispatch(actions.getCatalogActivity({ classid: 1 }));
    requestTo('/catalogue/activity/1').flush(itemOf(1));
    store.dispatch(actions.addCatalogueActivity({ classid: 1 }));
    // An error event means that no answer came, unlike a refusal with a status. The server may
    // have added the item nevertheless.
    requestTo('/register').error(new ProgressEvent('error'));
    // Still busy, since the item is now being read again to see what has become of it. A second
    // click in the meantime could add it twice.
    expect(store.selectSignal(selectCatalogueActivityIsChanging)()).toBe(true);
    // "APPROVED" in this second reading stands in for the lost answer.
    requestTo('/catalogue/activity/1').flush(itemOf(1, 'APPROVED'));
    expect(state().coursecatalog.activity?.approved).toBe('APPROVED');
    expect(store.selectSignal(selectCatalogueActivityIsChanging)()).toBe(false);
  });

  it('tells why it could not be added, and can be tried again', () => {
    const { store } = start();
    // Replaced, so that no notice opens and the call can be counted.
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const isChanging = store.selectSignal(selectCatalogueActivityIsChanging);
    store.dispatch(actions.getCatalogActivity({ classid: 1 }));
    requestTo('/catalogue/activity/1').flush(itemOf(1));
    store.dispatch(actions.addCatalogueActivity({ classid: 1 }));
    expect(isChanging()).toBe(true);
    // A status is a clear answer, so the user is told at once and nothing is looked up.
    requestTo('/register').flush('No', { status: 403, statusText: 'Forbidden' });
    expect(tell).toHaveBeenCalledOnce();
    expect(isChanging()).toBe(false);
    // The item must have been left as it was, or this second attempt would send no request to
    // answer.
    store.dispatch(actions.addCatalogueActivity({ classid: 1 }));
    requestTo('/register').flush(itemOf(1, 'APPROVED'));
  });
});

it('a place that somebody gives back changes only the course that has it', () => {
  const { store, state, goTo } = start();
  // Course 40 holds the class 41. What is given back is named by the class, not by the course.
  const courseOf = (title: string) => ({ classid: 40, title, classes: [{ id: 41 }] });
  goTo('/v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/40', { classid: '40' });
  store.dispatch(actions.getCatalogCourse({ classid: 40 }));
  requestTo('/course/40?type=ZORUZAZOZIRUDAV_COURSE').flush(courseOf('Full'));
  // No class of the open course has the id 99, so nothing may be read again.
  store.dispatch(deregisterSessionSuccess({ classid: 99 }));
  TestBed.inject(HttpTestingController).expectNone(() => true);
  store.dispatch(deregisterSessionSuccess({ classid: 41 }));
  // The old course stays on show while it's read anew, as the class id is the same.
  expect(state().coursecatalog.course?.title).toBe('Full');
  requestTo('/course/40?type=ZORUZAZOZIRUDAV_COURSE').flush(courseOf('With a place'));
  expect(state().coursecatalog.course?.title).toBe('With a place');
});

it('the tag of an address is read once, and anew when the user has worked on something', () => {
  const { store, goTo } = start();
  goTo('/v2/coursecatalog/tag/3', { tagid: '3' });
  store.dispatch(actions.getCatalogueActivitiesOfRouteTag());
  // The request shows that the tag was taken from the address, since the action carries none.
  requestTo('/coursecatalog/tag/3').flush([{ classid: 5, progress: 40, extra: 'not kept' }]);
  expect(store.selectSignal(selectRouteTagActivities)()).toEqual([
    expect.objectContaining({ classid: 5, progress: 40 }),
  ]);
  // The row is there already, so asking once more must not reach the server.
  store.dispatch(actions.getCatalogueActivitiesByTagId({ tagId: 3 }));
  TestBed.inject(HttpTestingController).expectNone(() => true);
  // Working on something can change the progress, so the next request for the row goes out again.
  store.dispatch(contentHasEnded());
  store.dispatch(actions.getCatalogueActivitiesByTagId({ tagId: 3 }));
  requestTo('/coursecatalog/tag/3').flush([]);
});

// The catalogue's own types are opened by class id alone. The other one goes to the activities,
// whose address ends with the `instanceid` as well, here 6.
it.each([
  ['CATALOGUE', 'v2/coursecatalog/readmore/CATALOGUE/5'],
  ['ZORUZAZOZIRUDAV_COURSE', 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/5'],
  ['SEQUENCER', 'v2/activities/readmore/SEQUENCER/5/6'],
] as const)('a tile of the type %s opens %s', (type, address) => {
  start();
  // Kept from really navigating, as only the address counts.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const tile = { type, classid: 5, instanceid: 6 };
  TestBed.inject(ClassroomV2Service).navigateToClassroomActivity(tile);
  expect(navigate.mock.lastCall?.[0].join('/')).toBe(address);
});
