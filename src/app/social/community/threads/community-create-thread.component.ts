import { AsyncPipe } from '@angular/common';
import {
  afterNextRender,
  Component,
  type ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { form, FormField } from '@angular/forms/signals';
import { MatFormField, MatInput } from '@angular/material/input';
import { listenToEvents } from '@app/core/events/events.service';
import { keepTyped } from '@app/core/view/keep-typed';
import { requestFailed } from '@app/core/requests/loading.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { CommunityPostService } from '../community-post.service';
import { createThread, createThreadSuccess, setCommunityDisplayType } from '../community.actions';

/** The form for a new thread. It stays until the server has taken the thread. */
@Component({
  selector: 'vl-community-create-thread',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    CloseButtonComponent,
    FormField,
    I18nKeyV2Pipe,
    MatFormField,
    MatInput,
    RichTextEditorComponent,
  ],
  template: `
    <header>
      <h2>{{ 'community::create_thread' | i18nkeyv2 | async }}</h2>
      <vl-close-button (click)="onClose()" />
    </header>
    <mat-form-field>
      <input #title matInput placeholder="Title" aria-label="Title" [formField]="fields.title" />
    </mat-form-field>
    <vl-rich-text-editor
      [images]="images"
      [html]="entry().message"
      [isSent]="sent() !== undefined"
      (htmlChange)="fields.message().value.set($event)"
    />
    <div class="vl-buttons">
      <vl-action-button [disabled]="isInsertingImage()" (click)="onCreate()">
        {{ 'community::create' | i18nkeyv2 | async }}
      </vl-action-button>
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-04);
      transition: opacity 0.25s;
    }

    :host[inert] {
      opacity: 0.5;
    }

    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }

    h2 {
      margin: var(--space-01) 0;
    }

    mat-form-field {
      width: 100%;
    }

    .vl-buttons {
      justify-content: flex-end;
      margin-top: var(--space-02);
    }
  `,
  host: { '[inert]': 'sent() !== undefined' },
})
export class CommunityCreateThreadComponent {
  /** Where the thread goes. Without it, to the channel that the route names. */
  readonly channelId = input<number>();
  readonly cancelCreateThread = output<false>();
  readonly created = output();

  private readonly store = inject(Store);
  private readonly confirmDialog = inject(ConfirmDialogService);

  protected readonly images = inject(CommunityPostService);
  protected readonly entry = signal({ title: '', message: '' });
  protected readonly fields = form(this.entry);
  private readonly title = viewChild.required<ElementRef<HTMLInputElement>>('title');
  /** Without it, the text would go out incomplete. */
  protected readonly isInsertingImage = signal(false);
  /** On its way to the server. */
  protected readonly sent = signal<ReturnType<typeof createThread> | undefined>(undefined);

  constructor() {
    keepTyped(() => this.entry().title !== '' && !this.sent());
    listenToEvents({
      tinyIsInsertingImage: () => this.isInsertingImage.set(true),
      tinyDoneInsertingImage: () => this.isInsertingImage.set(false),
    });
    afterNextRender(() => this.title().nativeElement.focus());
    inject(Actions)
      .pipe(ofType(createThreadSuccess, requestFailed), takeUntilDestroyed())
      .subscribe((action) => {
        const sent = this.sent();
        if (!sent) return;
        if (action.type === requestFailed.type) {
          if (action.load === sent) this.sent.set(undefined);
        } else if (action.thread === sent) {
          this.created.emit();
          this.cancelCreateThread.emit(false);
        }
      });
  }

  protected onCreate(): void {
    if (this.sent()) return;
    const thread = createThread({ ...this.entry(), channelId: this.channelId() });
    this.sent.set(thread);
    this.store.dispatch(thread);
  }

  protected async onClose(): Promise<void> {
    const answer = await this.confirmDialog.confirm(
      {
        title: 'community::Close',
        text: 'community::undone',
        okText: 'core::ok',
        cancelText: 'core::cancel',
      },
      { width: '300px', minHeight: '200px' },
    );
    if (answer !== true) return;
    this.store.dispatch(setCommunityDisplayType({ displayType: 'THREADS' }));
    this.cancelCreateThread.emit(false);
  }
}
