/*
 * Runs the page of a classroom course with test answers, from the choice of a class to the address
 * for registering. `open` answers the request for the course with the classes it is given. Once a
 * class is selected the page asks for its registration details, which the tests answer through
 * `detailsOf`. Beside the buttons and texts on the page, they check what is handed to the router
 * and to the opener of outside addresses.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { startCatalogue } from '@testing/catalogue';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { of } from 'rxjs';
import type { CourseClass, CourseClassSession } from '../../data';
import { CourseCatalogClassroomReadmoreComponent } from './course-catalog-classroom-readmore.component';

const TEXTS = {
  'zoruzazozirudav::pickDate': 'Choose',
  'zoruzazozirudav::REGISTRATION_CLOSED': 'Closed',
  'zoruzazozirudav::signUp': 'Register',
  'zoruzazozirudav::signUpOthers': 'Register others',
  'zoruzazozirudav::no_classes_available': 'Nothing planned',
};

/**
 * By default a class is open to oneself and colleagues and has one session without a date. Session
 * ids lie 100 above the class id, so class 2 has session 102 and a mix-up of the two would show.
 * `more` is spread last: `sessions` in it would replace the whole list, while `session` changes
 * single values.
 */
const classOf = (
  id: number,
  more: Partial<CourseClass> = {},
  session: Partial<CourseClassSession> = {},
): object => ({
  id,
  subscriptionAvailable: true,
  colleagueRegistrationEnabled: true,
  sessions: [{ sessionId: id + 100, title: `Class ${id}`, startdate: '', ...session }],
  ...more,
});

function open(...classes: object[]) {
  // `of` gives its value at once, which the page relies on when it turns the params into a signal.
  const params = of({ type: 'ZORUZAZOZIRUDAV_COURSE', classid: '30' });
  TestBed.overrideProvider(ActivatedRoute, { useValue: { params } });
  startCatalogue(TEXTS);
  const view = TestBed.createComponent(CourseCatalogClassroomReadmoreComponent);
  view.autoDetectChanges();
  requestTo('/course/30?type=ZORUZAZOZIRUDAV_COURSE').flush({ classid: 30, fields: [], classes });
  const page = view.nativeElement as HTMLElement;
  // A function, because the buttons change when the details come in; each call reads the page
  // anew.
  const registrationButtons = () =>
    [...page.querySelectorAll('floating-action-panel button')].map((one) => one.textContent.trim());
  return { page, registrationButtons };
}

/**
 * Waits, as the page sends this request from an effect, some time after the course was answered.
 */
const detailsOf = (id: number) => vi.waitFor(() => requestTo(`/course/registrationdetails/${id}`));

// Each row has a name for the case, the class, the answer about its details, and the buttons in
// the order of the page. An undefined answer makes the request fail, which is expected to leave
// the same two buttons as an empty answer.
it.each<[string, object, object | undefined, string[]]>([
  ['open to all', classOf(1), {}, ['Register others', 'Register']],
  ['of which no more can be told', classOf(1), undefined, ['Register others', 'Register']],
  ['for oneself', classOf(1, { colleagueRegistrationEnabled: false }), {}, ['Register']],
  ['with questions', classOf(1, {}, { participantQuestionsAvailable: true }), {}, ['Register']],
  ['with a grant', classOf(1), { veuEnabled: true }, ['Register']],
  ['closed', classOf(1, { subscriptionAvailable: false }), {}, []],
])('the only class of a course, %s, needs no choice', async (_, only, details, buttons) => {
  const { page, registrationButtons } = open(only);
  const request = await detailsOf(1);
  // The details are still pending here, and `canSignUpOthers` stays false until they have been
  // settled.
  expect(registrationButtons(), 'too early to say').not.toContain('Register others');
  if (details) request.flush(details);
  else request.error(new ProgressEvent('error'));
  await vi.waitFor(() => expect(registrationButtons()).toEqual(buttons));
  expect(page.querySelector('vl-class-picker')).toBeNull();
});

it('people choose a class, see where it is, and register for that one', async () => {
  // Replaced on the prototype, because asking the test bed for its router now would keep `open`
  // from overriding the route.
  const navigate = vi.spyOn(Router.prototype, 'navigate').mockResolvedValue(true);
  const address = {
    name: 'The loft',
    address: '12 Quay Street',
    postalcode: 'BS1',
    city: 'Bristol',
  };
  // With two classes none is selected by itself, so the picker has to be used.
  const { page } = open(
    classOf(1, { subscriptionAvailable: false }),
    classOf(2, {}, { ...address, startdate: '2027-01-16', fullLocation: 'The loft' }),
  );
  (await button('Choose')).click();
  expect(page.querySelector('vl-course-class')).toBeNull();
  // Finding the button is the check: a closed class is listed too. It goes by its title, as it has
  // no city, and shows no date since its `startdate` is empty.
  await button('Class 1 Closed');
  (await button('16/01/2027 - Bristol')).click();
  (await detailsOf(2)).flush({});

  const openAddress = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'open').mockReturnValue(true);
  (await button('The loft')).click();
  // Postal code and city share a line, the name and the street have one each, and the line breaks
  // are encoded along with the spaces.
  const lines = encodeURIComponent('The loft\n12 Quay Street\nBS1 Bristol');
  expect(openAddress.mock.lastCall?.[0]).toContain(`?q=${lines}`);
  (await button('Register')).click();
  // 30 is the course from the address, 2 the class that was picked and not the first in the list.
  expect(navigate.mock.lastCall?.[0].join('/')).toBe('v2/coursecatalog/register/single/30/2');
});

it('a course without classes says so', async () => {
  // Without classes nothing gets selected, so there is no request for details to answer.
  const { page } = open();
  await vi.waitFor(() => expect(page.textContent).toContain('Nothing planned'));
});
