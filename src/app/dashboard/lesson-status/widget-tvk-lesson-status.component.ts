/*
 * Shows the user's lesson status as a doughnut chart with the figures in its hole, and below it a
 * link for each requirement. One reloadable answer feeds everything: the frame receives it whole,
 * the template reads its texts directly, and two computed values turn its lists into chart parts
 * and its flags into links. As they derive from the answer, a reload updates them without further
 * steps.
 */
import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { type ChartPart, DoughnutChartComponent } from '@app/ui/doughnut-chart.component';
import { TvkLessonStatusService } from './tvk-lesson-status.service';

/**
 * Given out by index and repeated when there are more parts than colours: parts 0 and 1 get one
 * each, and part 2 has the first again.
 */
const COLOURS = ['#aec2cf', '#435a69'];

/** How many lessons the user has passed, out of those that a period asks for. */
@Component({
  selector: 'vl-widget-tvklessonstatus',
  imports: [
    CasingPolicyPipe,
    DoughnutChartComponent,
    I18nKeyPipe,
    RouterLink,
    WidgetFrameComponent,
  ],
  template: `
    <vl-widget-frame [heading]="userstatus.value()?.title" [answer]="userstatus">
      @if (userstatus.value(); as status) {
        <div class="status">
          <small>{{ status.teaser }}</small>
          <div>{{ status.startdateFormatted }} - {{ status.enddateFormatted }}</div>
          <vl-doughnut-chart [parts]="parts()" [hole]="0.75">
            <div class="figures">{{ status.circlePassed }}/{{ status.circleRequirement }}</div>
            <div class="unit">{{ status.circleText }}</div>
          </vl-doughnut-chart>
          @if (status.warning) {
            <div class="vl-tvklessonstatus-OFFTRACK">{{ status.warning }}</div>
          }
        </div>
      }
      @for (requirement of requirements(); track $index) {
        <a widgetFoot class="btn btn-default" routerLink="/tvk/userlessonstatus">
          {{ 'tvklessonstatus::gotoOverview' | i18nkey | casingpolicy }}
        </a>
      }
    </vl-widget-frame>
  `,
  styles: `
    .status {
      display: grid;
      gap: 6px;
      justify-items: center;
      padding: 0 16px 16px;
      text-align: center;
      overflow-wrap: anywhere;
    }

    vl-doughnut-chart {
      width: 175px;
    }

    .figures {
      font-size: 32px;
      line-height: 1.2;
    }

    .unit {
      display: -webkit-box;
      max-width: 110px;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }

    .vl-tvklessonstatus-OFFTRACK {
      color: #8f6a0e;
      font-weight: 600;
    }
  `,
})
export class WidgetTvkLessonStatusComponent {
  private readonly service = inject(TvkLessonStatusService);

  protected readonly userstatus = reloadable(() => this.service.getUserStatusWidget());
  /**
   * Pairs each value with the label at the same index: 12 and 8 with "done" and "left" become two
   * named parts. A value without a label gets an empty name, and a label without a value is
   * dropped.
   */
  protected readonly parts = computed((): ChartPart[] => {
    // The defaults cover the time without an answer, when the chart gets no parts.
    const { circleData = [], circleLabels = [] } = this.userstatus.value() ?? {};
    return circleData.map((value, index) => ({
      value,
      name: circleLabels[index] ?? '',
      colour: COLOURS[index % COLOURS.length]!,
    }));
  });
  /** Each kind of requirement that the user has leads to the overview. */
  protected readonly requirements = computed(() => {
    const { kompetencekrav, efteruddannelseskrav } = this.userstatus.value() ?? {};
    // Only the number of entries left matters, as the template draws the same link for each: both
    // flags set give two links, none set or no answer gives none. The entries are equal, which is
    // why the template tracks them by index.
    return [kompetencekrav, efteruddannelseskrav].filter(Boolean);
  });
}
