/*
 * Plays a user who books a seat in one class, with the server's answers given by hand. A shared
 * helper signs the user in, opens the page and answers the request for the course, while each test
 * decides when the details of the class arrive and what they ask. From there the tests press the
 * buttons of the page and look at what goes out to the server. They cover answered questions with
 * a refused booking, a class without questions, and a booking cancelled while offline.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { startCatalogue } from '@testing/catalogue';
import { button, field } from '@testing/page';
import { promisesSettled } from '@testing/promises';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { of } from 'rxjs';
import { CourseCatalogRegisterSingleComponent } from './course-catalog-register-single.component';

const TEXTS = {
  'core::cancel': 'Cancel',
  'zoruzazozirudav::next': 'Next',
  'zoruzazozirudav::previous': 'Back',
  'zoruzazozirudav::confirm': 'Confirm',
  'zoruzazozirudav::session_questions': 'Questions',
  'zoruzazozirudav::veu': 'Grant',
  'zoruzazozirudav::not_yet_planned': 'Not planned yet',
};

const SESSION = {
  sessionId: 50,
  moduleTitle: 'Theory',
  startdate: '2027-03-01',
  enddate: '2027-03-02',
  courseDays: 2,
  starttime: '',
  endtime: '',
  sessionDates: [],
  language: 'Danish',
};

/**
 * The titles are what the page shows, the keys are what goes to the server: choosing "Nej" sends
 * "no".
 */
const YES_OR_NO = [
  { key: 'yes', title: 'Ja' },
  { key: 'no', title: 'Nej' },
];

/**
 * Opens the page up to the point where it waits for the details of class 41. Whatever is in
 * `details` replaces the defaults, which are one session and no questions.
 */
function open(details: object) {
  signIn({ id: 7 });
  const params = { courseclassclassid: '40', courseclassid: '41' };
  // Has to come before the component is created, since TestBed refuses overrides once it has been
  // instantiated.
  TestBed.overrideProvider(ActivatedRoute, { useValue: { params: of(params) } });
  const { goTo } = startCatalogue(TEXTS);
  goTo('/v2/coursecatalog/register/single/40/41', params);
  const view = TestBed.createComponent(CourseCatalogRegisterSingleComponent);
  view.autoDetectChanges();
  requestTo('/zoruzazozirudav/course/40?type=ZORUZAZOZIRUDAV_COURSE').flush({
    classid: 40,
    title: 'Forklifts',
  });
  // Each call answers one request for the details, so a test calls it again when the page asks
  // anew.
  const answer = () =>
    requestTo('/registrationdetails/41').flush({
      id: 41,
      sessions: [SESSION],
      questions: '',
      ...details,
    });
  return { page: view.nativeElement as HTMLElement, answer };
}

it('a class is booked once all that it asks is answered, and a refusal leaves everything as it was', async () => {
  const { page, answer } = open({
    sessions: [
      {
        ...SESSION,
        participantQuestionsAvailable: true,
        participantQuestions: [
          { id: 1, title: 'Shoes', questionType: 'TEXT', mandatory: true },
          {
            id: 2,
            title: 'Lunch',
            questionType: 'CHECKBOX',
            mandatory: false,
            choices: [
              { id: 1, title: 'Soup' },
              { id: 2, title: 'Fruit' },
            ],
          },
        ],
      },
    ],
    veuEnabled: true,
    questions: [
      { key: 'sent', title: 'jobcenter', type: 'RADIO', required: true, choices: YES_OR_NO },
      { key: 'hours', title: 'fuldtid', type: 'RADIO', required: true, choices: YES_OR_NO },
      { key: 'school', title: 'School', type: 'SELECT', required: true, choices: YES_OR_NO },
    ],
  });
  answer();
  const next = async () => (await button('Next')).click();
  // The button is looked up on every call, and its state is read from aria-disabled, not from the
  // native disabled property.
  const canGoOn = async () => !(await button('Next')).hasAttribute('aria-disabled');

  const shoes = await field('Shoes *');
  expect(await canGoOn()).toBe(false);
  shoes.value = '39 & a half';
  // Setting a value from code fires no event, so the field has to be told by hand.
  shoes.dispatchEvent(new Event('input'));
  // Lunch isn't mandatory. The tick is there to be found again after going back.
  (await field('Fruit')).click();
  await vi.waitFor(async () => expect(await canGoOn()).toBe(true));
  await next();

  // Two questions offer the same "Ja" and "Nej", so the index tells which question is meant. While
  // the button isn't there yet, the lookup throws and waitFor tries again.
  const radio = (name: string, index: number) =>
    vi.waitFor(() => {
      const found = [...page.querySelectorAll<HTMLElement>('mat-radio-button')].filter(
        ({ textContent }) => textContent.trim() === name,
      )[index];
      return found!.querySelector('input')!;
    });
  (await radio('Nej', 0)).click();
  // A "Nej" to the first question closes the second one. Although that one is required, it no
  // longer holds up "Next", and its key "hours" is absent from the request below.
  await vi.waitFor(async () => expect((await radio('Ja', 1)).disabled).toBe(true));
  const school = await field('School *');
  school.value = 'Nej';
  school.dispatchEvent(new Event('change'));
  await vi.waitFor(async () => expect(await canGoOn()).toBe(true));

  // What was answered is still there.
  (await button('Back')).click();
  expect((await field('Shoes *')).value).toBe('39 & a half');
  expect((await field('Fruit')).checked).toBe(true);
  // Once past the session's questions and once past those of the class, with nothing filled in
  // again.
  await next();
  await next();

  // Waits until the last button of the panel is enabled and reads "Confirm". The click comes last,
  // so an attempt that fails has pressed nothing.
  const confirm = () =>
    vi.waitFor(() => {
      const last = page.querySelector<HTMLElement>(
        'floating-action-panel vl-action-button:last-child button:not([aria-disabled])',
      )!;
      expect(last.textContent.trim()).toBe('Confirm');
      last.click();
    });
  await confirm();
  // The address is made of class 41, session 50 and user 7.
  const request = requestTo('/course/41/50/7');
  expect(new URLSearchParams(request.request.body as string).getAll('answer')).toEqual([
    '{"key":"sent","value":"no"}',
    '{"key":"school","value":"no"}',
  ]);
  request.flush('There are no more seats', { status: 409, statusText: 'Conflict' });
  await vi.waitFor(() => expect(document.body.textContent).toContain('no more seats'));
  // The seats are asked for anew.
  answer();

  // Replaced only after the refusal, so the single call expected below belongs to the booking that
  // succeeds.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  // Confirming again without filling in anything shows that the answers outlived the refusal.
  await confirm();
  requestTo('/course/41/50/7').flush({ status: 'APPROVED', registrationid: 9 });
  await vi.waitFor(() => expect(navigate).toHaveBeenCalledOnce());
});

it('a class that asks nothing only has to be confirmed, but not by a second tap on what led here', async () => {
  const { page, answer } = open({});
  // The first request for the details fails, and "Try again" sends the one that is answered.
  requestTo('/registrationdetails/41').flush('', { status: 404, statusText: 'Not Found' });
  (await button('Try again')).click();
  answer();
  const confirm = await button('Confirm');
  expect(page.textContent).toMatch(/01-03-2027\s+- 02-03-2027\s+Not planned yet/);
  expect(page.querySelector('vl-wizard li')).toBeNull();

  // This click comes too early and must send nothing, which verify() checks by failing on any open
  // request. A button with aria-disabled still gets clicks, unlike one that is natively disabled.
  confirm.click();
  TestBed.inject(HttpTestingController).verify();
  await vi.waitFor(() => expect(confirm.hasAttribute('aria-disabled')).toBe(false));
  confirm.click();
  requestTo('/course/41/50/7');
});

it('without a line, nothing goes out after "Cancel"', async () => {
  const { answer } = open({});
  answer();
  const confirm = await button('Confirm');
  await vi.waitFor(() => expect(confirm.hasAttribute('aria-disabled')).toBe(false));
  // The line has to be gone before the click, so that the booking is held back and "Cancel" has
  // something to take back.
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  confirm.click();
  (await button('Cancel')).click();
  await button('Confirm');
  isOnline.mockReturnValue(true);
  // Mocking the getter fires no event. The property changes first, so that whoever hears the event
  // already reads true.
  dispatchEvent(new Event('online'));
  await vi.waitFor(() => requestTo('/alive').flush(''));
  // Gives a booking that was still waiting the chance to go out, as otherwise the check below
  // could pass too early.
  await promisesSettled();
  TestBed.inject(HttpTestingController).expectNone(({ url }) => url.includes('/course/41/50'));
});
