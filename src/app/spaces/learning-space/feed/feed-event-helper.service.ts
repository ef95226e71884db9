import { Service } from '@angular/core';
import type { FeedUser } from '../feed-event';

/** The "@" before the caret, with what has been typed after it. A blank ends it. */
export function typedMention(): Range | undefined {
  const { anchorNode, anchorOffset: caret, isCollapsed } = getSelection() ?? {};
  if (!isCollapsed || !(anchorNode instanceof Text)) return undefined;
  const start = anchorNode.data.slice(0, caret).search(/@[^@\s]*$/);
  if (start < 0) return undefined;
  const typed = document.createRange();
  typed.setStart(anchorNode, start);
  typed.setEnd(anchorNode, caret!);
  return typed;
}

/** Writes mentions the way the server reads them: a bold name that carries the user's id. */
@Service()
export class FeedEventHelperService {
  /** Puts the mention in place of what has been typed for it, and the caret behind it. */
  handleOnMentionSelect({ id, name }: FeedUser): void {
    const place = typedMention();
    if (!place) return;
    place.deleteContents();

    const mention = document.createElement('span');
    mention.dataset['userid'] = String(id);
    mention.style.fontWeight = 'bold';
    mention.append(name);
    const spacer = document.createElement('span');
    spacer.append('\u00a0');

    const rest = leaveSpan(place);
    place.insertNode(spacer);
    place.insertNode(mention);
    if (rest.textContent) spacer.after(rest);
    getSelection()?.collapse(spacer.firstChild, 1);
  }
}

/**
 * What follows a mention is typed into its spacer. The next one shall stand beside that, not in it:
 * moves the place behind the span, and returns what stood there after it.
 */
function leaveSpan(place: Range): DocumentFragment {
  const span = place.startContainer.parentElement?.closest('[contenteditable] span');
  if (!span) return document.createDocumentFragment();
  place.setEndAfter(span);
  return place.extractContents();
}
