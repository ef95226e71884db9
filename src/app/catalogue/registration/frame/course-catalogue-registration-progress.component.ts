import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import {
  selectMostRecentRegistrationResult,
  selectRegistrationProgressPct,
  selectUsersForRegistration,
} from '@app/catalogue/data';
import { EnterLeaveAnimation, EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { Store } from '@ngrx/store';
import { hideBarButtons } from './hide-bar-buttons';

/** Shows how far the registrations have come, and who was the last one. Nobody leaves meanwhile. */
@Component({
  selector: 'vl-course-catalogue-registration-progress',
  imports: [
    ActivityProgressComponent,
    AsyncPipe,
    EnterLeaveAnimation,
    EnterLeaveAnimationWithHeight,
    I18nKeyV2Pipe,
  ],
  template: `
    <div enterLeaveAnimation>
      <p role="status">
        {{ 'zoruzazozirudav::completingRegistrationPleaseWait' | i18nkeyv2 | async }}
      </p>
      <vl-activity-progress [pct]="percentage()" />
      @for (latest of latest(); track latest.registrationid) {
        <div class="name" enterLeaveAnimationWithHeight>{{ latest.name }}</div>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 25vh 0;
      text-align: center;
    }

    vl-activity-progress {
      max-width: 400px;
      margin: var(--space-02) auto;
    }

    .name {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
})
export class CourseCatalogueRegistrationProgressComponent {
  private readonly store = inject(Store);
  private readonly results = this.store.selectSignal(selectMostRecentRegistrationResult);
  private readonly participants = this.store.selectSignal(selectUsersForRegistration);

  protected readonly percentage = this.store.selectSignal(selectRegistrationProgressPct);
  protected readonly latest = computed(() =>
    this.results().map(({ registrationid, syntheticUserId }) => ({
      registrationid,
      name: this.participants().find(({ id }) => id === syntheticUserId)?.name,
    })),
  );

  constructor() {
    hideBarButtons();
  }
}
