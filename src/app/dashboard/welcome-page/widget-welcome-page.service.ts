/*
 * Fetches the welcome page through the platform's cached requests. If the answer holds no record,
 * an empty title and body stand in, so the widget shows an empty frame and no failure.
 */
import { inject, Service } from '@angular/core';
import { recordOf, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { WelcomePageContent } from './welcome-page-content';

@Service()
export class WidgetWelcomePageService {
  private readonly platform = inject(Platform);

  getWelcomePage(): Observable<WelcomePageContent> {
    return this.platform
      .cached<WelcomePageContent | null>('/welcomepage/widget')
      .pipe(map((page) => withTexts(recordOf(page) ?? { title: '', body: '' }, 'title', 'body')));
  }
}
