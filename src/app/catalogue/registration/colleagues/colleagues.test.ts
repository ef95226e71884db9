/*
 * Drives the two pages on which colleagues are chosen through what a user sees: buttons, fields
 * and texts, with the real store behind them and the server's answers given by hand. Four tests
 * start with register(), which opens the registration with a given number of seats and waiting
 * places; the last one opens the separate search page instead. Requests have to be answered in the
 * order in which the steps cause them, and whatever renders later is waited for.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute } from '@angular/router';
import { historyGoBack } from '@app/core/navigation/history.actions';
import { startCatalogue } from '@testing/catalogue';
import { button, enter, field } from '@testing/page';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { of } from 'rxjs';
import { selectUsersForRegistration } from '../../data';
import { CourseCatalogRegisterMultipleComponent } from './course-catalog-register-multiple.component';
import { CourseCatalogRegisterSearchParticipantsComponent } from './course-catalog-register-search-participants.component';

/**
 * The buttons and fields are looked up by these texts, so they have to differ from each other.
 * 'core::close' reads 'Clear' here, and 'Choose :numberOfUsers' becomes, for instance, 'Choose 2'.
 */
const TEXTS = {
  'activities::ALL': 'All',
  'core::add': 'Add',
  'core::close': 'Clear',
  'core::lastName': 'Last name',
  'core::ok': 'OK',
  'core::remove': 'Remove',
  'zoruzazozirudav::search_users': 'Find',
  'zoruzazozirudav::multiRegistrationAddUsersButton': 'Choose :numberOfUsers',
  'zoruzazozirudav::additionalUsersWillBePutOnWaitingList': 'The next one waits',
  'zoruzazozirudav::thereAreNoMoreSeatsAvailableForThisSession': 'All seats are taken',
  'zoruzazozirudav::usersToBeRegistered': 'Seats:',
  'zoruzazozirudav::usersToBeAddedToWaitingList': 'Waiting:',
  'zoruzazozirudav::userRegistrationMoveColumnHeader': 'Move',
};

/**
 * The names mustn't occur in one another or in the texts of a list, as lists() looks for them by
 * plain inclusion.
 */
const PEOPLE = [
  { id: 7, name: 'Ada', username: 'a.l', email: 'ada@harlen.example' },
  { id: 8, name: 'Bo', username: 'b.m', email: 'bo@harlen.example' },
  { id: 9, name: 'Cy', username: 'c.n', email: 'cy@harlen.example' },
];

const press = async (name: string) => (await button(name)).click();
/**
 * Some buttons are switched off by aria-disabled instead of the disabled property, so both count.
 * The result may be true or false, but is awaited in any case, since button() is asynchronous.
 */
const isOff = async (name: string) => {
  const found = await button(name);
  return found.disabled || found.hasAttribute('aria-disabled');
};

/**
 * The event has to bubble, or listeners on elements around the field wouldn't hear it. The name of
 * the key stays 'Enter' whatever the code is, which lets a test tell the two kinds of Enter apart.
 */
function pressEnter(element: HTMLElement, keyCode = 13): void {
  element.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode, bubbles: true }));
}

/** Opens the registration for a class with so many places. */
function register(seatsLeft: number, seatsLeftWaitingList: number) {
  const params = { courseclassclassid: '40', courseclassid: '41' };
  // Comes before anything is injected: TestBed refuses to override a provider once its module has
  // been instantiated.
  TestBed.overrideProvider(ActivatedRoute, { useValue: { params: of(params) } });
  const { goTo } = startCatalogue(TEXTS);
  goTo('/v2/coursecatalog/register/multiple/40/41', params);
  const view = TestBed.createComponent(CourseCatalogRegisterMultipleComponent);
  // From here on, changes are rendered without a call for each, but not at once, which is why the
  // tests wait for texts and lists.
  view.autoDetectChanges();
  requestTo('/zoruzazozirudav/course/40?type=ZORUZAZOZIRUDAV_COURSE').flush({ classid: 40 });
  const sessions = [{ sessionId: 50, sessionDates: [] }];
  requestTo('/registrationdetails/41').flush({
    ...{ id: 41, sessions, seatsLeft, seatsLeftWaitingList },
  });
  const page = view.nativeElement as HTMLElement;
  return {
    page,
    // Tries again until the text is there, and fails only when the time for waiting is up.
    shows: (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text)),
    /** Who gets a seat and who waits, as the page says it. */
    lists: () =>
      [...page.querySelectorAll('vl-participant-list')].map((list) =>
        [
          list.querySelector('h2')!.textContent,
          ...PEOPLE.map(({ name }) => name).filter((name) => list.textContent.includes(name)),
        ].join(' '),
      ),
  };
}

/**
 * Leaves Ada, Bo and Cy as results, none of them chosen yet. The button is off until the store
 * lets the entry be searched for, so the press has to wait for that.
 */
async function find(): Promise<void> {
  enter(await field('Last name'), 'L');
  await vi.waitFor(async () => expect(await isOff('Find')).toBe(false));
  await press('Find');
  requestTo('/colleagues/search').flush(PEOPLE);
}

it('colleagues are searched for, and chosen as long as there are places', async () => {
  const { page, shows } = register(1, 1);
  const lastName = await field('Last name');
  enter(lastName, 'L');
  // Ends the writing of a character
  pressEnter(lastName, 229);
  // Fails if any request is still open, so it proves that the Enter before it started no search.
  TestBed.inject(HttpTestingController).verify();
  pressEnter(lastName);
  // A failed search offers to try again, and the entry must have survived: the second request
  // still asks for 'L'.
  requestTo('/colleagues/search').flush('', { status: 500, statusText: 'Error' });
  await press('Try again');
  const search = requestTo('/colleagues/search');
  // Fields left empty aren't sent at all, not even as empty parameters.
  expect(search.request.params.toString()).toBe('lastName=L');
  search.flush(PEOPLE);

  // One seat and one waiting place: Ada takes the seat, Bo the waiting place, and Cy can't be
  // added until Ada is removed.
  await press('Add Ada');
  await shows('The next one waits');
  await press('Add Bo');
  await shows('All seats are taken');
  expect(await isOff('Add Cy')).toBe(true);
  await press('Remove Ada');
  await vi.waitFor(async () => expect(await isOff('Add Cy')).toBe(false));

  expect(await isOff('Choose 1')).toBe(false);
  // The last name was the only field filled, so emptying it purges the results and the tick for Bo
  // without asking the server. The count falls from 1 to 0 and the next button goes off.
  await press('Clear');
  expect(await isOff('Choose 0')).toBe(true);
  expect(page.textContent).not.toContain('Cy');
});

it('those chosen can change places, and are registered in the order that the lists show', async () => {
  const { page, lists } = register(1, 2);
  await find();
  for (const name of ['Ada', 'Bo', 'Cy']) await press(`Add ${name}`);
  await press('Choose 3');
  // The names within a list come in the order of PEOPLE, whatever the order on the page, so this
  // tells who is on which list, not who stands first.
  await vi.waitFor(() => expect(lists()).toEqual(['Seats: Ada', 'Waiting: Bo Cy']));
  // The only seat goes to Cy, so Ada has to make room and waits together with Bo.
  await press('Move Cy');
  await vi.waitFor(() => expect(lists()).toEqual(['Seats: Cy', 'Waiting: Ada Bo']));
  const remove = await button('Remove Ada');
  remove.click();
  // The second press hits a row that is about to leave. The action behind it toggles, so it would
  // put Ada back if it got through.
  remove.click();
  await vi.waitFor(() => expect(lists()).toEqual(['Seats: Cy', 'Waiting: Bo']));

  // Looked up anew at each call, because the button may have been rendered again with the text of
  // another step.
  const next = () =>
    page.querySelector<HTMLElement>('floating-action-panel vl-action-button:last-child button')!;
  next().click();
  // The last step shows the same lists, but nobody can be moved any more.
  await vi.waitFor(() => expect(page.querySelector('[aria-label^=Move]')).toBeNull());
  expect(lists()).toEqual(['Seats: Cy', 'Waiting: Bo']);
  await vi.waitFor(() => expect(next().hasAttribute('aria-disabled')).toBe(false));
  next().click();
  // The path ends in the class, the session and the person: 41, 50 and 9 for Cy, who has the seat.
  // Bo's request is looked for only after this one has been answered.
  requestTo('/course/41/50/9').flush({ status: 'APPROVED', registrationid: 1 });
  requestTo('/course/41/50/8');
});

it('whoever is on a list already is found there, and can be taken off it', async () => {
  const { page, lists } = register(1, 2);
  await find();
  for (const name of ['Ada', 'Bo']) await press(`Add ${name}`);
  await press('Choose 2');
  // Goes back to the search, where the earlier results are still shown without another request.
  await vi.waitFor(() => page.querySelector<HTMLElement>('vl-block-button button')!.click());
  await vi.waitFor(() =>
    expect(page.querySelector('ul')?.textContent).toMatch(/Ada.*Seats:.*Bo.*Waiting:.*Cy/),
  );
  // Ada is on the list, so this takes her off it at once, and Bo moves up to the seat. Cy is only
  // ticked so far, hence 'Choose 1' and not 2.
  await press('Remove Ada');
  await press('Add Cy');
  await press('Choose 1');
  await vi.waitFor(() => expect(lists()).toEqual(['Seats: Bo', 'Waiting: Cy']));
});

it('nobody can be moved to a seat where only waiting places are left', async () => {
  const { page, lists } = register(0, 2);
  await find();
  await press('Add Ada');
  await press('Choose 1');
  await vi.waitFor(() => expect(lists()).toEqual(['Waiting: Ada']));
  // With no seats, the list of those seated isn't shown, and so the waiting list has no other list
  // to move anybody to.
  expect(page.querySelector('[aria-label^=Move]')).toBeNull();
});

it('the page of its own finds all but the user, and puts them on the list', async () => {
  // Has to come before the page is created, which reads the user's id once at that time. The user
  // is Ada here.
  signIn({ id: 7 });
  const { store } = startCatalogue(TEXTS);
  // The spy still passes the actions on, so the store changes as usual.
  const dispatch = vi.spyOn(store, 'dispatch');
  TestBed.createComponent(CourseCatalogRegisterSearchParticipantsComponent).autoDetectChanges();
  await find();
  expect((await field('Ada')).disabled).toBe(true);
  // Ticks Bo and Cy but not Ada. Cy is then unticked by hand, which leaves Bo alone for the list.
  (await field('All')).click();
  await vi.waitFor(async () => expect((await field('Bo')).checked).toBe(true));
  (await field('Cy')).click();
  await press('OK');
  expect(
    store
      .selectSignal(selectUsersForRegistration)()
      .map(({ name }) => name),
  ).toEqual(['Bo']);
  // Leaving comes after the selection has been put on the list, so it has to be the last action.
  expect(dispatch).toHaveBeenLastCalledWith(historyGoBack());
});
