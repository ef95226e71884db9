import {
  computed,
  inject,
  linkedSignal,
  Service,
  signal,
  type WritableSignal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { TypedTexts } from '../navigation/typed-texts.service';
import { giveUp } from './loading.actions';
import { signedOut } from './signed-out';

/** What a text is for, and its id: "answer 41". */
export type DraftPlace = `${string} ${number}`;

export interface Draft {
  /** As HTML. Empty, it has been erased. */
  readonly text: string;
  /** Of what has one, such as a new discussion. */
  readonly title?: string;
  /**
   * What takes it to the server, by which the text is found again: this very object, and no copy. Until
   * the server has answered, the text stays as it is.
   */
  readonly sent?: Action;
  /** It doesn't wait for the server any more, and can't be taken back. */
  readonly hasLeft?: boolean;
}

/**
 * Keeps what somebody is writing until the server has taken it, wherever they go meanwhile. A place has
 * a draft once something is typed there. `requestEffect` tells what becomes of it.
 */
@Service()
export class Drafts {
  private readonly store = inject(Store);
  private readonly typedTexts = inject(TypedTexts);
  private readonly drafts = signal<ReadonlyMap<DraftPlace, Draft>>(new Map());
  private readonly hasTyped = (): boolean =>
    [...this.drafts().values()].some(({ text, title }) => text !== '' || !!title);

  constructor() {
    signedOut(inject(Actions))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.drafts.set(new Map()));
  }

  at(place: DraftPlace): Draft | undefined {
    return this.drafts().get(place);
  }

  /**
   * Whether the field for a text is shown: the user opens and closes it. It's open again for whoever
   * comes back to what they have begun, and closes once the server has that.
   */
  isOpenAt(place: () => DraftPlace): WritableSignal<boolean> {
    return linkedSignal(computed(() => this.at(place()) !== undefined));
  }

  write(place: DraftPlace, typed: Partial<Pick<Draft, 'text' | 'title'>>): void {
    // Each time, since the end of a session forgets it.
    this.typedTexts.add(this.hasTyped, true);
    this.put(place, { text: '', ...this.at(place), ...typed });
  }

  drop(place: DraftPlace): void {
    this.put(place, undefined);
  }

  /** Does nothing for a text that is on its way already: that was a second press. */
  send(place: DraftPlace, action: Action): void {
    const draft = this.at(place);
    if (draft?.sent) return;
    this.put(place, { text: '', ...draft, sent: action });
    this.store.dispatch(action);
  }

  /** What still waits for the server isn't sent, and can be changed again. */
  takeBack(place: DraftPlace): void {
    const load = this.at(place)?.sent;
    if (load) this.store.dispatch(giveUp({ load }));
  }

  /** The server has taken what the action was to send, or hasn't, or may do so from now on. */
  follow(action: Action, outcome: 'taken' | 'failed' | 'left'): void {
    for (const [place, draft] of this.drafts()) {
      if (draft.sent !== action) continue;
      if (outcome === 'taken') this.drop(place);
      else if (outcome === 'left') this.put(place, { ...draft, hasLeft: true });
      else this.put(place, { ...draft, sent: undefined, hasLeft: undefined });
    }
  }

  private put(place: DraftPlace, draft: Draft | undefined): void {
    this.drafts.update((before) => {
      const drafts = new Map(before);
      if (draft) drafts.set(place, draft);
      else drafts.delete(place);
      return drafts;
    });
  }
}
