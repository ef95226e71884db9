/*
 * Fetches the activity for the two ids and launches it as soon as the component is set up, with a
 * spinner in the meantime. The start and each retry go through `launch`, and the template reads
 * nothing but `hasFailed`. A failed request and a failed launch end in the same `catch`, which
 * logs them.
 */
import { Component, inject, input, numberAttribute, type OnInit, signal } from '@angular/core';
import { ActivitiesService, ActivityType } from '@app/activities/data';
import { Log } from '@app/core/events/log';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { injectTurns } from '@app/core/requests/turns';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { lastValueFrom } from 'rxjs';

/** Starts a course for whoever comes by its address. */
@Component({
  selector: 'vl-activities-sequencer-simpleuser',
  imports: [FailedListComponent, SpinnerComponent],
  template: `
    @if (hasFailed()) {
      <vl-failed-list (retry)="launch()" />
    } @else {
      <vl-spinner />
    }
  `,
  styles: `
    vl-spinner {
      margin: 200px auto 0;
    }
  `,
})
export class ActivitiesSequencerSimpleuserComponent implements OnInit {
  /**
   * Text from the address becomes a number here; what isn't numeric becomes NaN.
   */
  readonly classid = input.required({ transform: numberAttribute });
  readonly instanceid = input.required({ transform: numberAttribute });

  private readonly activities = inject(ActivitiesService);
  private readonly coveredPage = inject(CoveredPageService);
  private readonly log = inject(Log);
  private readonly nextStart = injectTurns();
  protected readonly hasFailed = signal(false);

  /**
   * Required inputs can't be read in the constructor yet, so the launch waits until here.
   */
  ngOnInit(): void {
    void this.launch();
  }

  protected async launch(): Promise<void> {
    // Swaps the retry list for the spinner again.
    this.hasFailed.set(false);
    try {
      const activity = this.activities.getActivity(
        ActivityType.SEQUENCER,
        this.classid(),
        this.instanceid(),
      );
      // The answer of the last visit comes first, and the fresh one last.
      const current = this.nextStart();
      await this.activities.launchCourse(await current(lastValueFrom(activity)));
      // Reached only once the launch has resolved; a failure skips it.
      this.coveredPage.forget();
    } catch (error) {
      this.log.error('The course is unknown', error);
    }
    // Seen only by those whose course hasn't started.
    this.hasFailed.set(true);
  }
}
