/*
 * Keeps the text of a new thread in the Drafts service instead of in the form, under a place
 * derived from the channel. Typing writes to that place, and the fields show what it holds, so the
 * draft is the one source for title and text. Creating hands the draft over for sending, and its
 * `sent` mark then makes the fields inert and disables the button. Closing asks first, then drops
 * the draft and returns to the list of threads.
 */
import { AsyncPipe } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { MatFormField, MatInput } from '@angular/material/input';
import { listenToEvents } from '@app/core/events/events.service';
import { type DraftPlace, Drafts } from '@app/core/requests/drafts.service';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { TakeBackButtonComponent } from '@app/ui/kit/take-back-button.component';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { Store } from '@ngrx/store';
import { CommunityPostService } from '../community-post.service';
import { createThread, setCommunityDisplayType } from '../community.actions';

/** The form for a new thread. */
@Component({
  selector: 'vl-community-create-thread',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    CloseButtonComponent,
    I18nKeyV2Pipe,
    MatFormField,
    MatInput,
    RichTextEditorComponent,
    TakeBackButtonComponent,
  ],
  template: `
    <div class="fields" [inert]="!!draft()?.sent">
      <header>
        <h2>{{ 'community::create_thread' | i18nkeyv2 | async }}</h2>
        <vl-close-button (click)="onClose()" />
      </header>
      <mat-form-field>
        <input
          #title
          matInput
          placeholder="Title"
          aria-label="Title"
          [value]="draft()?.title ?? ''"
          (input)="drafts.write(place(), { title: title.value })"
        />
      </mat-form-field>
      <vl-rich-text-editor
        [images]="images"
        [html]="draft()?.text ?? ''"
        (htmlChange)="drafts.write(place(), { text: $event })"
      />
    </div>
    <div class="vl-buttons">
      <vl-take-back-button [place]="place()" />
      <vl-action-button [disabled]="isInsertingImage() || !!draft()?.sent" (click)="onCreate()">
        {{ 'community::create' | i18nkeyv2 | async }}
      </vl-action-button>
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-04);
    }

    .fields {
      transition: opacity 0.25s;

      &[inert] {
        opacity: 0.5;
      }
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
})
export class CommunityCreateThreadComponent {
  /** Where the thread goes. Without it, to the channel that the route names. */
  readonly channelId = input<number>();
  /**
   * Emitted after a confirmed close, as the last step; `false` is the one value it can have.
   */
  readonly cancelCreateThread = output<false>();

  private readonly store = inject(Store);
  private readonly confirmDialog = inject(ConfirmDialogService);

  protected readonly images = inject(CommunityPostService);
  protected readonly drafts = inject(Drafts);
  /**
   * Channel 6 gives "thread 6", a missing channel "thread 0". The list of threads builds the same
   * key to find out whether the form is open, so the two have to change together.
   */
  protected readonly place = computed<DraftPlace>(() => `thread ${this.channelId() ?? 0}`);
  /**
   * Follows the place: with another channel the form shows that channel's draft, or empty fields
   * if it has none.
   */
  protected readonly draft = computed(() => this.drafts.at(this.place()));
  /**
   * A required view child throws when read before the view exists, so the constructor reads it
   * only after rendering.
   */
  private readonly title = viewChild.required<ElementRef<HTMLInputElement>>('title');
  /** Without it, the text would go out incomplete. */
  protected readonly isInsertingImage = signal(false);

  constructor() {
    // Between these two events the button for creating stays disabled.
    listenToEvents({
      tinyIsInsertingImage: () => this.isInsertingImage.set(true),
      tinyDoneInsertingImage: () => this.isInsertingImage.set(false),
    });
    // Whoever finds a text here that they began before may have come for something else.
    afterNextRender(() => {
      // Only an untouched form takes the focus.
      if (!this.draft()) this.title().nativeElement.focus();
    });
  }

  /**
   * Missing parts go out as empty strings. The channel is passed on as it is, undefined included,
   * whereas the draft's place turns undefined into 0.
   */
  protected onCreate(): void {
    const { title = '', text: message = '' } = this.draft() ?? {};
    const thread = createThread({ title, message, channelId: this.channelId() });
    // Goes through Drafts and not straight to the store, since the draft has to be marked as sent
    // and has to keep its text in case the server refuses it.
    this.drafts.send(this.place(), thread);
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
    // Only an explicit yes counts; any other answer leaves both form and draft as they are.
    if (answer !== true) return;
    this.drafts.drop(this.place());
    this.store.dispatch(setCommunityDisplayType({ displayType: 'THREADS' }));
    this.cancelCreateThread.emit(false);
  }
}
