/*
 * Tests the form's state against a fake HTTP backend, without rendering anything. Entering a town
 * asks the server for new choices of shop and team, and the tests answer or withhold those
 * requests by hand. That way they can look at the state between two answers.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { requestTo } from '@testing/server';
import type { RegistrationField } from './registration';
import { RegistrationForm } from './registration-form';
import { RegistrationService } from './registration.service';

/**
 * Mandatory unless overridden; the id doubles as the label.
 */
const field = (id: string, type: RegistrationField['type'], more: Partial<RegistrationField>) => ({
  id,
  type,
  label: id,
  constraint: 'MANDATORY',
  ...more,
});
/**
 * Without values the options are an empty list, as for the shop before a town is known.
 */
const choice = (id: string, ...values: string[]) =>
  field(id, 'DROPDOWN', { handler: { options: values.map((value) => ({ key: value, value })) } });

describe('RegistrationForm', () => {
  const town = field('town', 'TEXT', { triggerUpdateOnFields: [{ id: 'shop' }, { id: 'team' }] });
  const shop = choice('shop');
  const team = choice('team', 'red', 'blue');

  let form: RegistrationForm;
  const missing = () => form.missingFields().map(({ id }) => id);
  // The value is expected as it appears in the URL, so a slash must be given as %2F.
  const requestFor = (value: string, { id }: RegistrationField) =>
    requestTo(`/fieldupdated/town/${value}/${id}`);

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideHttpClientTesting(), RegistrationForm, RegistrationService],
    });
    // The form isn't provided automatically, so it is listed above; each test gets a new one with
    // these three fields.
    form = TestBed.inject(RegistrationForm);
    form.formData.set([town, shop, team]);
  });

  it('offers the choices that go with the newest value, and takes no others', () => {
    form.enter(team, 'red');
    form.enter(town, 'Le');
    form.enter(town, 'A/B');
    // The second town unsubscribes from the requests of the first, which cancels them.
    expect(requestFor('Le', shop).cancelled).toBe(true);

    requestFor('A%2FB', team).flush(choice('team', 'blue'));
    // One of two answers isn't enough: the choices are replaced together once both are there.
    // Until then 'red' still counts, and a shop without options isn't missing.
    expect(form.optionsLoading()).toBe(true);
    expect(missing()).toEqual([]);
    requestFor('A%2FB', shop).flush(choice('shop', 'Market Street'));
    expect(form.optionsLoading()).toBe(false);
    // The shop now has a choice that nobody has made, and 'red' is no longer among the team's
    // options.
    expect(missing()).toEqual(['shop', 'team']);
  });

  it('goes on without new choices when there is no value for them, or no answer', () => {
    form.enter(town, 'Leeds');
    form.enter(town, '');
    // An empty town cancels the requests for Leeds and sends none of its own.
    expect(form.optionsLoading()).toBe(false);
    form.enter(town, 'York');
    // One failed answer ends the whole update, although the team's request is still open.
    requestFor('York', shop).flush(null, { status: 500, statusText: 'Down' });
    expect(form.optionsLoading()).toBe(false);
    expect(form.updateHasFailed()).toBe(true);
  });

  it('sends what the visitor could fill in', () => {
    const news = field('news', 'CUSTOM', {});
    const terms = field('terms', 'CHECKBOX', { mapping: 'ACCEPTUSERPOLICY' });
    const others = [
      field('consent', 'CHECKBOX', {}),
      field('privacy', 'LABEL', { mapping: 'INFORMUSERPOLICY' }),
    ];
    form.formData.set([town, shop, team, news, terms, ...others]);
    // The shop has no options, and neither the custom field, the plain checkbox nor the notice is
    // reported as missing.
    expect(missing()).toEqual(['town', 'team', 'terms']);
    form.enter(team, 'blue');
    form.enter(terms, 'true');
    // An acceptance counts only as 'true', so taking it back makes the field missing again.
    form.enter(terms, 'false');
    expect(missing()).toEqual(['town', 'terms']);
    // The shop, the plain checkbox and the notice are left out, while empty entries that could
    // have been filled are sent as ''.
    expect(form.toSend()).toEqual([
      ['town', ''],
      ['team', 'blue'],
      ['news', ''],
      ['terms', 'false'],
    ]);
  });
});
