/*
 * Requests the contact text through the store and shows what the selectors bring back. A failure
 * can stand above a text that is already there, while the spinner needs both to be missing. The
 * text is compared with undefined, so an empty one counts as loaded and ends the spinner.
 */
import { Component, computed, inject } from '@angular/core';
import { selectSkinId } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { getContent } from '../contact-page.actions';
import { selectContactContent, selectContactFailure } from '../contact-page.selectors';

/** How to reach the company, in front end 2. */
@Component({
  imports: [
    BillboardComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    SafePipe,
    SpinnerComponent,
  ],
  template: `
    <vl-billboard [backgroundImageUrl]="background()" />
    <section enterLeaveAnimation>
      <h1 enterLeaveAnimation>{{ 'core::topContact' | i18nkey }}</h1>
      @if (failure(); as failure) {
        <vl-failed-list [failure]="failure" (retry)="store.dispatch(failure.load)" />
      }
      @if (content() !== undefined) {
        <div [innerHTML]="content() | safe: 'html'"></div>
      } @else if (!failure()) {
        <vl-spinner [name]="'core::topContact' | i18nkey" />
      }
    </section>
  `,
  styleUrl: './contact-v2-page.component.scss',
})
export class ContactV2PageComponent {
  /**
   * Open to the template, which dispatches the failure's own load action for a retry.
   */
  protected readonly store = inject(Store);
  private readonly skinId = this.store.selectSignal(selectSkinId);

  /**
   * Leaves out a missing skin id, so that no double slash arises: skin "a" gives
   * "/public/gfx/a/background.png", no skin "/public/gfx/background.png".
   */
  protected readonly background = computed(() =>
    ['/public/gfx', this.skinId(), 'background.png'].filter(Boolean).join('/'),
  );
  protected readonly content = this.store.selectSignal(selectContactContent);
  protected readonly failure = this.store.selectSignal(selectContactFailure);

  constructor() {
    // Dispatched whenever the page is created; a text still in the store is shown meanwhile.
    this.store.dispatch(getContent());
  }
}
