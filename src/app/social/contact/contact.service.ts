import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { valueOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';

/** Gets what the administrators have written about how to reach them. */
@Service()
export class ContactService {
  private readonly http = inject(HttpClient);
  private readonly web = inject(CoreWebServices);

  /** HTML, empty while they have written nothing. */
  getContent(): Observable<string> {
    return this.http
      .get<{ value?: string | null } | null>(this.web.urlWithWebservicePrefix('/contactpage/page'))
      .pipe(map((answer) => valueOf(answer) ?? ''));
  }
}
