import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { Component, inject, input } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { SafePipe } from '@app/core/view/safe.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { catchError, map, type Observable, of, timeout } from 'rxjs';

/** How long the server may take to make a document. */
const PATIENCE = 30_000;
/** What servers answer that have the document, but can't be asked about it. */
const CANNOT_BE_ASKED = [405, 501];

/**
 * Shows a document of the server as the browser does, once the server has it: no browser tells whether a
 * frame shows a document or an error.
 */
@Component({
  selector: 'vl-document-frame',
  imports: [FailedListComponent, SafePipe, SpinnerComponent],
  template: `
    @if (isThere.value()) {
      <iframe [id]="frameId()" [title]="name()" [src]="address() | safe: 'resourceUrl'"></iframe>
    } @else if (isThere.error()) {
      <vl-failed-list [answer]="isThere" />
    } @else {
      <vl-spinner />
    }
  `,
  styles: `
    :host {
      display: grid;
      place-items: center;
      height: 100%;
    }

    iframe {
      display: block;
      box-sizing: border-box;
      width: 100%;
      height: 100%;
      border: 0;
    }
  `,
})
export class DocumentFrameComponent {
  readonly address = input.required<string>();
  readonly name = input.required<string>();
  readonly frameId = input('');

  private readonly http = inject(HttpClient);

  protected readonly isThere = reloadable((address) => this.ask(address), this.address);

  private ask(address: string): Observable<true> {
    return this.http.head(address, { responseType: 'text' }).pipe(
      timeout(PATIENCE),
      map(() => true as const),
      catchError((error: unknown) => {
        if (error instanceof HttpErrorResponse && CANNOT_BE_ASKED.includes(error.status)) {
          return of(true as const);
        }
        throw error;
      }),
    );
  }
}
