/*
 * Shows how the user's activities divide into passed, not started and ongoing, as a ring with a
 * line of text for each share. One request feeds both: `progress` holds its state, and `parts`
 * derives the segments from its value, so ring and lines agree on order, names and statuses. The
 * template asks for the value before the error, so the ring shows whenever there is a value, and
 * the spinner only while there is neither.
 */
import { Component, computed, inject } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { palette } from '@app/core/view/palette';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { DoughnutChartComponent } from '@app/ui/doughnut-chart.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { ActivitiesService, StatusPipe } from '../data';

/** How much of everything the user has passed, as a ring with its shares below. */
@Component({
  selector: 'vl-activities-chart',
  imports: [
    CasingPolicyPipe,
    DoughnutChartComponent,
    FailedListComponent,
    I18nKeyPipe,
    PercentagePipe,
    SpinnerComponent,
    StatusPipe,
  ],
  template: `
    <h2>{{ 'activities::my_portfolio' | i18nkey | casingpolicy }}</h2>
    @if (progress.value()) {
      <vl-doughnut-chart [parts]="parts()" />
      @for (part of parts(); track part.status) {
        @if (part.share) {
          <div class="vl-dot" [class]="part.status | status">
            {{ part.name }}: {{ part.share | percentage }}
          </div>
        }
      }
    } @else if (progress.error()) {
      <vl-failed-list [answer]="progress" />
    } @else {
      <vl-spinner />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 4px;
      align-items: flex-start;
    }

    h2 {
      margin: 0 0 8px;
      font-size: 14px;
    }

    vl-doughnut-chart {
      align-self: flex-start;
      width: 145px;
      margin-bottom: 8px;
    }
  `,
})
export class ActivitiesChartComponent {
  private readonly service = inject(ActivitiesService);
  private readonly texts = inject(Ri18nService);
  protected readonly progress = reloadable(() => this.service.getActivitiesProgress());

  /**
   * Each part carries a count and a share. The lines print the share and leave out a part whose
   * share is 0, but the ring still gets that part: with a `passedProgress` of 0 there is no line
   * for passed, yet three parts go to the ring.
   */
  protected readonly parts = computed(() => {
    const known = this.progress.value();
    // Without a value there are no counts to read, so the list is empty until the answer is there.
    if (!known) return [];
    const colours = palette();
    // The template tracks the lines by status, so a status may occur only once here. The English
    // names step in where the text lookup gives nothing.
    return [
      {
        status: 'PASSED',
        name: this.texts.getplugin('activities', 'passed') || 'Passed',
        value: known.passed,
        share: known.passedProgress,
        colour: colours.$statuspassed,
      },
      {
        status: 'NOT_STARTED',
        name: this.texts.getplugin('activities', 'not_started') || 'Not started',
        value: known.notstarted,
        share: known.notstartedProgress,
        colour: colours.$statusnotstarted,
      },
      {
        status: 'IN_PROGRESS',
        name: this.texts.getplugin('activities', 'in_progress') || 'Ongoing',
        value: known.ongoing,
        share: known.ongoingProgress,
        colour: colours.$statusinprogress,
      },
    ];
  });
}
