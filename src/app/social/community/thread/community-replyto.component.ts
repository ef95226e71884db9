/*
 * Lets a user answer, edit or like one post. The texts live in Drafts under a place made of the
 * purpose and the post's id, so they don't depend on this component staying alive. Opening,
 * writing, sending and cancelling all go through that place, and the store is used directly only
 * for likes and for facts about the thread.
 */
import { AsyncPipe } from '@angular/common';
import {
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  model,
  viewChild,
} from '@angular/core';
import { type DraftPlace, Drafts } from '@app/core/requests/drafts.service';
import { EnterLeaveAnimationWithHeightAndMarginBottom } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { Store } from '@ngrx/store';
import type { CommunityPost } from '../community';
import { replyToMessage, toggleLikeMessage } from '../community.actions';
import { selectCurrentThreadRootPost, selectCurrentThreadVisits } from '../community.selectors';

/** What a user can do with a post: answer it, like it, and change the text of their own. */
@Component({
  selector: 'vl-community-replyto',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    EnterLeaveAnimationWithHeightAndMarginBottom,
    I18nKeyV2Pipe,
    RichTextEditorComponent,
  ],
  templateUrl: './community-replyto.component.html',
  styleUrl: './community-replyto.component.scss',
})
export class CommunityReplyToComponent {
  readonly post = input.required<CommunityPost>();
  readonly isEditingOwnMessage = model(false);

  private readonly store = inject(Store);
  private readonly confirmDialog = inject(ConfirmDialogV2Service);
  private readonly rootPost = this.store.selectSignal(selectCurrentThreadRootPost);
  private readonly threadVisits = this.store.selectSignal(selectCurrentThreadVisits);

  protected readonly drafts = inject(Drafts);
  /**
   * The key has to be spelled as in place below, or the open editor and its draft would belong to
   * different entries.
   */
  protected readonly replyToMessageExpanded = this.drafts.isOpenAt(
    () => `answer ${this.post().id}`,
  );
  protected readonly isOpen = computed(
    () => this.replyToMessageExpanded() || this.isEditingOwnMessage(),
  );
  /**
   * Editing and answering the same post are two places, such as 'edit 41' and 'answer 41', so
   * neither text overwrites the other.
   */
  protected readonly place = computed<DraftPlace>(
    () => `${this.isEditingOwnMessage() ? 'edit' : 'answer'} ${this.post().id}`,
  );
  protected readonly draft = computed(() => this.drafts.at(this.place()));
  /**
   * Only a missing draft falls back to the post's own text. A draft that the user has emptied is
   * '' and stays empty.
   */
  protected readonly text = computed(
    () => this.draft()?.text ?? (this.isEditingOwnMessage() ? this.post().text : ''),
  );
  /**
   * Visits belong to the whole thread, so they are shown at its first post. Others get 0, also
   * while no thread is loaded.
   */
  protected readonly visits = computed(() =>
    this.post().id === this.rootPost()?.id ? this.threadVisits() : 0,
  );
  private readonly toggle = viewChild.required<ElementRef<HTMLElement>>('toggle');

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    // Only isOpen and the toggle are signals here; the focus is looked up when the effect runs.
    // Focus elsewhere on the page is left alone.
    effect(() => {
      // What had the focus goes away with the editor.
      if (this.isOpen() || !nativeElement.contains(document.activeElement)) return;
      this.toggle().nativeElement.focus({ preventScroll: true });
    });
  }

  /**
   * Closing takes the way through onCancel, so a second click on the button can't discard a text
   * unasked.
   */
  protected onComment(): void {
    if (this.isOpen()) void this.onCancel();
    else this.replyToMessageExpanded.set(true);
  }

  /** A text that waits for the server is only taken back. Nobody loses one without being asked. */
  protected async onCancel(): Promise<void> {
    // Both are read before the question is asked, so the draft that is dropped is the one the user
    // was asked about, even if the post changes meanwhile.
    const place = this.place();
    const draft = this.draft();
    if (draft?.sent) {
      this.drafts.takeBack(place);
      return;
    }
    if (draft?.text && !(await this.confirmDialog.confirm({ description: 'community::undone' }))) {
      return;
    }
    this.drafts.drop(place);
    // Editing comes first, as it does in place, so the editor that closes is the one whose draft
    // was dropped.
    const field = this.isEditingOwnMessage()
      ? this.isEditingOwnMessage
      : this.replyToMessageExpanded;
    field.set(false);
  }

  protected onSend(): void {
    // The server addresses an edit by the post above it: changing 41, an answer to 40, sends
    // replyId 40 and editedMessageId 41. Answering 41 sends replyId 41 and no edited id.
    const { id, threadid, parentid } = this.post();
    const isEdit = this.isEditingOwnMessage();
    const reply = replyToMessage({
      message: this.text(),
      threadId: threadid,
      replyId: isEdit ? parentid : id,
      userIsEditingOwnMessage: isEdit,
      ...(isEdit && { editedMessageId: id }),
    });
    // There is no draft yet of a post that nobody has changed.
    this.drafts.write(this.place(), { text: reply.message });
    this.drafts.send(this.place(), reply);
  }

  protected onLike(): void {
    const { id, threadid, userownsthread } = this.post();
    if (userownsthread) return;
    this.store.dispatch(toggleLikeMessage({ threadId: threadid, messageId: id }));
  }
}
