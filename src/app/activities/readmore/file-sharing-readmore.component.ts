/*
 * Shows one shared file from the store, with a button that opens or downloads it. The address
 * drives the loading: each change of its parameters dispatches a request, and the template follows
 * the signals from a placeholder to the file or to a failure with a retry. Pressing the button
 * first settles whether the user agrees, then hands the file to the file service.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { type FileEntry, FileSharingV2Mk2Service } from '@app/files/data';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { Store } from '@ngrx/store';
import { selectFileFailure, selectFileSharingReadmore, selectFileStatus } from '../data';
import { getFile } from '../data/file-detail.actions';
import { ReadmoreHeadComponent } from './readmore-head.component';
import { TextPlaceholderComponent } from './text-placeholder.component';

/** The details of a shared file, which is opened or downloaded here. */
@Component({
  selector: 'vl-file-sharing-readmore',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyV2Pipe,
    ReadmoreHeadComponent,
    SafePipe,
    TextPlaceholderComponent,
  ],
  template: `
    <vl-readmore-head displayType="MINIMAL" [of]="file()" [isLoading]="isLoading()" />
    <div class="contents ld-center">
      @if (failure(); as failed) {
        <vl-failed-list [failure]="failed" (retry)="load()" />
      }
      @if (isLoaded()) {
        <div class="open" enterLeaveAnimation>
          <vl-action-button (click)="openFile()">
            <span prefix class="material-icons" aria-hidden="true">download</span>
            {{ (isRead() ? 'filesharing::open' : 'filesharing::download') | i18nkeyv2 | async }}
          </vl-action-button>
          <span class="status" role="status">
            @if (status() === 'PASSED') {
              <span class="fa fa-check-circle" aria-hidden="true"></span>
              {{ 'activities::passed' | i18nkeyv2 | async }}
            } @else {
              <span class="fa fa-circle-o" aria-hidden="true"></span>
              {{ 'activities::not_STARTED' | i18nkeyv2 | async }}
            }
          </span>
        </div>
        <div [innerHTML]="file().description | safe: 'html'"></div>
      } @else if (isLoading()) {
        <vl-text-placeholder />
      }
    </div>
  `,
  styles: `
    .contents {
      padding: 0 20px 40px;
    }

    .open {
      display: flex;
      flex-wrap: wrap;
      gap: 12px 20px;
      align-items: center;
      margin-bottom: 24px;
    }

    vl-text-placeholder {
      justify-items: center;
    }
  `,
})
export class FileSharingReadmoreComponent {
  private readonly store = inject(Store);
  private readonly files = inject(FileSharingV2Mk2Service);

  protected readonly file = this.store.selectSignal(selectFileSharingReadmore);
  /**
   * The template tells just two cases apart: any status other than PASSED appears as not started.
   */
  protected readonly status = this.store.selectSignal(selectFileStatus);
  protected readonly failure = this.store.selectSignal(selectFileFailure);
  /**
   * The id marks a file that has arrived. The comparison with undefined lets an id of 0 count as
   * well.
   */
  protected readonly isLoaded = computed(() => this.file().id !== undefined);
  /**
   * A failure ends the loading too, or the placeholder would stay next to the message.
   */
  protected readonly isLoading = computed(() => !this.isLoaded() && !this.failure());
  /** It's shown to the user, not handed over. */
  protected readonly isRead = computed(
    () => this.file().reader === 'PDF' || this.file().type === 'URL',
  );

  /**
   * The parameters emit their current value on subscribing, so this also loads the first file.
   * takeUntilDestroyed() without an argument needs the injection context of the constructor.
   */
  constructor() {
    // The page stays when the address leads on to another file.
    inject(ActivatedRoute)
      .params.pipe(takeUntilDestroyed())
      .subscribe(() => this.load());
  }

  /**
   * The button is rendered only when the file is loaded, which is what the cast to a full entry
   * relies on.
   */
  protected async openFile(): Promise<void> {
    // Read once, before the wait. If the address leads on to another file while the question is
    // open, the one agreed to is still the one that's opened.
    const file = this.file() as FileEntry;
    // Without consent nothing happens and the button stays, so that the next press goes through
    // the same check again.
    if (await this.files.isAgreedTo(file)) this.files.doOpenFile(file);
  }

  /**
   * Serves both the change of address and the retry button. The action carries no id.
   */
  protected load(): void {
    this.store.dispatch(getFile());
  }
}
