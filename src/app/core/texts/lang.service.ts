import { DOCUMENT, inject, Service } from '@angular/core';
import type { Observable, Subscription } from 'rxjs';
import { Log } from '../events/log';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';

/** Tells screen readers and hyphenation in which language the page is. */
@Service()
export class LangService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly document = inject(DOCUMENT);
  private readonly log = inject(Log);

  private remoteLanguage?: Subscription;

  /** The signed-in user's language, or else the server's. */
  populateLangAttribute(): void {
    const language = this.getLocalStorageLanguage();
    if (language) {
      this.populateTag(language);
      return;
    }
    this.remoteLanguage?.unsubscribe();
    this.remoteLanguage = this.getRemoteLanguage().subscribe({
      next: (remote) => this.populateTag(remote),
      error: (error: unknown) => this.log.error('error', error),
    });
  }

  getLocalStorageLanguage(): string | undefined {
    return readCurrentUser()?.userdata.language;
  }

  getRemoteLanguage(): Observable<string> {
    return this.coreWebServices.getLanguage();
  }

  populateTag(language: string): void {
    // Somebody may have picked one, or signed in, before the server has named its own.
    this.remoteLanguage?.unsubscribe();
    this.document.documentElement.lang = language;
  }
}
