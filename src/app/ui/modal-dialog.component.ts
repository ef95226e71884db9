import { hasModifierKey } from '@angular/cdk/keycodes';
import {
  booleanAttribute,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  signal,
  type TemplateRef,
  viewChild,
} from '@angular/core';
import { MatDialog, type MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { LossQuestion } from '@app/core/view/loss-question.service';

/**
 * A dialog of front end 1 that stands in the template of its screen, and works on the screen's own
 * state. Its "×", the key Escape and `hide()` close it; a click beside it does nothing. It's older than
 * the others: a new dialog is a component of its own, which `MatDialog` opens.
 *
 *     <vl-modal-dialog #tasks [modalWidth]="800" (closed)="forget()" (submitted)="save.run()">
 *       <span class="vl-modal-dialog-header">…</span>
 *       <div class="vl-modal-dialog-body">…</div>
 *       <div class="vl-modal-dialog-footer"><button class="btn btn-start">…</button></div>
 *     </vl-modal-dialog>
 *     <button type="button" (click)="tasks.show()">…</button>
 *
 * The whole dialog is a form. What it holds is there from the start, also while nobody sees it: put
 * what is heavy, such as an editor, into `@if (tasks.isShown())`.
 */
@Component({
  selector: 'vl-modal-dialog',
  imports: [I18nKeyPipe, MatDialogTitle],
  template: `
    <ng-template #layer>
      <!-- A second press on a button must not reach the dialog while it fades out. -->
      <form
        #form
        tabindex="-1"
        [inert]="!isWanted()"
        (input)="hasInput ||= keepsTyped()"
        (submit)="$event.preventDefault(); submitted.emit()"
      >
        <h2 mat-dialog-title>
          <span class="heading"><ng-content select=".vl-modal-dialog-header" /></span>
        </h2>
        <div class="body" [style.flex-basis.px]="bodyHeight()">
          <ng-content select=".vl-modal-dialog-body" />
        </div>
        <div class="foot"><ng-content select=".vl-modal-dialog-footer" /></div>
        <!-- The last one here, so that the dialog opens with the focus on its contents. -->
        <button
          type="button"
          class="btn btn-default close"
          [attr.aria-label]="'core::close' | i18nkey"
          (click)="leave()"
        >
          <span class="material-icons" aria-hidden="true">close</span>
        </button>
      </form>
    </ng-template>
  `,
  styles: `
    form {
      position: relative;
      display: flex;
      flex-direction: column;
      max-height: 90dvh;
      outline: none;
    }

    h2 {
      flex: none;
      padding: 16px 72px 12px 24px;
    }

    /* It would push the heading below the middle of the button. */
    h2::before {
      display: none;
    }

    /* However long a name in it is, the rest of the dialog keeps its room. */
    .heading {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 3;
    }

    .body {
      flex: 0 1 auto;
      min-height: 0;
      overflow: auto;
      padding: 4px 24px 16px;
    }

    .foot {
      flex: none;
      padding: 12px 24px 20px;
    }

    .foot:empty {
      display: none;
    }

    .foot ::ng-deep .vl-modal-dialog-footer {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 10px;
    }

    .close {
      position: absolute;
      top: 10px;
      right: 8px;
    }
  `,
})
export class ModalDialogComponent {
  /** The id that the dialog's element has on the page, by which clients' own sheets know it. */
  readonly dialogId = input<string>();
  /** In pixels. On a narrower screen, the dialog is as wide as that allows. */
  readonly modalWidth = input(450);
  /** In pixels; "auto" for as much as the contents need. What is higher scrolls. */
  readonly bodyHeight = input<number | 'auto'>(500);
  /** For fields that aren't only for a search: whoever has typed there is asked before it is lost. */
  readonly keepsTyped = input(false, { transform: booleanAttribute });
  /** Emits when the dialog closes, in whatever way. */
  readonly closed = output();
  /**
   * Emits when the user presses Enter in a field, or a button that isn't of type "button". Where a field
   * is missing or wrong, the browser says so instead.
   */
  readonly submitted = output();

  private readonly dialogs = inject(MatDialog);
  private readonly lossQuestion = inject(LossQuestion);
  private readonly layer = viewChild.required<TemplateRef<unknown>>('layer');
  private readonly form = viewChild<ElementRef<HTMLElement>>('form');
  private readonly isOnPage = signal(false);
  protected readonly isWanted = signal(false);
  protected hasInput = false;
  private dialog?: MatDialogRef<unknown>;

  /** True until it has faded out. */
  readonly isShown = this.isOnPage.asReadonly();

  constructor() {
    keepTyped(() => this.hasTyped());
    inject(DestroyRef).onDestroy(() => {
      this.isWanted.set(false);
      this.dialog?.close();
    });
  }

  show(): void {
    if (this.isWanted()) return;
    this.isWanted.set(true);
    this.hasInput = false;
    // One that still fades out opens again when it has gone.
    if (!this.dialog) this.open();
  }

  hide(): void {
    if (!this.isWanted()) return;
    this.isWanted.set(false);
    this.lossQuestion.withdraw();
    this.dialog?.close();
    this.closed.emit();
  }

  protected async leave(): Promise<void> {
    if (!this.hasTyped() || (await this.lossQuestion.ask())) this.hide();
  }

  private hasTyped(): boolean {
    return this.isWanted() && this.hasInput;
  }

  private open(): void {
    const dialog = this.dialogs.open(this.layer(), {
      id: this.dialogId(),
      width: `${this.modalWidth()}px`,
      maxWidth: '95vw',
      disableClose: true,
      closeOnNavigation: false,
      // Once it has faded in, somebody may type in another field already.
      delayFocusTrap: false,
    });
    this.dialog = dialog;
    this.isOnPage.set(true);
    dialog.keydownEvents().subscribe((event) => {
      if (event.key === 'Escape' && !hasModifierKey(event)) {
        event.preventDefault();
        void this.leave();
      }
      // The button that had the focus may be gone: the key must not lead to the page behind.
      if (event.key === 'Tab' && hasNoFocus()) this.form()?.nativeElement.focus();
    });
    dialog.afterClosed().subscribe(() => {
      this.dialog = undefined;
      this.isOnPage.set(false);
      if (this.isWanted()) this.open();
    });
  }
}

const hasNoFocus = () => document.activeElement === document.body;
