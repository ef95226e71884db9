/*
 * Runs the service against a page that holds nothing but the chat's container, and counts what is
 * left of it.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { CoreWebServices } from '../server/core-web-services';
import { TopDeskService } from './top-desk.service';

describe('TopDeskService', () => {
  // The first four rows show that one missing condition is enough to remove the chat. In the last
  // the question about the group fails, and the chat stays, because the error skips the removal.
  it.each([
    { isHandheld: false, token: 'abc', isInGroup$: of(true), isKept: true },
    { isHandheld: false, token: 'abc', isInGroup$: of(false), isKept: false },
    { isHandheld: false, token: null, isInGroup$: of(true), isKept: false },
    { isHandheld: true, token: 'abc', isInGroup$: of(true), isKept: false },
    { isHandheld: false, token: 'abc', isInGroup$: throwError(() => new Error()), isKept: true },
  ])('decides about the chat: %o', async ({ isHandheld, token, isInGroup$, isKept }) => {
    const coreWebServices = {
      getWsProperty: async () => ({ value: token }),
      urlWithWebservicePrefix: (path: string) => path,
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: CoreWebServices, useValue: coreWebServices },
        { provide: HttpClient, useValue: { get: () => isInGroup$ } },
        { provide: Store, useValue: { select: () => of(isHandheld) } },
      ],
    });
    // The container is the body's only child, so a count of 1 means kept and 0 removed.
    document.body.innerHTML = '<div class="td-native-chat-container"></div>';
    await TestBed.inject(TopDeskService).handleTopDeskChatFunction();
    expect(document.body.childElementCount).toBe(isKept ? 1 : 0);
    document.body.innerHTML = '';
  });
});
