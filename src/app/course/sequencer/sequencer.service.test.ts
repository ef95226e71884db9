/*
 * Loads one small course through a faked HTTP backend and checks how the position moves in it: in
 * order, around hidden items, and at the content's own request. Each test starts at the first
 * item, because getSequence goes there once the answer has arrived. Reading the next or previous
 * item moves the position, so the order of the assertions matters.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { provideStore } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { ContentTypes, type SequenceItem } from './sequence';
import { SequencerService } from './sequencer.service';

describe('SequencerService', () => {
  const { TYPE_CHAPTER, TYPE_PAGE } = ContentTypes;
  // The title gives the id as well: "P5" becomes 5, and contents ask for the item as "P5".
  const item = (title: string, more: Partial<SequenceItem> = {}) =>
    ({
      id: Number(title.slice(1)),
      title,
      type: TYPE_PAGE,
      hidden: false,
      identifierref: title,
      items: [],
      ...more,
    }) as SequenceItem;

  /** A course of a chapter with pages 1 and 2, a hidden page 3, an empty chapter 4 and page 5. */
  async function start() {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting(), provideStore()] });
    const sequencer = TestBed.inject(SequencerService);
    // Awaiting here would hang, since the promise settles only after the flush below.
    const loaded = sequencer.getSequence(10, 20, 1);
    // The answer's access id, 21, differs from the 20 in the path, which shows that the service
    // keeps the answer's.
    requestTo('/sequencer/component/10/20').flush({
      componentid: 10,
      componentaccessid: 21,
      runaswidth: '800',
      runasheight: '',
      items: [
        item('C9', { type: TYPE_CHAPTER, items: [item('P1'), item('P2', { items: null! })] }),
        item('P3', { hidden: true }),
        item('C4', { type: TYPE_CHAPTER }),
        item('P5'),
      ],
    });
    await loaded;
    return sequencer;
  }

  const titleOf = (one: SequenceItem | null | false) => one && one.title;

  it('goes through the pages in their order, past hidden ones and chapters', async () => {
    const sequencer = await start();
    const items = sequencer.flattenedItems()!;
    // C9 gives way to its pages, while the empty C4 stays and is counted. P3 stays without a
    // number, so P5 is fifth in the list but has index 4.
    expect(items.map(({ title, humanReadableIndex }) => [title, humanReadableIndex])).toEqual([
      ['P1', 1],
      ['P2', 2],
      ['P3', undefined],
      ['C4', 3],
      ['P5', 4],
    ]);
    expect(titleOf(sequencer.currentSequenceItem())).toBe('P1');
    expect(sequencer.canNavigateToPreviousPage()).toBe(false);
    expect(titleOf(sequencer.nextSequenceItem)).toBe('P2');
    expect(titleOf(sequencer.nextSequenceItem)).toBe('P5');
    // Reaching the end doesn't move the position: it stays at P5, from where the previous page is
    // P2.
    expect(sequencer.nextSequenceItem).toBe(false);
    expect(titleOf(sequencer.previousSequenceItem)).toBe('P2');
    expect(sequencer.playbackSize).toEqual({ width: 800, height: 580 });
    expect(sequencer.currentComponentAccessId).toBe(21);
  });

  it('goes on from where the learner was before a hidden page', async () => {
    const sequencer = await start();
    expect(titleOf(sequencer.getSequenceItemWithIdentifierRef('P3'))).toBe('P3');
    // P2 follows P1, where the learner was before the jump; counted from P3, the next page would
    // be P5.
    expect(titleOf(sequencer.nextSequenceItem)).toBe('P2');
  });

  it('goes next to what the content has asked for, if there is such an item', async () => {
    const sequencer = await start();
    const runtime = TestBed.inject(RuntimeService);
    runtime.setValueWithKey('adl.nav.request', '{target=P5}choice');
    expect(titleOf(sequencer.nextSequenceItem)).toBe('P5');
    runtime.setValueWithKey('adl.nav.request', '{target=P1}choice');
    expect(titleOf(sequencer.nextSequenceItem)).toBe('P1');
    // No item has this name, so plain order applies: from P1, where the last request led, to P2.
    runtime.setValueWithKey('adl.nav.request', '{target=elsewhere}choice');
    expect(titleOf(sequencer.nextSequenceItem)).toBe('P2');
  });
});
