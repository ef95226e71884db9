/*
 * Shows one listing as a table that can be sorted and paged, and leads from a row to its review.
 * LearningpathDataBase loads the rows; from there they pass through `sorted` and then `rows`,
 * which cuts out the current page, and each step is computed anew when the one before changes. The
 * page and the row under review are kept in RuntimeService, which outlives the component. Both
 * widgets use this list, and `version` decides which memory and which icons apply.
 */
import { DatePipe } from '@angular/common';
import { Component, computed, inject, input, output, signal, viewChild } from '@angular/core';
import { MatPaginator, type PageEvent } from '@angular/material/paginator';
import { MatProgressBar } from '@angular/material/progress-bar';
import { MatProgressSpinner } from '@angular/material/progress-spinner';
import { MatSort, MatSortHeader, type Sort } from '@angular/material/sort';
import { Router } from '@angular/router';
import type { ListPage } from '@app/core/events/runtime-keys';
import { RuntimeService } from '@app/core/events/runtime.service';
import { refusalOf } from '@app/core/server/failure';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { paginatorTexts } from '@app/ui/paginator-texts';
import { ShortDayPipe } from '@app/ui/short-day.pipe';
import { SpinnerComponent } from '@app/ui/spinner.component';
import {
  type LearningpathColumn,
  type LearningpathUserRow,
  sortRows,
} from '../learningpath-user-row';
import { LearningpathDataBase, type LearningpathListing } from './learningpath-listing';

/**
 * The names are fields of a row and also what `sortRows` takes as its column, so they can't be
 * changed apart from LearningpathUserRow.
 */
const COLUMNS: { name: LearningpathColumn; text: string }[] = [
  { name: 'user', text: 'activities::user' },
  { name: 'educationplan', text: 'activities::educationplan' },
  { name: 'step', text: 'activities::step' },
  { name: 'activity', text: 'educationplan::activity' },
  { name: 'startdate', text: 'activities::startdate' },
  { name: 'progress', text: 'activities::progress' },
  { name: 'action', text: 'activities::action' },
  { name: 'lastmodified', text: 'activities::last_modified' },
];

/**
 * Also decides where there is something to do: an action that isn't in here gets no icon from
 * `iconOf`.
 */
const ICONS = new Map([
  ['UNREVIEWED', 'visibility'],
  ['ONTHEJOB', 'check'],
  ['ONTHEJOB-FAILED', 'priority_high'],
]);

/** What each of the two widgets remembers while the app runs, and where. */
const MEMORY = {
  V1: {
    page: 'LearningPathPaginator',
    review: 'userDidReviewAssessmentViaManagementComponentV1',
  },
  V2: {
    page: 'LearningPathPaginator-v2',
    review: 'userDidReviewAssessmentViaManagementComponentV2',
  },
} as const;

/** The people of a manager, each with the step that they are at, and what awaits the manager there. */
@Component({
  selector: 'vl-learningpath-list',
  imports: [
    CasingPolicyPipe,
    DatePipe,
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    MatPaginator,
    MatProgressBar,
    MatProgressSpinner,
    MatSort,
    MatSortHeader,
    ModalDialogComponent,
    PlainTextPipe,
    ShortDayPipe,
    SpinnerComponent,
    WidgetFrameComponent,
  ],
  providers: [paginatorTexts],
  templateUrl: './learningpath-list.component.html',
  styleUrl: './learningpath-list.component.scss',
})
export class LearningpathListComponent {
  readonly listing = input.required<LearningpathListing>();
  readonly heading = input<string | null>();
  /** The widget that shows it. */
  readonly version = input.required<keyof typeof MEMORY>();
  readonly showTimeSpent = input(false);
  /** The user has seen enough of this list. */
  readonly back = output();

  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly warning = viewChild.required<ModalDialogComponent>('warning');

  protected readonly columns = COLUMNS;
  protected readonly pageSizes = [5, 10, 25, 50];
  /**
   * Gets the input itself and not its value, since a required input can't be read yet while the
   * fields are set up, and a later listing has to be noticed. It has to be created here, as
   * `toSignal` and `toObservable` need an injection context.
   */
  protected readonly data = new LearningpathDataBase(this.listing);
  protected readonly refusal = computed(() => refusalOf(this.data.rows.error()));
  /**
   * Progress may be a number or a text. A number is rounded, 12.4 to 12; with a text, or before
   * any news, there is no percentage.
   */
  protected readonly percent = computed(() => {
    const { progress } = this.data.news();
    return typeof progress === 'number' ? Math.round(progress) : undefined;
  });

  /**
   * With "desc", `sortRows` begins with the smallest key, so what awaits the manager is on top and
   * rows without an action are at the end.
   */
  protected readonly sort = signal<Sort>({ active: 'action', direction: 'desc' });
  private readonly sorted = computed(() => {
    const { active, direction } = this.sort();
    const rows = this.data.rows.value() ?? [];
    // A sort header can also be switched off, which leaves the direction empty. The rows then stay
    // as the server sent them.
    return direction ? sortRows(rows, active as LearningpathColumn, direction) : rows;
  });

  /**
   * Undefined until the user turns a page, and until then the remembered page counts.
   */
  private readonly chosenPage = signal<ListPage | undefined>(undefined);
  /** That of the last visit, as long as the list has so many. */
  protected readonly page = computed(() => {
    const { pageIndex, pageSize } = this.chosenPage() ??
      this.runtime.getValueForKey(MEMORY[this.version()].page) ?? { pageIndex: 0, pageSize: 10 };
    // With 30 rows in tens the last index is 2, so a remembered 9 becomes 2. An empty list would
    // give -1, hence the 0. The limited index isn't written back: while the rows are still loading
    // the page is 0, and the remembered one applies again once they are there.
    const lastIndex = Math.max(0, Math.ceil(this.sorted().length / pageSize) - 1);
    return { pageIndex: Math.min(pageIndex, lastIndex), pageSize };
  });
  protected readonly rows = computed(() => {
    const { pageIndex, pageSize } = this.page();
    // Index 2 with ten to a page takes the rows from 20 up to, but not including, 30.
    return this.sorted().slice(pageIndex * pageSize, (pageIndex + 1) * pageSize);
  });

  /** The row whose message is shown. */
  protected readonly currentElement = signal<LearningpathUserRow | undefined>(undefined);

  protected turnTo({ pageIndex, pageSize }: PageEvent): void {
    // The signal turns the page now, and the runtime keeps it for the next visit.
    this.chosenPage.set({ pageIndex, pageSize });
    this.runtime.setValueWithKey(MEMORY[this.version()].page, { pageIndex, pageSize });
  }

  protected withTime(title: string, timeSpent?: string): string {
    // The no-break space keeps the time on the same line as the end of the title.
    return this.showTimeSpent() && timeSpent ? `${title}\u00a0(${timeSpent})` : title;
  }

  /**
   * A review that is not allowed keeps its icon in V2 but turns grey, while V1 shows 'block'
   * instead. Grey in V1 means that the review is allowed but `actionenabled` is false, a field
   * that V2 doesn't look at. A review with a warning counts as allowed in both.
   */
  protected iconOf({ action, actionenabled, reviewAction }: LearningpathUserRow) {
    const name = ICONS.get(action);
    if (!name) return undefined;
    const isAllowed = reviewAction !== 'NOT_ALLOWED';
    if (this.version() === 'V2') return { name, isGrey: !isAllowed };
    return { name: isAllowed ? name : 'block', isGrey: isAllowed && !actionenabled };
  }

  /** Opens what awaits the manager. There may be something to know first, or it may be forbidden. */
  protected reviewStep(row: LearningpathUserRow, isForced = false): void {
    this.runtime.setValueWithKey(MEMORY[this.version()].review, true);
    // Any value but ALLOWED stops here with the message. Calling again with `isForced` gets past
    // it, so a caller must not force a row that is NOT_ALLOWED.
    if (row.reviewAction !== 'ALLOWED' && !isForced) {
      this.currentElement.set(row);
      this.warning().show();
      return;
    }
    // Stored before the navigation, so that the row is there when the next screen starts.
    this.runtime.setValueWithKey('learningpath', row);
    // ONTHEJOB and ONTHEJOB-FAILED both lead to `/onthejob/review`, and UNREVIEWED to
    // `/assessment/review`.
    const screen = row.action === 'UNREVIEWED' ? 'assessment' : 'onthejob';
    void this.router.navigate([screen, 'review']);
  }
}
