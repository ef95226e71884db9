/*
 * Prepares the rows of a result for two views. `parts` turns them into the shares of the ring,
 * with a name and a colour for each category, while `listed` gives the rows of the list that is
 * open. Both are computed from `rows`, so a new result changes them together, while the choice in
 * `list` stays.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, output, signal } from '@angular/core';
import { StatusPipe } from '@app/activities/data';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { palette } from '@app/core/view/palette';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { DoughnutChartComponent } from '@app/ui/doughnut-chart.component';
import { type Category, isUser, shareOf, type StatisticsRow, usersOf } from './statistics';

/**
 * As a `Record`, this has to name each category, or it doesn't compile; the same goes for the
 * colours below.
 */
const NAMES: Record<Category, string> = {
  PASSED: 'Passed',
  NOT_STARTED: 'Not started',
  IN_PROGRESS: 'Ongoing',
};
/** As the ring has them. */
const CATEGORIES: Category[] = ['PASSED', 'NOT_STARTED', 'IN_PROGRESS'];

/** How far a manager's users are: as shares of a ring, or one by one. */
@Component({
  selector: 'vl-statistics-result',
  imports: [
    BitByBitPipe,
    CasingPolicyPipe,
    DoughnutChartComponent,
    I18nKeyPipe,
    NgTemplateOutlet,
    PercentagePipe,
    StatusPipe,
  ],
  templateUrl: './statistics-result.component.html',
  styleUrl: './statistics-result.component.scss',
})
export class StatisticsResultComponent {
  readonly heading = input.required<string>();
  readonly rows = input.required<StatisticsRow[]>();
  readonly onlyMandatoryCourses = input(false);
  readonly back = output();
  /** The user whose details are wanted. */
  readonly opened = output<StatisticsRow>();

  /**
   * A template reaches only members of its class, so the imported function and the constant are
   * repeated here.
   */
  protected readonly isUser = isUser;
  protected readonly categories = CATEGORIES;
  /**
   * Has its own order, with those in progress second; in the ring they come last.
   */
  protected readonly legend: { category: Category; text: string }[] = [
    { category: 'PASSED', text: 'activities::passed' },
    { category: 'IN_PROGRESS', text: 'activities::in_progress' },
    { category: 'NOT_STARTED', text: 'activities::not_started' },
  ];

  /** The list that is open, if one is. */
  protected readonly list = signal<Category | 'ALL' | undefined>(undefined);
  /**
   * Without an open list this gives all rows, the same as for "ALL". So `list`, not this, tells
   * whether a list is open.
   */
  protected readonly listed = computed(() => {
    const list = this.list();
    return list && list !== 'ALL' ? usersOf(this.rows(), list) : this.rows();
  });

  protected readonly parts = computed(() => {
    const colours = palette();
    const colourOf: Record<Category, string> = {
      PASSED: colours.$statuspassed,
      NOT_STARTED: colours.$statusnotstarted,
      IN_PROGRESS: colours.$statusinprogress,
    };
    // The ring's order comes from `CATEGORIES`: passed, not started, in progress. A category
    // without users keeps its part, so names and colours don't move.
    return CATEGORIES.map((category) => ({
      name: NAMES[category],
      value: this.share(category),
      colour: colourOf[category],
    }));
  });

  protected share(category: Category): number {
    return shareOf(this.rows(), category);
  }
}
