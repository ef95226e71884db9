/*
 * Plays whole registrations against a faked server and checks what the receipt then says and where
 * its button leads. Each row names the participants with the status the server answers for them.
 * The test brings the store to that state by the same actions and requests as the app, creates the
 * receipt only afterwards, and compares its text and the single navigation that follows a click.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { startCatalogue } from '@testing/catalogue';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import type { RegistrationParticipant, RegistrationStatus } from '../../data';
import {
  completeRegistration,
  getRegistrationDetails,
  getUsersForRegistrationSuccess,
} from '../../data/registration/registration.actions';
import { CourseCatalogRegisterReceiptComponent } from './course-catalog-register-receipt.component';

const TEXTS = {
  'zoruzazozirudav::course_receipt_text': 'Thank you.',
  'zoruzazozirudav::SupervisorMustApproveMultipleRegistrations': 'A manager has to agree.',
  'zoruzazozirudav::publicclassroomstatus_WAITING': 'You wait.',
  'zoruzazozirudav::continueFromCompletedRegistration': 'It is among yours.',
  'zoruzazozirudav::continueFromCompletedMultipleRegistration': 'It is among theirs.',
  'zoruzazozirudav::usersApproved': 'Registered:',
  'zoruzazozirudav::usersAwaitingApproval': 'To be approved:',
  'zoruzazozirudav::usersAddedToWaitingList': 'Waiting:',
  'zoruzazozirudav::goto_course': 'Open',
};
/**
 * Ends in the class id 41 and the registration id 9, which the server below gives to everybody.
 */
const BOOKED = 'v2/activities/readmore/ZORUZAZOZIRUDAV_COURSE_CLASS/41/9';
/**
 * Ends in the course's id 40, the first of the two in the address. It's expected wherever the
 * signed-in user has no registration that stands.
 */
const OFFERED = 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/40';
const [ME, ANN, BO] = [7, 1, 2];
const NAMES = { [ME]: 'Ada', [ANN]: 'Ann', [BO]: 'Bo' };

// "You wait." is expected only where the user is the sole participant; with Ann beside them, the
// same status shows up as the list "Waiting: Ada". CANCELLED and UNDEFINED arrive as successful
// answers and still count as not registered. The last row skips the registration altogether, as
// when the app starts on this page.
it.each<{ registered: [number, RegistrationStatus | 'refused'][]; says: string; leadsTo: string }>([
  { registered: [[ME, 'APPROVED']], says: 'Thank you. It is among yours.', leadsTo: BOOKED },
  {
    registered: [[ME, 'WAITING']],
    says: 'Thank you. You wait. It is among yours.',
    leadsTo: BOOKED,
  },
  {
    registered: [
      [ANN, 'REQUESTED'],
      [BO, 'APPROVED'],
    ],
    says: 'Thank you. A manager has to agree. It is among theirs. Registered: Bo To be approved: Ann',
    leadsTo: OFFERED,
  },
  {
    registered: [
      [ME, 'WAITING'],
      [ANN, 'refused'],
    ],
    says: 'Thank you. It is among yours. Waiting: Ada Not registered Ann Ann is abroad',
    leadsTo: BOOKED,
  },
  {
    registered: [
      [ANN, 'UNDEFINED'],
      [BO, 'APPROVED'],
    ],
    says: 'Thank you. It is among theirs. Registered: Bo Not registered Ann',
    leadsTo: OFFERED,
  },
  { registered: [[ME, 'CANCELLED']], says: 'Not registered Ada', leadsTo: OFFERED },
  { registered: [], says: '', leadsTo: OFFERED },
])('after $registered, the receipt says "$says"', async ({ registered, says, leadsTo }) => {
  signIn({ id: ME });
  // Strings, as the router delivers them, so the receipt's own conversion to numbers is tested
  // too.
  const params = { courseclassclassid: '40', courseclassid: '41' };
  // Has to come before anything is injected, since TestBed accepts no overrides after that.
  TestBed.overrideProvider(ActivatedRoute, { useValue: { snapshot: { params } } });
  const { store, goTo } = startCatalogue(TEXTS);
  goTo('/v2/coursecatalog/register/multiple/40/41', params);
  if (registered.length) {
    // The details name one session, 50, so one request per participant is expected, for Ann
    // `/course/41/50/1`.
    store.dispatch(getRegistrationDetails({ signupType: 'multiple', courseClassId: 41 }));
    const details = { id: 41, sessions: [{ sessionId: 50 }], seatsLeft: 5 };
    requestTo('/registrationdetails/41').flush(details);
    const usersForRegistration = registered.map(
      ([id]) => ({ id, username: '', name: NAMES[id], email: '' }) as RegistrationParticipant,
    );
    store.dispatch(getUsersForRegistrationSuccess({ usersForRegistration }));
    store.dispatch(completeRegistration());
  }
  for (const [id, status] of registered) {
    // Looked up one at a time, right before it's answered, so the test doesn't need all the
    // requests to be out at once.
    const request = requestTo(`/course/41/50/${id}`);
    if (status === 'refused') {
      request.flush(`${NAMES[id]} is abroad`, { status: 409, statusText: 'Conflict' });
    } else {
      request.flush({ status, registrationid: 9 });
    }
  }

  const view = TestBed.createComponent(CourseCatalogRegisterReceiptComponent);
  view.autoDetectChanges();
  const open = await button('Open');
  const page = view.nativeElement as HTMLElement;
  // Blanks depend on how the templates are laid out, so both sides lose them. The spaces in `says`
  // are only there for reading.
  const withoutBlanks = (text: string) => text.replace(/\s/g, '');
  expect(withoutBlanks(page.textContent)).toBe(withoutBlanks(`${says} Open`));

  // Set up after the page stands, so only the click's navigation is counted, and mocked, so no
  // route has to load. Comparing with a list of one also rules out a second navigation.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  open.click();
  expect(navigate.mock.calls.map(([commands]) => commands.join('/'))).toEqual([leadsTo]);
});
