import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatDialog } from '@angular/material/dialog';
import { ActivatedRoute } from '@angular/router';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { historyGoBack } from '@app/core/navigation/history.actions';
import { refusalOf } from '@app/core/server/failure';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { chooseCourseLanguage } from '@app/course/start';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { defer, map, type Observable, of, retry, Subject, switchMap, tap } from 'rxjs';
import { contentHasEnded } from '../../data/activities.actions';
import {
  type PercipioContent,
  PercipioService,
  type PercipioTranslation,
} from './percipio.service';

/**
 * Starts a course of an outside provider in a window of its own, and returns to where the learner came
 * from. There is something to see only while it takes its time, fails, or needs a press.
 */
@Component({
  selector: 'vl-percipio-activity',
  imports: [ActionButtonComponent, AsyncPipe, FailedListComponent, I18nKeyV2Pipe, SpinnerComponent],
  template: `
    @if (failure(); as failed) {
      <vl-failed-list [failure]="failed" (retry)="again.next()" />
    } @else if (blockedLink(); as link) {
      <vl-action-button (click)="open(link)">
        <span prefix class="fa fa-play-circle" aria-hidden="true"></span>
        {{ 'sequencer::start_course' | i18nkeyv2 | async }}
      </vl-action-button>
    } @else {
      <vl-spinner />
    }
  `,
  styles: `
    :host {
      display: grid;
      place-items: center;
      min-height: 60vh;
    }
  `,
})
export class PercipioActivityComponent {
  private readonly bridge = inject(PhoneBridge);
  private readonly dialogs = inject(MatDialog);
  private readonly failureNotice = inject(FailureNotice);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly percipio = inject(PercipioService);
  private readonly store = inject(Store);

  protected readonly again = new Subject<void>();
  protected readonly failure = signal<{ reason?: string } | undefined>(undefined);
  /** Waits for a press: without one, the browser wouldn't open the window. */
  protected readonly blockedLink = signal<string | undefined>(undefined);

  constructor() {
    inject(ActivatedRoute)
      .params.pipe(
        switchMap(({ classid }) => this.untilItWorks(() => this.contentOf(Number(classid)))),
        switchMap((content) => this.inOneLanguage(content)),
        switchMap((content) => (content ? this.launch(content) : of(undefined))),
        takeUntilDestroyed(),
      )
      .subscribe((link) => {
        if (link === undefined) this.goBack();
        else if (this.mayOpenWindow()) this.open(link);
        else this.blockedLink.set(link);
      });
  }

  protected open(link: string): void {
    if (!this.opener.open(link, '_blank')) void this.failureNotice.tell();
    this.goBack();
  }

  /** No course has such an address as an old link may name. */
  private async contentOf(classid: number): Promise<PercipioContent> {
    if (!(classid > 0)) throw new Error(`No course: ${classid}`);
    return this.percipio.getCatalogContentByClassId(classid);
  }

  /** Nothing when the learner has left the choice of languages without one. */
  private inOneLanguage(content: PercipioContent): Observable<PercipioContent | undefined> {
    return this.untilItWorks(() => this.percipio.getContentTranslations(content.id)).pipe(
      switchMap((translations) =>
        translations.length > 1 ? this.choose(translations) : of(content),
      ),
    );
  }

  private choose(translations: PercipioTranslation[]): Observable<PercipioContent | undefined> {
    const entries = translations.map(({ language, title }) => ({ id: language, title }));
    return chooseCourseLanguage(this.dialogs, entries).pipe(
      map((chosen) => chosen && translations[entries.indexOf(chosen)]),
    );
  }

  private launch({ id, link }: PercipioContent): Observable<string> {
    return this.untilItWorks(() => this.percipio.doLaunchContentByUuid(id)).pipe(
      // The course counts as begun now.
      tap(() => this.store.dispatch(contentHasEnded())),
      map(() => link),
    );
  }

  /** Asks again whenever the learner wants to, from where it failed. */
  private untilItWorks<T>(request: () => Promise<T>): Observable<T> {
    return defer(request).pipe(
      retry({
        delay: (error: unknown) => {
          this.failure.set({ reason: refusalOf(error) });
          return this.again.pipe(tap(() => this.failure.set(undefined)));
        },
      }),
    );
  }

  /** The phone app opens windows by itself. A browser wants the user to have pressed something. */
  private mayOpenWindow(): boolean {
    return Boolean(this.bridge.plugins.inAppBrowser) || navigator.userActivation?.isActive;
  }

  private goBack(): void {
    this.store.dispatch(historyGoBack());
  }
}
