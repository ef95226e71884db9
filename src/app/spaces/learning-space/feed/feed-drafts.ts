import { inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { requestFailed } from '@app/core/requests/loading.actions';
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
}

const NOTHING: Draft = { text: '' };

/**
 * What the user is writing in feeds. It stays until the server has taken it, whatever the screen
 * shows meanwhile: a phone has the feed on a tab, and new events push others out of it.
 */
@Service()
export class FeedDrafts {
  private readonly store = inject(Store);
  private readonly drafts = signal<ReadonlyMap<Place, Draft>>(new Map());

  constructor() {
    inject(Actions)
      .pipe(
        ofType(commentOnEventSuccess, sendGroupMessageSuccess, requestFailed, setAuthenticated),
        takeUntilDestroyed(),
      )
      .subscribe((action) => {
        if (action.type === commentOnEventSuccess.type) {
          this.put(`event ${action.eventId}`, NOTHING);
        } else if (action.type === sendGroupMessageSuccess.type) {
          this.put(`space ${action.learningSpaceId}`, NOTHING);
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
    this.put(place, { ...this.for(place), text });
  }

  /** Does nothing while the text is on its way already. */
  send(place: Place, action: Action): void {
    const draft = this.for(place);
    if (draft.sent) return;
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
