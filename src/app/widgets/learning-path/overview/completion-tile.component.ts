/*
 * Draws the shares of three statuses as a ring and repeats them as a list of texts. Until the
 * stats arrive the template renders neither, so the tile stays empty instead of claiming zeros.
 * The ring takes its segments from a computed signal that follows the input, while the list reads
 * the stats directly. The two are ordered separately, the ring by the constant and the list by the
 * template, so a further status has to be added to both.
 */
import { Component, computed, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { DoughnutChartComponent } from '@app/ui/doughnut-chart.component';
import type { CompletionStats } from '../learningpath-user-row';

/** In the order of the ring. */
const STATUSES = [
  { share: 'completed', colour: '#3eac16' },
  { share: 'notStarted', colour: '#959494' },
  { share: 'inProgress', colour: '#dda322' },
] as const;

/** Shows how much of all education plans is passed, under way and not begun. */
@Component({
  selector: 'vl-widget-learningpath-management-v2-sub-widget-stats',
  imports: [
    CasingPolicyPipe,
    DoughnutChartComponent,
    EnterLeaveAnimation,
    I18nKeyPipe,
    PercentagePipe,
  ],
  template: `
    @if (completionStats(); as stats) {
      <!-- The texts below say the same. -->
      <div class="vl-widget-learningpath-management-v2-stats-top" aria-hidden="true">
        <vl-doughnut-chart
          enterLeaveAnimation
          class="vl-widget-learningpath-management-v2-stats-chart"
          [parts]="parts()"
        />
      </div>
      <ul enterLeaveAnimation class="vl-widget-learningpath-management-v2-stats-bottom">
        <li class="vl-widget-learningpath-management-v2-stats-status vl-status-passed vl-dot">
          {{ 'activities::passed' | i18nkey | casingpolicy }}:
          {{ stats.completed | percentage }}
        </li>
        <li class="vl-widget-learningpath-management-v2-stats-status vl-status-in-progress vl-dot">
          {{ 'activities::in_progress' | i18nkey | casingpolicy }}:
          {{ stats.inProgress | percentage }}
        </li>
        <li class="vl-widget-learningpath-management-v2-stats-status vl-status-not-started vl-dot">
          {{ 'activities::not_started' | i18nkey | casingpolicy }}:
          {{ stats.notStarted | percentage }}
        </li>
      </ul>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-rows: 205fr 115fr;
      place-items: center;
      height: 100%;
    }

    div {
      display: grid;
      place-items: center;
      width: 100%;
    }

    vl-doughnut-chart {
      width: min(180px, 90%);
    }

    ul {
      display: grid;
      gap: 8px;
      max-width: 100%;
      margin: 0;
      padding: 0 12px;
      list-style: none;
    }

    li {
      white-space: normal;
    }

    @container (width < 720px) {
      :host {
        grid-template-rows: auto auto;
        align-content: center;
        gap: 12px;
        padding: 8px 0;
      }

      vl-doughnut-chart {
        width: 96px;
      }
    }
  `,
})
export class CompletionTileComponent {
  /**
   * Undefined as long as there is no answer to show; the template's outer condition depends on
   * that.
   */
  readonly completionStats = input<CompletionStats>();

  /**
   * Turns the stats into segments, keeping the order of the constant. Stats of completed 5,
   * notStarted 3 and inProgress 2 give segments with the values 5, 3, 2. The constant is declared
   * "as const" so that each share is typed as a literal key by which the stats can be read. The
   * fallback to 0 covers the time without stats, when the template doesn't read this signal.
   */
  protected readonly parts = computed(() =>
    STATUSES.map(({ share, colour }) => ({
      name: share,
      value: this.completionStats()?.[share] ?? 0,
      colour,
    })),
  );
}
