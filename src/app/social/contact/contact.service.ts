import { inject, Service } from '@angular/core';
import { valueOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';

/** Gets what the administrators have written about how to reach them. */
@Service()
export class ContactService {
  private readonly platform = inject(Platform);

  /** HTML, empty while they have written nothing. */
  getContent(): Observable<string> {
    return this.platform
      .get<{ value?: string | null } | null>('/contactpage/page')
      .pipe(map((answer) => valueOf(answer) ?? ''));
  }
}
