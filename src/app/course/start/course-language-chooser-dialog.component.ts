/*
 * Lets the learner pick one of several languages in a Material dialog, and hands the pick on as an
 * observable. Nothing opens until someone subscribes, and each subscription opens a dialog of its
 * own. The list goes in as the dialog's data, a click closes the dialog with an entry of that
 * list, and the subscriber gets it as the answer. Ending the subscription closes the dialog as
 * well.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialog, MatDialogClose, MatDialogRef } from '@angular/material/dialog';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { LanguageFlagComponent } from '@app/ui/language-flag/language-flag.component';
import { Observable } from 'rxjs';

/**
 * Two entries may have the same `id`, which is why the template tracks the objects themselves and
 * the answer is a whole entry rather than a code.
 */
export interface CourseLanguage {
  /** The language's code, which chooses its flag. */
  id: string;
  /**
   * Stands below the flag, where a long title is cut off with an ellipsis, and in full as the
   * button's tooltip.
   */
  title: string;
}

/** Offers the languages of a course before it starts, and closes with the chosen one. */
@Component({
  selector: 'vl-course-language-chooser-dialog',
  imports: [AsyncPipe, I18nKeyV2Pipe, LanguageFlagComponent, MatDialogClose],
  template: `
    <header>
      <h2 id="course-language-chooser-title">
        {{ 'sequencer::available_languages' | i18nkeyv2 | async }}
      </h2>
      <button
        type="button"
        class="close"
        [mat-dialog-close]="undefined"
        [aria-label]="('core::close' | i18nkeyv2 | async) ?? ''"
      >
        <span class="material-icons" aria-hidden="true">close</span>
      </button>
    </header>
    <div class="languages">
      @for (language of i18ns; track language) {
        <button
          type="button"
          class="language"
          [title]="language.title"
          (click)="selectLanguage(language)"
        >
          <vl-language-flag class="flag" [code]="language.id" />
          <span>{{ language.title }}</span>
        </button>
      }
    </div>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      height: 60px;
      padding-left: 24px;
    }

    h2 {
      flex: 1;
      margin: 0;
      overflow: hidden;
      font-size: 20px;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    button {
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      cursor: pointer;

      &:focus-visible {
        outline: 2px solid currentcolor;
        outline-offset: 2px;
      }
    }

    .close {
      flex: none;
      width: 44px;
      height: 44px;
      margin: 0 8px;
    }

    .languages {
      display: flex;
      flex-wrap: wrap;
      gap: 16px;
      max-height: calc(100vh - 100px);
      padding: 8px 24px 24px;
      box-sizing: border-box;
      overflow: hidden auto;
    }

    .language {
      width: 64px;
      opacity: 0.6;
      transition: opacity 0.25s;

      &:is(:hover, :focus-visible) {
        opacity: 1;
      }

      // There is no pointer to light it up.
      @media (hover: none) {
        opacity: 1;
      }
    }

    .flag {
      display: block;
      width: auto;
      height: 56px;
      background-size: contain;
    }

    .language span {
      display: block;
      overflow: hidden;
      font-size: 12px;
      line-height: 1.5;
      text-align: center;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
})
export class CourseLanguageChooserDialogComponent {
  /**
   * The second type is what `close` accepts. It has to agree with the result type given to `open`
   * below, as the compiler doesn't compare the two.
   */
  private readonly dialog =
    inject<MatDialogRef<CourseLanguageChooserDialogComponent, CourseLanguage>>(MatDialogRef);
  /**
   * Without `data` in the dialog's configuration the token holds null, and reading the list would
   * throw while the dialog is created.
   */
  protected readonly i18ns = inject<{ i18ns: CourseLanguage[] }>(MAT_DIALOG_DATA).i18ns;

  protected selectLanguage(language: CourseLanguage): void {
    this.dialog.close(language);
  }
}

/**
 * Asks for a language, and gives nothing when the learner leaves the dialog without one. It closes when
 * nobody waits for the answer any more.
 */
export const chooseCourseLanguage = (
  dialogs: MatDialog,
  i18ns: CourseLanguage[],
): Observable<CourseLanguage | undefined> =>
  new Observable((subscriber) => {
    // As navigation doesn't close this dialog, a caller that goes away has to unsubscribe to take
    // it off the page.
    const dialog = dialogs.open<
      CourseLanguageChooserDialogComponent,
      { i18ns: CourseLanguage[] },
      CourseLanguage
    >(CourseLanguageChooserDialogComponent, {
      panelClass: 'vl-language-chooser-container-class',
      ariaLabelledBy: 'course-language-chooser-title',
      // A way out of the page isn't a choice.
      closeOnNavigation: false,
      data: { i18ns },
    });
    // `afterClosed` emits once and completes, and both reach the caller because the subscriber
    // itself is passed on: first the entry or `undefined`, then the end.
    subscriber.add(dialog.afterClosed().subscribe(subscriber));
    // This runs when the caller unsubscribes, but also after the normal end, by which time the
    // answer has been delivered.
    subscriber.add(() => dialog.close());
  });
