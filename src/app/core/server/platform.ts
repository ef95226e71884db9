import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { CoreWebServices } from './core-web-services';
import { type Fields, formOf } from './form';

/** Asks the platform's web services, by their paths. */
@Service()
export class Platform {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);

  url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }

  get<T>(path: string, params: Fields = {}): Observable<T> {
    return this.http.get<T>(this.url(path), { params: formOf(params) });
  }

  /** For answers that are no JSON, or may be anything. */
  getText(path: string): Observable<string> {
    return this.http.get(this.url(path), { responseType: 'text' });
  }

  /** The answer of the last visit first, when there is one, and then the fresh one. */
  cached<T>(path: string, params: Fields = {}): Observable<T> {
    return this.coreWebServices.cachedHttpGet<T>(this.url(path), formOf(params));
  }

  /** Posts a form. The answer comes as a text, since it may be anything. */
  post(path: string, form: Fields = {}): Observable<string> {
    return this.http.post(this.url(path), formOf(form), { responseType: 'text' });
  }

  postForJson<T>(path: string, form: Fields = {}): Observable<T> {
    return this.http.post<T>(this.url(path), formOf(form));
  }
}
