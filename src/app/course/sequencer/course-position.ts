import { computed, inject, signal } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { ContentTypes, type Sequence, type SequenceItem } from './sequence';

/** The size for which contents are made where the course doesn't say. */
const USUAL_SIZE: Bounds = { width: 1024, height: 580 };

/** The name of the item that contents ask for by "{target=NAME}choice". */
export const targetOfRequest = (request: string): string | undefined =>
  /=([^}]*)/.exec(request)?.[1];

/** The items that can be played, in their order. An empty chapter stands among them, too. */
const leavesOf = (items: readonly SequenceItem[]): SequenceItem[] =>
  items.flatMap((item) => (item.items?.length ? leavesOf(item.items) : item));

/** The course that is being played, and where in it the learner is. */
export class CoursePosition {
  protected readonly events = inject(EventsService);
  protected readonly runtime = inject(RuntimeService);

  /** @public */
  readonly ContentTypes = ContentTypes;

  private readonly course = signal<Sequence | null>(null);
  private readonly items = signal<SequenceItem[] | null>(null);
  private readonly currentItem = signal<SequenceItem | null>(null);

  readonly sequence = this.course.asReadonly();
  readonly flattenedItems = this.items.asReadonly();
  readonly currentSequenceItem = this.currentItem.asReadonly();

  /** A hidden item can be current while this stays at the one before it. */
  currentSequenceItemIndex = 0;

  // The course

  readonly numberOfVisiblePages = computed(
    () => this.items()?.filter(({ hidden }) => !hidden).length ?? 0,
  );

  get courseTitle(): string {
    return this.course()?.title ?? '';
  }

  get localizedSequencerPlayerPage(): string {
    return this.course()?.localizedSequencerPlayerPage ?? '';
  }

  get localizedSequencerPlayerOf(): string {
    return this.course()?.localizedSequencerPlayerOf ?? '';
  }

  get verticalMenuSetting(): string {
    return this.course()?.verticalMenu ?? 'FIXED';
  }

  get sequenceRunAsType(): string | undefined {
    return this.course()?.runas;
  }

  get playbackSize(): Bounds {
    const { runaswidth = '', runasheight = '' } = this.course() ?? {};
    return {
      width: runaswidth === '' ? USUAL_SIZE.width : runaswidth,
      height: runasheight === '' ? USUAL_SIZE.height : runasheight,
    };
  }

  getSequenceHasNoRunAsSize(): boolean {
    const course = this.course();
    return course?.runaswidth === '' && course.runasheight === '';
  }

  isResumeCourseEnabled(): boolean {
    return this.course()?.resumeCourseEnabled ?? false;
  }

  /** What to play for an item, which may be a chapter. */
  firstPlayableItemOf(id: number): SequenceItem | undefined {
    const find = (items: readonly SequenceItem[]): SequenceItem | undefined => {
      for (const item of items) {
        const found = item.id === id ? item : find(item.items ?? []);
        if (found) return found;
      }
      return undefined;
    };
    const item = find(this.course()?.items ?? []);
    return item && leavesOf([item]).find(({ type }) => type !== ContentTypes.TYPE_CHAPTER);
  }

  protected setCourse(course: Sequence): void {
    const items = leavesOf(course.items);
    items
      .filter(({ hidden }) => !hidden)
      .forEach((item, index) => (item.humanReadableIndex = index + 1));
    this.course.set(course);
    this.items.set(items);
    // A course without any has none, not that of another course.
    this.currentItem.set(null);
  }

  protected forgetCourse(): void {
    this.course.set(null);
  }

  protected forgetItems(): void {
    this.items.set([]);
  }

  // Making another item the current one

  updateCurrentSequenceItemIndex(index: number): void {
    this.currentSequenceItemIndex = index;
  }

  updateCurrentSequenceItem(item: SequenceItem): void {
    this.currentItem.set(item);
    this.events.broadcast('currentSequenceItemDidUpdateNotification', item);
  }

  /** Also when the first item is hidden. */
  async firstSequenceItem(): Promise<SequenceItem | null> {
    this.goTo(this.list.findIndex(({ type }) => type !== ContentTypes.TYPE_CHAPTER));
    return this.currentItem();
  }

  /** Without such an item the current one stays. */
  async getSequenceItemWithId(id: number): Promise<SequenceItem | null> {
    this.goTo(this.list.findLastIndex((item) => item.id === id));
    return this.currentItem();
  }

  getSequenceItemWithIdentifierRef(ref: string): SequenceItem | false {
    const index = this.list.findLastIndex((item) => item.identifierref === ref);
    const item = this.list[index];
    if (!item) return false;
    // From a hidden item, the learner goes on where they were before.
    if (!item.hidden) this.updateCurrentSequenceItemIndex(index);
    this.updateCurrentSequenceItem(item);
    return item;
  }

  getSequenceItemIndexWithIdentifierRef(ref: string): number {
    return this.list.findIndex((item) => item.identifierref === ref);
  }

  getSequenceItemIndexWithItemId(id: number): number {
    return this.list.findIndex((item) => item.id === id);
  }

  // Next and previous

  getIndexOfNextPage(): number | null {
    const request = this.runtime.getValueForKey('adl.nav.request');
    const target = request && targetOfRequest(request);
    const index = target ? this.getSequenceItemIndexWithIdentifierRef(target) : -1;
    if (index > -1) return index;
    const next = this.list.findIndex(
      (item, position) => position > this.currentSequenceItemIndex && isPage(item),
    );
    return next > -1 ? next : null;
  }

  getIndexOfPreviousPage(): number | null {
    const index = this.list.slice(0, this.currentSequenceItemIndex).findLastIndex(isPage);
    return index > -1 ? index : null;
  }

  canNavigateToNextPage(): boolean {
    return this.getIndexOfNextPage() !== null;
  }

  canNavigateToPreviousPage(): boolean {
    return this.getIndexOfPreviousPage() !== null;
  }

  /** Reading it moves there. */
  get nextSequenceItem(): SequenceItem | false {
    return this.goTo(this.getIndexOfNextPage());
  }

  /** Reading it moves there. */
  get previousSequenceItem(): SequenceItem | false {
    return this.goTo(this.getIndexOfPreviousPage());
  }

  protected goTo(index: number | null): SequenceItem | false {
    const item = index !== null && this.list[index];
    if (!item) return false;
    this.updateCurrentSequenceItemIndex(index);
    this.updateCurrentSequenceItem(item);
    return item;
  }

  private get list(): readonly SequenceItem[] {
    return this.items() ?? [];
  }
}

const isPage = ({ hidden, type }: SequenceItem): boolean =>
  !hidden && type !== ContentTypes.TYPE_CHAPTER;
