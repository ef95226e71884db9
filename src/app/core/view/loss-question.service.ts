import { inject, Service, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { TypedTexts } from '../navigation/typed-texts.service';
import { Ri18nService } from '../texts/ri18n.service';
import { LazyDialogs, MUST_BE_ANSWERED } from './lazy-dialogs';
import { loadMessageDialog } from './message-dialog';

const NAME = 'loss-question';

/** Asks before something that was typed is lost: see `keepTyped`. */
@Service()
export class LossQuestion {
  private readonly dialogs = inject(LazyDialogs);
  private readonly router = inject(Router);
  private readonly texts = inject(Ri18nService);
  private readonly typed = inject(TypedTexts);
  private latest?: { navigation: number; answer: Promise<boolean> };

  /**
   * True when nothing that was typed stands on the page, or the user doesn't mind losing it. With
   * `orKept`, also what the app keeps from one page to the next is lost.
   */
  async mayLeavePage(orKept = false): Promise<boolean> {
    return !this.typed.areThereAny(orKept) || (await this.ask());
  }

  /** The same for a navigation, which is asked about once, however many guards it meets. */
  mayNavigate(): Promise<boolean> {
    const navigation = untracked(this.router.currentNavigation)?.id ?? 0;
    if (this.latest?.navigation !== navigation) {
      this.latest = { navigation, answer: this.mayLeavePage() };
    }
    return this.latest.answer;
  }

  async ask(): Promise<boolean> {
    const data = {
      title: () => this.texts.getplugin('core', 'leave_without_saving'),
      text: () => this.texts.getplugin('core', 'typed_text_is_lost'),
      buttons: [
        { label: () => this.texts.getplugin('core', 'stay_here'), value: false },
        { label: () => this.texts.getplugin('core', 'leave'), value: true },
      ],
    };
    const config = { ...MUST_BE_ANSWERED, data };
    return (await this.dialogs.open<boolean>(NAME, loadMessageDialog, config)) === true;
  }

  /** What it asks about has been saved meanwhile. */
  withdraw(): void {
    this.dialogs.close(NAME);
  }
}
