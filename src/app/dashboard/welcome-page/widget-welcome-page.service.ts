import { inject, Service } from '@angular/core';
import { recordOf, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import type { WelcomePageContent } from './welcome-page-content';

@Service()
export class WidgetWelcomePageService {
  private readonly coreWebServices = inject(CoreWebServices);

  getWelcomePage(): Observable<WelcomePageContent> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/welcomepage/widget');
    return this.coreWebServices
      .cachedHttpGet<WelcomePageContent | null>(url)
      .pipe(map((page) => withTexts(recordOf(page) ?? { title: '', body: '' }, 'title', 'body')));
  }
}
