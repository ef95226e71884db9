/*
 * Runs the registration through its actual reducers, selectors and effects, with the server's
 * answers given by hand and the router's navigate replaced. Each test calls start, opens a class
 * as its page would, chooses colleagues and presses the last button, and then answers the requests
 * one after the other. What is checked is the state read through selectors, the requests that went
 * out and the way to the receipt. The order matters: the address and the details have to be there
 * before a registration can be completed.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { giveUp } from '@app/core/requests/loading.actions';
import { Actions, ofType } from '@ngrx/effects';
import type { Selector } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { startSlices } from '@testing/slice';
import { getCatalogCourse } from '../browsing/catalogue.actions';
import { coursecatalogReducer } from '../browsing/catalogue.reducer';
import {
  selectMandatoryVeuQuestionsAnswered,
  selectParticipantAnswersFormBody,
  selectVeuAnswersFormBody,
} from './answers.selectors';
import {
  selectRegistrationWaitingForUser,
  selectUnansweredRegistrationResults,
  selectUnregisteredParticipants,
} from './receipt.selectors';
import type { RegistrationDetails, RegistrationParticipant, SignupType } from './registration';
import {
  selectCanCompleteRegistration,
  selectMultipleRegistrationWizardConfig,
  selectSingleRegistrationWizardConfig,
} from './registration-steps.selectors';
import * as actions from './registration.actions';
import { RegistrationEffects } from './registration.effects';
import {
  selectIsSavingRegistration,
  selectRegistrationFailure,
  selectRegistrationSending,
  selectUsersForRegistration,
} from './registration.selectors';
import {
  selectSeatsAvailabilityState,
  selectUsersForRegularSeats,
  selectUsersForWaitingList,
  selectUsersWithoutPlace,
} from './seats.selectors';
import { addWizard } from './wizard.actions';
import { selectWizardCurrentStep } from './wizard.selectors';
import { wizardsReducer } from './wizards.reducer';

/**
 * Has just an id and a name, which is enough because the lists compare people by id.
 */
const participant = (id: number) => ({ id, name: `Colleague ${id}` }) as RegistrationParticipant;
const [ann, bo, cy, di] = [1, 2, 3, 4].map(participant) as [
  RegistrationParticipant,
  RegistrationParticipant,
  RegistrationParticipant,
  RegistrationParticipant,
];

/**
 * Two seats and one place on the waiting list, so that a third person has to wait and a fourth has
 * no place. Session 50 is the one that appears in the addresses of the requests, as in
 * /course/41/50/1.
 */
const detailsOf = (id: number, more: object = {}) =>
  ({
    id,
    sessions: [{ sessionId: 50, participantQuestions: [] }],
    seatsLeft: 2,
    seatsLeftWaitingList: 1,
    ...more,
  }) as unknown as RegistrationDetails;

function start() {
  const { store, goTo } = startSlices(
    { coursecatalog: coursecatalogReducer, wizards: wizardsReducer },
    RegistrationEffects,
  );
  // Records the navigation without performing it, so the address stays the one that goTo has set.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  // Makes a fresh signal and reads it at once, so it gives the state of this moment.
  const read = <T>(selector: Selector<object, T>) => store.selectSignal(selector)();
  const ids = (selector: Selector<object, RegistrationParticipant[] | undefined>) =>
    read(selector)?.map(({ id }) => id);

  /** Opens the registration's page, as its screens do. */
  function open(signupType: SignupType, courseClassId: number, details = detailsOf(courseClassId)) {
    // Comes before the action, because the effects take the ids for the reload and the receipt
    // from the address.
    goTo(`/v2/coursecatalog/register/${signupType}/40/${courseClassId}`, {
      courseclassclassid: '40',
      courseclassid: `${courseClassId}`,
    });
    store.dispatch(actions.getRegistrationDetails({ signupType, courseClassId }));
    // Uses match and not a strict expectation, since opening a class whose details are known may
    // send no request. There is then nothing to answer, hence the optional flush.
    const [request] = TestBed.inject(HttpTestingController).match(({ url }) =>
      url.endsWith(`/registrationdetails/${courseClassId}`),
    );
    request?.flush(details);
  }

  /** Finds colleagues, ticks them and puts them on the list. */
  function choose(...participants: RegistrationParticipant[]) {
    // These are toggles, so somebody who is already ticked would lose their tick here. Those who
    // were ticked before the call are added to the list along with the others.
    for (const participant of participants) {
      store.dispatch(actions.toggleSearchResultParticipant({ participant }));
    }
    store.dispatch(actions.addSearchSelectionToUsersForRegistration());
  }

  /** Presses the button of the last step. */
  function complete() {
    const id = 'classroom-multi';
    // The wizard has to be in the store first, as the effect asks it whether the step is the last.
    // Index 2 is the last of its steps here.
    store.dispatch(addWizard({ config: read(selectMultipleRegistrationWizardConfig(id)) }));
    store.dispatch(actions.determineActionForNextWizardStep({ id, currentStepIdx: 2 }));
  }

  return { store, goTo, navigate, read, ids, open, choose, complete };
}

describe('whom a registration is for', () => {
  it('is chosen anew for another class, and when it is for oneself', () => {
    const { open, choose, ids } = start();
    open('multiple', 41);
    choose(ann, bo);
    // The same class in the same way keeps the two who were chosen.
    open('multiple', 41);
    expect(ids(selectUsersForRegistration)).toEqual([1, 2]);
    // The other way of registering empties the list although the class is the same.
    open('single', 41);
    expect(ids(selectUsersForRegistration)).toEqual([]);
    open('multiple', 42);
    choose(ann);
    // The state holds one class at a time, so the choice made for class 41 isn't there again after
    // the visit to 42.
    open('multiple', 41);
    expect(ids(selectUsersForRegistration)).toEqual([]);
  });

  it('fills the seats first and then the waiting list, and can be put in another order', () => {
    const { store, open, choose, ids, read } = start();
    open('multiple', 41);
    // Ann is ticked but not on the list yet, so both seats still count as free.
    store.dispatch(actions.toggleSearchResultParticipant({ participant: ann }));
    expect(read(selectSeatsAvailabilityState)).toBe('REGULAR_SEATS_AVAILABLE');
    // Adds Ann together with Bo, since her tick is still there. Two people now fill the two seats,
    // and the next one would have to wait.
    choose(bo);
    expect(read(selectSeatsAvailabilityState)).toBe('WAITING_LIST_SEATS_AVAILABLE');
    // Bo is on the list already, so just Cy is added. Three people take up two seats and the one
    // waiting place.
    choose(bo, cy);
    expect(read(selectSeatsAvailabilityState)).toBe('NO_SEATS_AVAILABLE');
    expect([ids(selectUsersForRegularSeats), ids(selectUsersForWaitingList)]).toEqual([
      [1, 2],
      [3],
    ]);

    // The list goes from [1, 2, 3] to [2, 3, 1], so Cy moves up into the seat that Ann leaves.
    store.dispatch(actions.moveParticipantToWaitingList({ participant: ann }));
    expect([ids(selectUsersForRegularSeats), ids(selectUsersForWaitingList)]).toEqual([
      [2, 3],
      [1],
    ]);
    // Ann takes the last seat, at index 1, and the list becomes [2, 1, 3]. Cy is pushed back to
    // the waiting list.
    store.dispatch(actions.moveParticipantToRegistrationList({ participant: ann }));
    expect([ids(selectUsersForRegularSeats), ids(selectUsersForWaitingList)]).toEqual([
      [2, 1],
      [3],
    ]);
  });
});

describe('sending a registration', () => {
  // Holds back the second before the receipt, and the pauses of the service, until a test moves
  // the clock.
  beforeEach(() => void vi.useFakeTimers());

  it('stops at a refusal, and the receipt knows who is registered and who is not', () => {
    const { navigate, open, choose, complete, ids, read } = start();
    open('multiple', 41);
    choose(ann, bo, cy, di);
    complete();
    // The second press comes while the first registration is being saved and has to be dropped by
    // the effect.
    complete();
    requestTo('/course/41/50/1').flush({ status: 'APPROVED', registrationid: 9 });
    // One result is there already, so this refusal becomes a failure in the state and not an error
    // that ends the stream.
    requestTo('/course/41/50/2').flush('Bo is abroad', { status: 409, statusText: 'Conflict' });
    // Cy and Di come after the refused one and are not sent at all.
    TestBed.inject(HttpTestingController).expectNone(({ url }) => url.includes('/course/41/50'));
    // The refusal has ended the loading status, but one result is there, and that keeps the
    // registration in its saving state until the receipt.
    expect(read(selectIsSavingRegistration)).toBe(true);

    vi.advanceTimersByTime(1000);
    expect(navigate).toHaveBeenCalledExactlyOnceWith(
      ['v2/coursecatalog/register/receipt', '40', '41'],
      { replaceUrl: true },
    );
    // The refused one is listed together with those whose turn never came.
    expect(ids(selectUnregisteredParticipants)).toEqual([2, 3, 4]);
    expect(read(selectRegistrationFailure)?.reason).toBe('Bo is abroad');
  });

  it('shows the receipt also when the answer about the last one is lost', async () => {
    const { navigate, open, choose, complete, ids, read } = start();
    open('multiple', 41);
    choose(ann, bo, cy);
    complete();
    requestTo('/course/41/50/1').flush({ status: 'APPROVED', registrationid: 9 });
    // An error without any response: whether Bo was registered can't be known.
    requestTo('/course/41/50/2').error(new ProgressEvent('error'));
    await vi.advanceTimersByTimeAsync(1000);
    expect(navigate).toHaveBeenCalledOnce();
    // The id is found by counting: one result had come, so the unanswered one is at index 1 of [1,
    // 2, 3].
    expect(read(selectUnansweredRegistrationResults)).toMatchObject([{ syntheticUserId: 2 }]);
    // Bo is missing here because his outcome is unknown, which is not the same as not being
    // registered. Cy was not sent any more.
    expect(ids(selectUnregisteredParticipants)).toEqual([3]);
  });

  it('looks for the own registration when its answer is lost, before it goes on with the others', async () => {
    signIn({ id: 7 });
    const { open, choose, complete, read } = start();
    open('multiple', 41);
    // The signed-in user, 7, stands first on the list, so Ann's request has to wait until their
    // outcome is settled.
    choose(participant(7), ann);
    complete();
    requestTo('/course/41/50/7').error(new ProgressEvent('error'));
    // The first look into the user's own activities fails as well, so the search for the
    // registration has to be repeated.
    requestTo('/activities/user/listall').error(new ProgressEvent('error'));
    await vi.advanceTimersByTimeAsync(2000);
    // Once the server has given this sign of life, the list of activities is requested again
    // within the next five seconds.
    requestTo('/alive').flush('');
    await vi.advanceTimersByTimeAsync(5000);
    const booked = { type: 'ZORUZAZOZIRUDAV_COURSE_CLASS', classid: 41, instanceid: 9 };
    // Class 41 is found among the activities with the status WAITING, and that takes the place of
    // the lost answer.
    requestTo('/activities/user/listall').flush([{ ...booked, status: 'WAITING' }]);
    expect(read(selectRegistrationWaitingForUser(7))).toBe(true);
    // There is no expectation around it: that Ann's request has gone out is what this line is for.
    requestTo('/course/41/50/1');
  });

  it('keeps those in sight whose place has gone meanwhile', () => {
    const { store, open, choose, ids } = start();
    open('multiple', 41);
    choose(ann, bo, cy);
    // Names no signupType and the same class, so the reducer keeps the three people while the
    // details are renewed.
    store.dispatch(actions.getRegistrationDetails({ courseClassId: 41, forceUpdate: true }));
    // One seat and no waiting place are left for three people. The first keeps a seat, and the
    // other two stay on the list without a place.
    requestTo('/registrationdetails/41').flush(
      detailsOf(41, { seatsLeft: 1, seatsLeftWaitingList: 0 }),
    );
    expect(ids(selectUsersForRegularSeats)).toEqual([1]);
    expect(ids(selectUsersWithoutPlace)).toEqual([2, 3]);
  });

  it('goes no further once it is given up, and another one can be sent', () => {
    const { store, navigate, open, choose, complete, ids, read } = start();
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    open('multiple', 41);
    choose(ann, bo);
    complete();
    // Takes the action from the store, because giving up works with the very object that was sent.
    store.dispatch(giveUp({ load: read(selectRegistrationSending)! }));
    // Giving up unsubscribes from the request, which cancels it in the browser, though the server
    // may have acted on it already.
    expect(requestTo('/course/41/50/1').cancelled).toBe(true);
    expect(tell).toHaveBeenCalledExactlyOnceWith(undefined, 'core::may_have_worked');
    // No result had come yet, so nothing keeps the registration in its saving state.
    expect(read(selectIsSavingRegistration)).toBe(false);
    // The class is loaded anew after giving up, and that must not cost the user the list.
    expect(ids(selectUsersForRegistration)).toEqual([1, 2]);

    open('multiple', 42);
    choose(cy);
    complete();
    requestTo('/course/42/50/3').flush({ status: 'APPROVED', registrationid: 9 });
    vi.advanceTimersByTime(1000);
    // The one call belongs to class 42. The registration that was given up must not lead to a
    // receipt of its own when the clock moves on.
    expect(navigate).toHaveBeenCalledOnce();
  });

  it('leaves the wizard where it is when nobody is registered, to be tried again', () => {
    const { navigate, open, choose, complete, ids, read } = start();
    open('multiple', 41);
    choose(ann);
    const renewed = vi.fn();
    // Subscribes before the button is pressed, since the stream of actions doesn't repeat what has
    // passed.
    TestBed.inject(Actions).pipe(ofType(getCatalogCourse)).subscribe(renewed);
    complete();
    // With no result before it, the refusal is thrown on, and so the reloads follow and no
    // receipt.
    requestTo('/course/41/50/1').flush('Too late', { status: 409, statusText: 'Conflict' });
    expect(read(selectIsSavingRegistration)).toBe(false);
    expect(read(selectRegistrationFailure)?.reason).toBe('Too late');
    vi.advanceTimersByTime(1000);
    expect(navigate).not.toHaveBeenCalled();
    // The reload was forced by the refusal. With no seat left and one waiting place, Ann now
    // stands on the waiting list without having been moved.
    requestTo('/registrationdetails/41').flush(detailsOf(41, { seatsLeft: 0 }));
    expect(ids(selectUsersForWaitingList)).toEqual([1]);
    // Its page would go on to offer what has just been refused.
    expect(renewed).toHaveBeenCalledOnce();

    complete();
    requestTo('/course/41/50/1').flush({ status: 'WAITING', registrationid: 9 });
    // The new attempt has cleared the old refusal, so the wizard doesn't show it beside a result.
    expect(read(selectRegistrationFailure)).toBeUndefined();
  });

  it('does not happen for another class than that of the address', () => {
    const { goTo, open, choose, complete, read } = start();
    open('multiple', 41);
    choose(ann);
    // Changes the address alone: the state still holds class 41 and its participants, while the
    // page now stands for 42.
    goTo('/v2/coursecatalog/register/multiple/40/42', { courseclassid: '42' });
    complete();
    TestBed.inject(HttpTestingController).expectNone(({ url }) => url.includes('/50/'));
    // The attempt ends as a failure and doesn't leave the button locked.
    expect(read(selectIsSavingRegistration)).toBe(false);
  });
});

describe('what a class asks', () => {
  const QUESTION = { sessionid: 50, questionindex: 0, questionid: 7 } as const;
  // Question 7 has to be answered and 8 may be left out. Of the two keys, 'hours' is the one that
  // drops out of the form when the dependent fields are disabled.
  const DETAILS = detailsOf(41, {
    sessions: [
      {
        sessionId: 50,
        participantQuestionsAvailable: true,
        participantQuestions: [{ id: 7, mandatory: true }, { id: 8 }],
      },
    ],
    veuEnabled: true,
    questions: [
      { key: 'sent', title: 'Sent by a jobcenter, på fuldtid?', type: 'RADIO', required: true },
      { key: 'hours', title: 'På fuldtid?', type: 'RADIO', required: true },
    ],
  });

  it('has to be answered, step by step, before anybody is registered', () => {
    signIn();
    const { store, open, read } = start();
    open('single', 41, DETAILS);
    store.dispatch(actions.registerCurrentUserForSingleRegistration());
    const config = read(selectSingleRegistrationWizardConfig('classroom-single'));
    // The steps follow from the details: questions of the session give the first, veuEnabled the
    // second, and the confirmation comes last.
    expect(config.steps.map(({ id }) => id)).toEqual(['QUESTIONS', 'VEU', 'CONFIRM']);
    store.dispatch(addWizard({ config }));
    // Joins the current step and its mark into one string, so that a single expectation covers
    // both.
    const step = () => {
      const { id, completed } = read(selectWizardCurrentStep('classroom-single'))!;
      return `${id} ${completed}`;
    };
    const next = (currentStepIdx: number) =>
      store.dispatch(
        actions.determineActionForNextWizardStep({ id: 'classroom-single', currentStepIdx }),
      );
    const write = (answertext: string) =>
      store.dispatch(
        actions.setTextAnswerForParticipantQuestion({
          ...QUESTION,
          questiontype: 'TEXT',
          answertext,
        }),
      );

    // A blank isn't an answer, so the button must not lead on from this step.
    write(' ');
    next(0);
    expect(step()).toBe('QUESTIONS false');
    // The mark changes without a press, because the effect follows the state and not the button.
    write('Fish & chips');
    expect(step()).toBe('QUESTIONS true');
    next(0);
    expect(step()).toBe('VEU false');
    store.dispatch(actions.setAnswerForVeuQuestion({ key: 'hours', value: 'yes' }));
    store.dispatch(actions.setAnswerForVeuQuestion({ key: 'sent', value: 'no' }));
    expect(step()).toBe('VEU true');
    expect(read(selectCanCompleteRegistration)).toBe(true);
    // The wizard has already passed this question, yet emptying its answer takes back the
    // permission to complete. Each sending checks this again.
    write('');
    expect(read(selectCanCompleteRegistration)).toBe(false);
  });

  it('goes out as a form, without the questions that are out of use', () => {
    const { store, open, read } = start();
    open('single', 41, DETAILS);
    const tick = (choiceid: number) =>
      store.dispatch(
        actions.setAnswerForParticipantQuestion({
          ...QUESTION,
          questiontype: 'CHECKBOX',
          choiceindex: 0,
          choiceid,
        }),
      );
    // The second tick on 1 takes it away, so just the choice 2 is left.
    tick(1);
    tick(2);
    tick(1);
    store.dispatch(
      actions.setTextAnswerForParticipantQuestion({
        ...QUESTION,
        questionindex: 1,
        questionid: 8,
        questiontype: 'TEXT',
        answertext: 'a&b',
      }),
    );
    // Parsed as a form to undo the encoding: an ampersand that wasn't encoded would have cut 'a&b'
    // in two. The expected order also shows that the text answer comes before the choice, although
    // it was given later.
    const fields = new URLSearchParams(read(selectParticipantAnswersFormBody));
    expect(fields.getAll('participantanswer')).toEqual([
      '{"questionid":8,"answertext":"a&b"}',
      '{"questionid":7,"choiceid":2}',
    ]);

    store.dispatch(actions.setAnswerForVeuQuestion({ key: 'hours', value: 'yes' }));
    store.dispatch(actions.setAnswerForVeuQuestion({ key: 'sent', value: 'no' }));
    // Replaces the earlier 'no', so the key goes out once, with its latest value.
    store.dispatch(actions.setAnswerForVeuQuestion({ key: 'sent', value: 'yes' }));
    // The answer to 'hours' stays in the state but is left out of the form from here on.
    store.dispatch(actions.resetCustomDependentVeuFields({ disable: true }));
    expect(new URLSearchParams(read(selectVeuAnswersFormBody)).getAll('answer')).toEqual([
      '{"key":"sent","value":"yes"}',
    ]);
    expect(read(selectMandatoryVeuQuestionsAnswered)).toBe(true);
  });
});

// The step depends on the ticks and not on the search itself, so no search is sent here. Taking
// the tick away has to undo the completion, or the user could go on with nobody chosen.
it('the search for colleagues is completed by a tick', () => {
  const { store, open, read } = start();
  open('multiple', 41);
  const config = read(selectMultipleRegistrationWizardConfig('classroom-multi'));
  store.dispatch(addWizard({ config }));
  const isCompleted = () => read(selectWizardCurrentStep('classroom-multi'))?.completed;
  store.dispatch(actions.toggleSearchResultParticipant({ participant: ann }));
  expect(isCompleted()).toBe(true);
  store.dispatch(actions.toggleSearchResultParticipant({ participant: ann }));
  expect(isCompleted()).toBe(false);
});
