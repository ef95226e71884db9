/*
 * Looks up the draft at `place` and offers the button only while that draft is sent but hasn't
 * left; a click hands the same place back to `Drafts`.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { type DraftPlace, Drafts } from '@app/core/requests/drafts.service';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActionButtonComponent } from './action-button.component';

/** "Cancel" beside the button that sends a text, for as long as that waits for the server. */
@Component({
  selector: 'vl-take-back-button',
  imports: [ActionButtonComponent, AsyncPipe, I18nKeyV2Pipe],
  template: `
    <!-- Fetched from the start: there may be no network when it's needed. -->
    @let label = 'core::cancel' | i18nkeyv2 | async;
    @if (isWaiting()) {
      <vl-action-button type="outline" (click)="drafts.takeBack(place())">{{
        label
      }}</vl-action-button>
    }
  `,
})
export class TakeBackButtonComponent {
  readonly place = input.required<DraftPlace>();

  protected readonly drafts = inject(Drafts);
  /**
   * Without a draft, `draft?.sent` is undefined and the second half isn't reached, so
   * `draft.hasLeft` needs no `?.`. Only undefined counts as not sent.
   */
  protected readonly isWaiting = computed(() => {
    const draft = this.drafts.at(this.place());
    return draft?.sent !== undefined && !draft.hasLeft;
  });
}
