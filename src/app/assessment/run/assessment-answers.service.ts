import { DestroyRef, inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';

/** What the learner answers on the page that is shown. */
export interface ElementAnswer {
  /** It was read from the server, or the learner has changed it. What is neither isn't posted. */
  isKnown(): boolean;
  /** Resolves with the server's reply. */
  post(): Promise<unknown>;
}

/**
 * Posts the answers when the player asks for them, and replies once. A stub, which doesn't tell the
 * learner of a failure.
 */
@Service()
export class AssessmentAnswersService {
  private readonly events = inject(EventsService);
  private readonly answers = new Set<ElementAnswer>();
  private posting: Promise<boolean> = Promise.resolve(true);

  constructor() {
    this.events.on('questionsShouldPostAnswersNotification', () => {
      this.posting = this.post();
    });
  }

  /** Call it in the element's constructor: the answer counts for as long as the element lives. */
  register(answer: ElementAnswer): void {
    this.answers.add(answer);
    inject(DestroyRef).onDestroy(() => this.answers.delete(answer));
  }

  /** Settles when nothing is being posted. */
  areSaved(): Promise<boolean> {
    return this.posting;
  }

  private async post(): Promise<boolean> {
    try {
      const known = [...this.answers].filter((answer) => answer.isKnown());
      const [reply] = await Promise.all(known.map((answer) => answer.post()));
      this.events.broadcast('answerHasBeenPostedForElementNotification', reply);
      return true;
    } catch {
      return false;
    }
  }
}
