import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { Ri18nService } from '@app/core/texts/ri18n.service';

/** Tells the player, at the edge of the stage, what has happened. */
@Service()
export class GameMessages {
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly texts = inject(Ri18nService);

  /** With a name, which may be anything that somebody has typed, before the text or after it. */
  async tell(key: string, { before = '', after = '' } = {}): Promise<void> {
    try {
      const text = await this.texts.getLocalizedValueWithKey(`gamification::${key}`);
      const description = [bold(before), text, bold(after)].filter(Boolean).join(' ');
      this.events.broadcast('showGamificationSnackBarNotification', { description });
    } catch (error) {
      this.log.warn('error', error);
    }
  }
}

function bold(text: string): string {
  const element = document.createElement('b');
  element.textContent = text;
  return text && element.outerHTML;
}
