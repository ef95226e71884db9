import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { WelcomePageContent } from './welcome-page-content';

@Service()
export class WidgetWelcomePageService {
  private readonly coreWebServices = inject(CoreWebServices);

  getWelcomePage(): Observable<WelcomePageContent> {
    return this.coreWebServices.cachedHttpGet(
      this.coreWebServices.urlWithWebservicePrefix('/welcomepage/widget'),
    );
  }
}
