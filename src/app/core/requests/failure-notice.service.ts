import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { listenToEvents } from '../events/events.service';
import { refusalOf } from '../server/failure';
import { Ri18nService } from '../texts/ri18n.service';
import { splitTextKey } from '../texts/text-key';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { Overtaken } from './overtaken';

/** Phones have the buttons of pages and dialogs at the lower edge, with that to try again among them. */
const SMALL_DISPLAY = '(max-width: 767.98px)';

/** Tells the user at the edge of the page that something didn't work, and why, if the server says so. */
@Service()
export class FailureNotice {
  private readonly snackBar = inject(LazySnackBar);
  private readonly texts = inject(Ri18nService);
  private readonly router = inject(Router);
  private shown = 0;
  /** Where the user is. On the next page, a notice would seem to be about that one. */
  private page = this.router.url;

  constructor() {
    // It may have been that nobody was signed in.
    listenToEvents({ sessionIsBack: () => this.withdraw() });
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (!(event instanceof NavigationEnd)) return;
      // A page that couldn't be opened leads back.
      if (this.router.url !== this.page) this.withdraw();
      this.page = this.router.url;
    });
  }

  /** The text is for when the server doesn't say why. */
  async tell(error?: unknown, textKey = 'core::error'): Promise<void> {
    if (error instanceof Overtaken) return;
    this.shown++;
    try {
      // The app has its own wording: a server that fails couldn't deliver it.
      const reason = refusalOf(error) || this.texts.getplugin(...splitTextKey(textKey));
      await this.snackBar.open(reason, 'X', {
        panelClass: ['update', 'belowNavigation'],
        verticalPosition: matchMedia(SMALL_DISPLAY).matches ? 'top' : 'bottom',
      });
    } finally {
      this.shown--;
    }
  }

  /** Once the user goes on, what went wrong before would seem to be about that. */
  withdraw(): void {
    if (this.shown) this.snackBar.dismiss();
  }
}
