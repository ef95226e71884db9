/*
 * Presses the filter panel's buttons and compares two things: which choices are marked as pressed,
 * and what the page is told. `open` sets the inputs, listens to the outputs for type, state and
 * tag, and opens the panel before a test goes on.
 */
import { TestBed } from '@angular/core/testing';
import { button } from '@testing/page';
import { textsByKey } from '@testing/texts';
import { ActivitiesListFilterComponent } from './activities-list-filter.component';

/**
 * The key doubles as the text, so what the page is told can be compared with what the button says.
 */
const entries = (...keys: string[]) => keys.map((key) => ({ key, value: key }));

/** Opens the panel, with whatever it tells the page. */
async function open(inputs: Record<string, unknown>) {
  TestBed.configureTestingModule({ providers: [textsByKey] });
  const fixture = TestBed.createComponent(ActivitiesListFilterComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  // One list for three outputs, so that a test also sees the order between them.
  const told: unknown[] = [];
  const panel = fixture.componentInstance;
  panel.selectedType.subscribe((type) => told.push(type?.key));
  panel.selectedState.subscribe((state) => told.push(state?.key));
  panel.selectedTag.subscribe(({ title }) => told.push(title));
  (await button('filter')).click();
  const press = async (name: string) => (await button(name)).click();
  const chosen = async () => {
    // The pressed marks only follow the signals once the page has been rendered again.
    await fixture.whenStable();
    const pressed = (fixture.nativeElement as HTMLElement).querySelectorAll('[aria-pressed=true]');
    return [...pressed].map((one) => one.textContent);
  };
  return { fixture, told, press, chosen };
}

const TAGS = [
  { id: 1, title: 'Safety' },
  { id: 2, title: 'Sales' },
];

it('starts with what the page has chosen, and clears all of it', async () => {
  const { told, press, chosen } = await open({
    types: entries('All types', 'Course'),
    states: entries('All states', 'PASSED'),
    tags: TAGS,
    typeKey: 'Course',
    stateKey: 'PASSED',
    tagId: 2,
  });
  // Types and the choice of all tags go through the casing pipe, while states and tag titles are
  // shown as they are. Hence the mixed case.
  expect(await chosen()).toEqual(['COURSE', 'Sales', 'PASSED']);
  await press('clearfilters');
  expect(await chosen()).toEqual(['ALL TYPES', 'ALL_TAGS', 'All states']);
  // The tag comes first: the page forgets its own with the type, and would choose this one anew.
  expect(told).toEqual(['Sales', 'All types', 'All states']);
});

it('lets a choice go when it is pressed again, and the tag with another type', async () => {
  const { told, press, chosen } = await open({ types: entries('All', 'Course'), tags: TAGS });
  await press('Safety');
  await press('Safety');
  await press('Sales');
  expect(await chosen()).toEqual(['ALL', 'Sales']);
  await press('Course');
  expect(await chosen()).toEqual(['COURSE', 'ALL_TAGS']);
  // The chosen type falls back to the first entry, so the page is told 'All'. The press on all
  // tags after it tells nothing: the change to 'Course' has already let 'Sales' go, without an
  // event for the tag.
  await press('Course');
  await press('All_tags');
  expect(await chosen()).toEqual(['ALL', 'ALL_TAGS']);
  expect(told).toEqual(['Safety', 'Safety', 'Sales', 'Course', 'All']);
});
