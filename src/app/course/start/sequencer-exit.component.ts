import { Component, inject, input, numberAttribute, type OnInit } from '@angular/core';
import { Router } from '@angular/router';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { historyGoBack } from '@app/core/navigation/history.actions';
import { HistoryService } from '@app/core/navigation/history.service';
import { opened } from '@app/core/requests/opened';
import { injectTurns } from '@app/core/requests/turns';
import { selectCourseLaunchedViaFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { CourseScreenService, SequencerService } from '@app/course/sequencer';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';

/** How long the server may take to say where the learner goes. After that, it's the front page. */
const PATIENCE = 10_000;

/** Closes a course: gives the device back, and leads to where the learner came from. */
@Component({
  selector: 'vl-sequencer-exit',
  imports: [SpinnerComponent],
  template: '<vl-spinner />',
  styles: `
    vl-spinner {
      margin: 200px auto 0;
    }
  `,
})
export class SequencerExitComponent implements OnInit {
  readonly classid = input.required({ transform: numberAttribute });
  readonly instanceid = input.required({ transform: numberAttribute });

  private readonly coveredPage = inject(CoveredPageService);
  private readonly history = inject(HistoryService);
  private readonly log = inject(Log);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly screen = inject(CourseScreenService);
  private readonly sequencer = inject(SequencerService);
  private readonly store = inject(Store);
  private readonly nextExit = injectTurns();

  ngOnInit(): void {
    const isFromFrontEnd2 = this.store.selectSignal(selectCourseLaunchedViaFrontEndV2)();
    this.screen.giveBack();
    if (this.runtime.getValueForKey('currentActivity')?.hideReadmore) {
      // Without a page of its own, the course leads back to the list that it was started from.
      this.runtime.deleteWithKey('currentActivity');
      if (isFromFrontEnd2) this.store.dispatch(historyGoBack());
      else if (this.coveredPage.isCovered || !this.history.isEmpty()) this.history.goBack();
      // The course was opened by its address: nobody wants to come back to that.
      else void this.router.navigateByUrl('/frontinit', { replaceUrl: true });
    } else {
      void this.goToCoursePage();
    }
  }

  private async goToCoursePage(): Promise<void> {
    const current = this.nextExit();
    const way = Promise.race([
      this.sequencer.getSequencerExitUrl(this.classid(), this.instanceid()),
      new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE)),
    ]).catch((error: unknown) => this.log.error('The way out of the course is unknown', error));
    const route = await current(way);
    const extras = { replaceUrl: !this.coveredPage.isCovered };
    try {
      await opened(this.router, () => this.router.navigateByUrl(route || '/frontinit', extras));
    } catch {
      await this.sequencer.leaveFor(this.router, ['/frontinit']);
    }
  }
}
