import { AsyncPipe } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  type ElementRef,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { cleanContainedHtml } from '@app/core/files/html-cleaner';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { plainText } from '@app/core/view/text';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { Store } from '@ngrx/store';
import type { FeedUser } from '../feed-event';
import { selectFeedUsers } from '../learning-space.selectors';
import { FeedEventHelperService } from './feed-event-helper.service';
import { MentionListComponent } from './mention-list.component';

/**
 * A field for a text in which others can be mentioned. It sends nothing itself. What the page puts into
 * the element stands beside its button.
 */
@Component({
  selector: 'vl-learningspacev2-feed-comment-editor',
  imports: [ActionButtonComponent, AsyncPipe, I18nKeyV2Pipe, MentionListComponent],
  template: `
    <div class="place" [inert]="isSent()">
      <div
        #field
        class="field"
        contenteditable="true"
        role="textbox"
        aria-multiline="true"
        aria-autocomplete="list"
        [id]="'comment' + (eventId() ?? '')"
        [attr.aria-label]="label()"
        [attr.aria-activedescendant]="mentions.activeId()"
        (input)="mentions.onInput(); report()"
        (keydown)="mentions.onKeydown($event)"
        (keyup)="mentions.follow()"
        (click)="mentions.follow()"
        (blur)="mentions.close()"
        (paste)="onPaste($event)"
      ></div>
      <vl-mention-list #mentions [users]="users()" (mentionSelect)="mention($event)" />
    </div>
    <div class="vl-buttons">
      <ng-content />
      <vl-action-button
        [disabled]="isSent()"
        (click)="onSaveComment.emit({ text: commentEntry() })"
      >
        {{ 'learningspace::add_comment' | i18nkeyv2 | async }}
      </vl-action-button>
    </div>
  `,
  styleUrl: './comment-editor.component.scss',
})
export class CommentEditorComponent {
  /** As HTML. */
  readonly commentEntry = model('');
  /** The event that the text is about. */
  readonly eventId = input<number>();
  /** What a screen reader calls the field. */
  readonly label = input<string | null>();
  /** On its way to the server, the text stays as it is. */
  readonly isSent = input(false);
  readonly onSaveComment = output<{ text: string }>();

  private readonly helper = inject(FeedEventHelperService);
  private readonly field = viewChild.required<ElementRef<HTMLElement>>('field');

  protected readonly users = inject(Store).selectSignal(selectFeedUsers);

  constructor() {
    afterRenderEffect(() => {
      const html = this.commentEntry();
      const field = this.field().nativeElement;
      // What comes back while the user writes is there already, and the caret would jump.
      if (html !== field.innerHTML) field.innerHTML = cleanContainedHtml(html);
    });
  }

  protected report(): void {
    const html = this.field().nativeElement.innerHTML;
    // An empty field may still hold the break of a line that was erased.
    this.commentEntry.set(plainText(html) || html.includes('<img') ? html : '');
  }

  protected mention(user: FeedUser): void {
    this.helper.handleOnMentionSelect(user);
    this.report();
  }

  protected onPaste(event: ClipboardEvent): void {
    event.preventDefault();
    const html = event.clipboardData?.getData('text/html');
    const text = event.clipboardData?.getData('text/plain') ?? '';
    // Nothing else lets the user undo it.
    if (html) document.execCommand('insertHTML', false, plainHtml(html));
    else document.execCommand('insertText', false, text);
  }
}

/**
 * Keeps words, links and emphasis. Colours from elsewhere may not be legible here, and a picture that
 * is part of the text itself can be of any size.
 */
function plainHtml(html: string): string {
  const pasted = document.createElement('template');
  pasted.innerHTML = html;
  pasted.content
    .querySelectorAll('button, img[src^="data:"]')
    .forEach((element) => element.remove());
  pasted.content
    .querySelectorAll('[style]:not([data-userid])')
    .forEach((element) => element.removeAttribute('style'));
  return cleanContainedHtml(pasted.innerHTML);
}
