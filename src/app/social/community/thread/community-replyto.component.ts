import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input, model, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { requestFailed } from '@app/core/requests/loading.actions';
import { EnterLeaveAnimationWithHeightAndMarginBottom } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { InertWhileDirective } from '@app/core/view/inert-while.directive';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import type { CommunityEntry, CommunityPost } from '../community';
import { replyToMessage, replyToMessageSuccess, toggleLikeMessage } from '../community.actions';
import { selectCurrentThreadRootPost, selectCurrentThreadVisits } from '../community.selectors';

/** What a user can do with a post: answer it, like it, and change the text of their own. */
@Component({
  selector: 'vl-community-replyto',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    EnterLeaveAnimationWithHeightAndMarginBottom,
    I18nKeyV2Pipe,
    InertWhileDirective,
    RichTextEditorComponent,
  ],
  templateUrl: './community-replyto.component.html',
  styleUrl: './community-replyto.component.scss',
})
export class CommunityReplyToComponent {
  readonly post = input.required<CommunityPost>();
  readonly entryModel = model<CommunityEntry>({ replyEntry: '', editOwnEntry: '' });
  /** The text that the editor is for. */
  readonly entryModelField = input<keyof CommunityEntry>('replyEntry');
  readonly isEditingOwnMessage = model(false);

  private readonly store = inject(Store);
  private readonly confirmDialog = inject(ConfirmDialogV2Service);
  private readonly rootPost = this.store.selectSignal(selectCurrentThreadRootPost);
  private readonly threadVisits = this.store.selectSignal(selectCurrentThreadVisits);

  protected readonly replyToMessageExpanded = signal(false);
  protected readonly isOpen = computed(
    () => this.replyToMessageExpanded() || this.isEditingOwnMessage(),
  );
  /** On its way to the server. */
  protected readonly sent = signal<ReturnType<typeof replyToMessage> | undefined>(undefined);
  protected readonly visits = computed(() =>
    this.post().id === this.rootPost()?.id ? this.threadVisits() : 0,
  );

  constructor() {
    inject(Actions)
      .pipe(ofType(replyToMessageSuccess, requestFailed), takeUntilDestroyed())
      .subscribe((end) => {
        const sent = this.sent();
        if (!sent) return;
        if (end.type === requestFailed.type) {
          if (end.load === sent) this.sent.set(undefined);
        } else if (end.reply === sent) {
          this.sent.set(undefined);
          this.write(sent.userIsEditingOwnMessage ? 'editOwnEntry' : 'replyEntry', '');
          this.closeEditors();
        }
      });
  }

  protected write(field: keyof CommunityEntry, text: string): void {
    this.entryModel.update((entry) => ({ ...entry, [field]: text }));
  }

  protected onComment(): void {
    if (this.isOpen()) void this.onCancel();
    else this.replyToMessageExpanded.set(true);
  }

  /** Nobody loses a text without being asked. */
  protected async onCancel(): Promise<void> {
    if (this.sent()) return;
    const field = this.entryModelField();
    if (this.entryModel()[field]) {
      if (!(await this.confirmDialog.confirm({ description: 'community::undone' }))) return;
      this.write(field, '');
    }
    this.closeEditors();
  }

  /** The editor stays until the server has taken its text. */
  protected onSend(): void {
    if (this.sent()) return;
    const { id, threadid, parentid } = this.post();
    const isEdit = this.isEditingOwnMessage();
    const reply = replyToMessage({
      message: this.entryModel()[this.entryModelField()],
      threadId: threadid,
      replyId: isEdit ? parentid : id,
      userIsEditingOwnMessage: isEdit,
      ...(isEdit && { editedMessageId: id }),
    });
    this.sent.set(reply);
    this.store.dispatch(reply);
  }

  protected onLike(): void {
    const { id, threadid, userownsthread } = this.post();
    if (userownsthread) return;
    this.store.dispatch(toggleLikeMessage({ threadId: threadid, messageId: id }));
  }

  private closeEditors(): void {
    this.replyToMessageExpanded.set(false);
    this.isEditingOwnMessage.set(false);
  }
}
