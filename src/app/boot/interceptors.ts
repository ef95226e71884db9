import { HttpErrorResponse, type HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { appConfig } from '@app/core/server/app-config';
import { tap } from 'rxjs';

/** Requests whose senders tell the user themselves when the server is silent. */
const HANDLED_BY_SENDER = ['core/user/login', 'core/user/locked'];

/** Lets the rest of the app know when a request got no answer at all. */
export const serverUnreachableInterceptor: HttpInterceptorFn = (request, next) => {
  const events = inject(EventsService);
  return next(request).pipe(
    tap({
      error: (error: unknown) => {
        if (!(error instanceof HttpErrorResponse) || error.status !== 0) return;
        const isTokenLoginOfDevelopment =
          appConfig().context.buildtype === 'development' && request.url.includes('index.jsp');
        if (isTokenLoginOfDevelopment) return;
        if (HANDLED_BY_SENDER.some((path) => request.url.includes(path))) return;
        events.broadcast('ServerUnreachableErrorNotification', error);
      },
    }),
  );
};

/** Every request carries the signed-in user's cookies. */
export const credentialsInterceptor: HttpInterceptorFn = (request, next) =>
  next(request.clone({ withCredentials: true }));
