/*
 * Turns the store's registration state into a waiting page: a percentage, the name behind the most
 * recent result, and a cancel button for as long as there is no such result. The load being sent
 * is noted once on creation, and both the cancel button and the end of the component dispatch
 * `giveUp` with it. The constructor ties the rest to the component's life: the bar's buttons, the
 * guard on what is awaited, and the withdrawal of a question that is still open.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, DestroyRef, effect, inject } from '@angular/core';
import {
  selectIsAwaitingRegistration,
  selectMostRecentRegistrationResult,
  selectRegistrationProgressPct,
  selectRegistrationSending,
  selectUsersForRegistration,
} from '@app/catalogue/data';
import { giveUp } from '@app/core/requests/loading.actions';
import { EnterLeaveAnimation, EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { LossQuestion } from '@app/core/view/loss-question.service';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { Store } from '@ngrx/store';
import { hideBarButtons } from './hide-bar-buttons';

/**
 * Shows how far the registrations have come, and who was the last one. Whoever wants to leave is asked,
 * and gives up what hasn't gone out by then.
 */
@Component({
  selector: 'vl-course-catalogue-registration-progress',
  imports: [
    ActionButtonComponent,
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
      } @empty {
        <vl-action-button (click)="giveUp()">
          {{ 'core::cancel' | i18nkeyv2 | async }}
        </vl-action-button>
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

    /* A second tap may be meant for what stood there before. Most are through by then. */
    vl-action-button {
      animation: wait 3s;
    }

    @keyframes wait {
      from,
      to {
        visibility: hidden;
      }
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
  /**
   * Read once, not kept as a signal: `giveUp` has to name the load that was under way on creation,
   * even when the store has moved on by the time the component goes. The `!` makes it a
   * precondition that something is being sent when the component is created.
   */
  private readonly load = this.store.selectSignal(selectRegistrationSending)()!;

  protected readonly percentage = this.store.selectSignal(selectRegistrationProgressPct);
  /**
   * Joins each result to its participant by `syntheticUserId`; without a match the name is
   * undefined and the line stays blank. The template tracks `registrationid`, so a new result gets
   * a new element and its own animation, while an empty list brings up the cancel button.
   */
  protected readonly latest = computed(() =>
    this.results().map(({ registrationid, syntheticUserId }) => ({
      registrationid,
      name: this.participants().find(({ id }) => id === syntheticUserId)?.name,
    })),
  );

  constructor() {
    hideBarButtons();
    const isAwaited = this.store.selectSignal(selectIsAwaitingRegistration);
    const question = inject(LossQuestion);
    keepTyped(isAwaited);
    // The answer may come while somebody is still being asked.
    effect((onCleanup) => {
      // The cleanup is registered only while an answer is awaited. It runs when `isAwaited`
      // changes or the component is destroyed, so the question is withdrawn in both cases.
      if (isAwaited()) onCleanup(() => question.withdraw());
    });
    // This runs however the component ends, also after the cancel button or after everything has
    // been answered. `giveUp` can therefore go out twice for the same load, or for one that is
    // already through.
    inject(DestroyRef).onDestroy(() => this.giveUp());
  }

  protected giveUp(): void {
    this.store.dispatch(giveUp({ load: this.load }));
  }
}
