/*
 * Tries the group field and the date field together in a small form, and the texts that are made
 * from their values. `openForm` puts a new form on the page for each test and returns the
 * component, whose signals show what the fields have written back.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { provideStore } from '@ngrx/store';
import { button, enter, field, finderIn } from '@testing/page';
import { textsByKey } from '@testing/texts';
import { courseQuery, dayText, GroupFieldComponent, type ManagedGroup, NO_GROUP } from '.';

const STORES: ManagedGroup = { id: 12, title: 'Stores', deepusercount: 40 };

@Component({
  imports: [DateFieldComponent, GroupFieldComponent],
  template: `
    <vl-group-field label="Location" [search]="search" [(groupId)]="group" />
    <form><vl-date-field label="From" [(date)]="from" /></form>
  `,
})
class SearchForm {
  /**
   * Fails the first time and finds a group from then on, which lets a test go through trying
   * again.
   */
  readonly search = vi.fn().mockRejectedValueOnce('Away').mockResolvedValue([STORES]);
  readonly group = signal(NO_GROUP);
  readonly from = signal<Date | null>(new Date(2027, 2, 5));
}

function openForm() {
  TestBed.configureTestingModule({ providers: [textsByKey, provideStore({ i18n: () => ({}) })] });
  const fixture = TestBed.createComponent(SearchForm);
  fixture.autoDetectChanges();
  // Puts the form into the document, where the tests look for options, and removes what an earlier
  // test left there.
  document.body.replaceChildren(fixture.nativeElement as HTMLElement);
  return { form: fixture.componentInstance, find: finderIn(fixture) };
}

/**
 * Sends only the input event, as if the manager were still in the field. Leaving it takes a change
 * event as well.
 */
const type = (input: HTMLInputElement, text: string) => {
  input.focus();
  input.value = text;
  input.dispatchEvent(new Event('input', { bubbles: true }));
};

it('searches in a group only while its title stands in the field', async () => {
  const { form } = openForm();
  const input = await field('Location');
  // "St" is too short, and "Sto" gives way to "Stor" before its delay is over. So the two calls
  // expected below are the failed search for "Stor" and its repetition.
  type(input, 'St');
  type(input, 'Sto');
  type(input, 'Stor');
  (await button('try_again')).click();
  const suggestion = await vi.waitFor(() => {
    const option = document.querySelector<HTMLElement>('mat-option');
    expect(option?.textContent).toContain('Stores (40)');
    return option!;
  });
  expect(form.search.mock.calls).toEqual([['Stor'], ['Stor']]);

  suggestion.click();
  expect(input.value).toBe('Stores');
  expect(form.group()).toBe(12);
  input.dispatchEvent(new Event('change'));
  expect(input.value).toBe('Stores');

  // One letter less is no longer the picked group: the id goes with the typing, and the text on
  // leaving.
  enter(input, 'Store');
  expect(form.group()).toBe(NO_GROUP);
  expect(input.value).toBe('');
});

it('marks what is no day, and lets nothing be searched for with it', async () => {
  const { form } = openForm();
  const input = await field('From');
  enter(input, '3/35');
  await vi.waitFor(() => expect(input.getAttribute('aria-invalid')).toBe('true'));
  // The value is null, just as for an empty field. Only the validity of the form tells the two
  // apart.
  expect(form.from()).toBeNull();
  expect(input.form!.checkValidity()).toBe(false);

  (await button('remove From')).click();
  expect(input.value).toBe('');
  expect(input.form!.checkValidity()).toBe(true);
});

it('takes a day away again, and sends days and titles as the server reads them', async () => {
  const { form } = openForm();
  // Month 2 is March, and neither month nor day gets a leading zero.
  expect(dayText(form.from())).toBe('2027-3-5');
  (await button('remove From')).click();
  expect(dayText(form.from())).toBe('');
  expect(courseQuery('%net%')).toBe('*net%');
});
