/*
 * Shows one post with its menu, its editor and its answers. The post arrives as an input, while
 * the highlighted id comes from the store and the editing state from Drafts. Two hooks bring the
 * card into view once it is drawn: one for the post that is looked for, one for a post just
 * written. Deleting only dispatches an action after a question; the post itself isn't touched
 * here.
 */
import { AsyncPipe, DatePipe } from '@angular/common';
import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatMenu, MatMenuItem, MatMenuTrigger } from '@angular/material/menu';
import { Drafts } from '@app/core/requests/drafts.service';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { Store } from '@ngrx/store';
import { type CommunityPost, isProvisional } from '../community';
import { deleteMessage } from '../community.actions';
import { selectHighlightMessageWithId } from '../community.selectors';
import { UserIndicatorComponent } from '../user-indicator.component';
import { CommunityReplyToComponent } from './community-replyto.component';

/** One post of a discussion, and below it whatever answers it. */
@Component({
  selector: 'vl-community-thread-post',
  imports: [
    AsyncPipe,
    BitByBitPipe,
    CommunityReplyToComponent,
    DatePipe,
    I18nKeyV2Pipe,
    MatIconButton,
    MatMenu,
    MatMenuItem,
    MatMenuTrigger,
    SafePipe,
    UserIndicatorComponent,
  ],
  templateUrl: './community-thread-post.component.html',
  styleUrl: './community-thread-post.component.scss',
})
export class CommunityThreadPostComponent {
  readonly post = input.required<CommunityPost>();

  private readonly store = inject(Store);
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly card = viewChild.required<ElementRef<HTMLElement>>('card');
  private readonly highlighted = this.store.selectSignal(selectHighlightMessageWithId);

  /**
   * The reply component keeps the text of an edit under the same 'edit' key and id, so both
   * spellings must change together.
   */
  protected readonly isEditingOwnMessage = inject(Drafts).isOpenAt(() => `edit ${this.post().id}`);
  protected readonly isHighlighted = computed(() => this.highlighted() === this.post().id);
  /** Nothing can be done with it yet. */
  protected readonly isProvisional = computed(() => isProvisional(this.post()));
  protected readonly isSmallScreen = this.store.selectSignal(selectIsMaxWidth767);

  constructor() {
    // Runs after rendering, when the required card exists, and again when the highlighted id or
    // the post changes. A post that is drawn late therefore still scrolls to itself.
    afterRenderEffect(() => {
      if (!this.isHighlighted()) return;
      // The page itself still goes to its top when it opens.
      requestAnimationFrame(() =>
        this.card().nativeElement.scrollIntoView({
          behavior: 'instant',
          block: 'center',
          inline: 'center',
        }),
      );
    });
    // Happens once in the life of the component, so only a post that is provisional when first
    // drawn scrolls. While the focus is inside a frame, the outer document names the iframe
    // element as active, hence the check of its name.
    afterNextRender(() => {
      // Whoever is writing something else by now stays there.
      if (!this.isProvisional() || document.activeElement?.localName === 'iframe') return;
      // With 'nearest' a card that is already in view doesn't move, unlike the centring of a
      // highlighted post.
      this.card().nativeElement.scrollIntoView({ behavior: 'instant', block: 'nearest' });
    });
  }

  protected async onDelete(): Promise<void> {
    // Taken before the dialog opens, so the answer applies to the post that was on the card then.
    const { id, threadid } = this.post();
    const answer = await this.confirmDialog.confirm(
      {
        title: 'community::deleteMessage',
        text: 'community::undone',
        okText: 'community::delete',
        okBtnClass: 'btn btn-danger',
        cancelText: 'core::cancel',
      },
      { width: '350px' },
    );
    // Any answer other than true keeps the post.
    if (answer === true) {
      this.store.dispatch(deleteMessage({ threadId: threadid, messageId: id }));
    }
  }
}
