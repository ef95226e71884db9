/*
 * Runs the catalogue's home page, the page of a subject and the page of an offer with test answers
 * for their requests. Each test starts the catalogue with the texts below, opens a screen and then
 * answers what it asks for. `shows` waits until an answer has reached the page, so it has to
 * follow the answer its text depends on. The tests check the words and buttons people see and,
 * from the home page, where clicks lead.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { startCatalogue } from '@testing/catalogue';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { useSight } from '@testing/sight';
import { of } from 'rxjs';
import type { CatalogueActivity } from '../data';
import { CourseCatalogHomeComponent } from './home/course-catalog-home.component';
import { CourseCatalogItemReadmoreComponent } from './item/course-catalog-item-readmore.component';
import { CourseCatalogByTagComponent } from './tag/course-catalog-by-tag.component';

/**
 * Answers with a status of 500, which reaches the sender as an error and not as a value.
 */
const refuse = (end: string) => requestTo(end).flush('', { status: 500, statusText: 'Error' });

/**
 * The expectations below rest on these words: a button for a pending request is looked for as
 * 'Waiting'.
 */
const TEXTS = {
  'activities::it_appears_theres_nothing_here': 'Nothing here',
  'catalogue::add_activity': 'Add',
  'catalogue::send_request': 'Ask',
  'catalogue::PENDING': 'Waiting',
  'catalogue::DENIED': 'Denied',
  'catalogue::APPROVED': 'Approved',
  'catalogue::remove_activity': 'Remove',
  'catalogue::goto_activity': 'Open',
};

/**
 * Change detection runs by itself here, so tests needn't start it after an answer or a click.
 * `startCatalogue` has to come before, because the test bed takes no more providers once a
 * component was created.
 */
function open(screen: Type<unknown>) {
  const view = TestBed.createComponent(screen);
  view.autoDetectChanges();
  const page = view.nativeElement as HTMLElement;
  const shows = (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text));
  return { view, page, shows };
}

const TAGS = [
  { id: 5, title: 'Safety' },
  { id: 6, title: 'Selling' },
];

it('the catalogue leads from its subjects to what is offered, and lets people try again', async () => {
  const { see } = useSight();
  startCatalogue(TEXTS);
  const { page, shows } = open(CourseCatalogHomeComponent);
  // The first answer fails, which brings up the button for another try. Its click sends the
  // request again, and this time the subjects come back.
  refuse('/coursecatalog/tags');
  (await button('Try again')).click();
  requestTo('/coursecatalog/tags').flush(TAGS);
  await shows('Selling');

  // Brings the element of subject 5 into sight; only then does the test look for the request for
  // its offers.
  await see('[data-tagid="5"]');
  // One offer of each kind, since they lead to different places: the first by type and class id,
  // the second to the activities, where its address also needs the `instanceid`.
  const items = [
    { type: 'CATALOGUE', classid: 12, title: 'Fire drill', open: true },
    { type: 'SEQUENCER', classid: 13, instanceid: 4, title: 'Lifting', open: true },
  ];
  requestTo('/coursecatalog/tag/5').flush(items);
  await shows('Lifting');

  // With the navigation replaced, each click just leaves its commands behind and the page stays
  // for the next tile.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  for (const tile of page.querySelectorAll<HTMLElement>('vl-contentelement')) tile.click();
  // Four clicks in the order of the page: two subjects, then two offers. Joined by slashes, the
  // commands compare as addresses, however they were split into parts.
  expect(navigate.mock.calls.map(([commands]) => commands.join('/'))).toEqual([
    'v2/coursecatalog/tag/5',
    'v2/coursecatalog/tag/6',
    'v2/coursecatalog/readmore/CATALOGUE/12',
    'v2/activities/readmore/SEQUENCER/13/4',
  ]);
});

it('the page of a subject shows that of its address, also when this leads on to another', async () => {
  const { goTo } = startCatalogue(TEXTS);
  goTo('/v2/coursecatalog/tag/5', { tagid: '5' });
  const { page, shows } = open(CourseCatalogByTagComponent);
  // Tried again until the request has been sent, as only a pending one can be answered.
  await vi.waitFor(() => requestTo('/coursecatalog/tags').flush(TAGS));
  requestTo('/coursecatalog/tag/5').flush([{ classid: 12, title: 'Fire drill' }]);
  await shows('Fire drill');

  // The screen isn't created anew, so the same instance has to notice the new address.
  goTo('/v2/coursecatalog/tag/6', { tagid: '6' });
  await vi.waitFor(() => refuse('/coursecatalog/tag/6'));
  (await button('Try again')).click();
  requestTo('/coursecatalog/tag/6').flush([]);
  await shows('Nothing here');
  // The list of subjects was answered once and has to outlive the change of address, while the
  // offers of subject 5 must be gone.
  expect(page.textContent).toContain('Selling');
  expect(page.textContent).not.toContain('Fire drill');
});

describe('the page of an offer', () => {
  // Each `item` overrides the defaults of the answer below, and parentheses mark a button with
  // `aria-disabled`. So an offer with approval 'MANAGER' and approved 'PENDING' is expected to
  // have one button, '(Waiting)'.
  it.each<{ item: Partial<CatalogueActivity>; buttons: string[] }>([
    { item: {}, buttons: ['Add'] },
    { item: { approval: 'MANAGER' }, buttons: ['Ask'] },
    { item: { approval: 'MANAGER', approved: 'PENDING' }, buttons: ['(Waiting)'] },
    { item: { approval: 'ADMINISTRATOR', approved: 'DENIED' }, buttons: ['(Denied)'] },
    { item: { approved: 'APPROVED' }, buttons: ['Remove', 'Open'] },
    {
      item: { approval: 'MANAGER', approved: 'APPROVED' },
      buttons: ['(Approved)', 'Remove', 'Open'],
    },
    { item: { wrappedInstanceid: 0 }, buttons: [] },
  ])('has the buttons $buttons with $item', async ({ item, buttons }) => {
    const params = of({ type: 'CATALOGUE', classid: '12' });
    // Has to come before the component is created, after which the test bed refuses overrides.
    TestBed.overrideProvider(ActivatedRoute, { useValue: { params } });
    startCatalogue(TEXTS);
    const { page, shows } = open(CourseCatalogItemReadmoreComponent);
    // `item` is spread last and so wins: { wrappedInstanceid: 0 } replaces the -1 and leaves the
    // rest.
    requestTo('/catalogue/activity/12').flush({
      ...{ classid: 12, title: 'Fire drill', approval: 'USER', approved: 'UNDEFINED' },
      ...{ wrappedClassid: 7, wrappedInstanceid: -1 },
      ...item,
    });
    await shows('Fire drill');
    // The presence of the attribute is enough for the parentheses, whatever its value.
    const found = [...page.querySelectorAll('button')].map((one) => {
      const name = one.textContent.trim();
      return one.hasAttribute('aria-disabled') ? `(${name})` : name;
    });
    expect(found).toEqual(buttons);
  });
});
