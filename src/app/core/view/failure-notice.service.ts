import { inject, Service } from '@angular/core';
import { refusalOf } from '../server/refusal';
import { Ri18nService } from '../texts/ri18n.service';
import { LazySnackBar } from './lazy-snack-bar';

/** Tells the user at the edge of the page that something didn't work, and why, if the server says so. */
@Service()
export class FailureNotice {
  private readonly snackBar = inject(LazySnackBar);
  private readonly texts = inject(Ri18nService);
  private shown = 0;

  async tell(error?: unknown): Promise<void> {
    const reason =
      refusalOf(error) ||
      (await this.texts.getLocalizedValueWithKey('core::error').catch(() => '')) ||
      'Something went wrong. Please try again.';
    this.shown++;
    await this.snackBar.open(reason, 'X', { panelClass: 'update' });
    this.shown--;
  }

  /** Once the user goes on, what went wrong before would seem to be about that. */
  withdraw(): void {
    if (this.shown) this.snackBar.dismiss();
  }
}
