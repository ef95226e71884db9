import { inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { requestFailed } from '@app/core/requests/loading.actions';
import { plainText } from '@app/core/view/text';
import { Actions, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { commentOnEventSuccess, sendGroupMessageSuccess } from '../learning-space.actions';

/** What a text is for: an event, or all members of a space. */
type Place = `event ${number}` | `space ${number}`;

interface Draft {
  /** As HTML. */
  text: string;
  /** What takes it to the server, while it's on its way. */
  sent?: Action;
  /** The server has taken the last text, and nothing has been written since. */
  isTaken?: boolean;
}

const NOTHING: Draft = { text: '' };
const TAKEN: Draft = { text: '', isTaken: true };

/**
 * What the user is writing in feeds. It stays until the server has taken it, whatever the screen
 * shows meanwhile: a phone has the feed on a tab, and new events push others out of it.
 */
@Service()
export class FeedDrafts {
  private readonly store = inject(Store);
  private readonly typedTexts = inject(TypedTexts);
  private readonly drafts = signal<ReadonlyMap<Place, Draft>>(new Map());
  /** Also what still waits for a network. */
  private readonly hasTyped = (): boolean =>
    [...this.drafts().values()].some(({ text }) => text !== '');

  constructor() {
    inject(Actions)
      .pipe(
        ofType(commentOnEventSuccess, sendGroupMessageSuccess, requestFailed, setAuthenticated),
        takeUntilDestroyed(),
      )
      .subscribe((action) => {
        if (action.type === commentOnEventSuccess.type) {
          this.put(`event ${action.eventId}`, TAKEN);
        } else if (action.type === sendGroupMessageSuccess.type) {
          this.put(`space ${action.learningSpaceId}`, TAKEN);
        } else if (action.type === requestFailed.type) {
          this.takeBack(action.load);
        } else if (!action.authenticated) {
          this.drafts.set(new Map());
        }
      });
  }

  for(place: Place): Draft {
    return this.drafts().get(place) ?? NOTHING;
  }

  write(place: Place, text: string): void {
    // Each time, since the end of a session forgets it.
    this.typedTexts.add(this.hasTyped, true);
    this.put(place, { ...this.for(place), text: saysAnything(text) ? text : '', isTaken: false });
  }

  /** Does nothing for a text that is on its way already, or has arrived: that was a second press. */
  send(place: Place, action: Action): void {
    const draft = this.for(place);
    if (draft.sent || draft.isTaken) return;
    this.put(place, { ...draft, sent: action });
    this.store.dispatch(action);
  }

  private takeBack(refused: Action): void {
    for (const [place, { text, sent }] of this.drafts()) {
      if (sent === refused) this.put(place, { text });
    }
  }

  private put(place: Place, draft: Draft): void {
    this.drafts.update((drafts) => new Map(drafts).set(place, draft));
  }
}

/** An empty field may still hold the break of a line that was erased. */
const saysAnything = (html: string): boolean => plainText(html) !== '' || html.includes('<img');
