/*
 * Takes one letter through the whole dialog: a late proposal, a failed request, a refused address
 * and at last an accepted one. The fake server answers by path and records the requests, which
 * sent() reads back as form fields. The real dialog is opened through MatDialog, so its closing
 * can be observed as well.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { button, enter, field } from '@testing/page';
import { fakeServer, formIn } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { firstValueFrom, Subject } from 'rxjs';
import {
  PercipioShareDialogComponent,
  type PercipioShareDialogData,
} from './percipio-share-dialog.component';

describe('the recommendation of a course', () => {
  function open(answers: Record<string, unknown>) {
    const server = fakeServer(answers);
    TestBed.configureTestingModule({ providers: [server.provider, textsByKey, provideStore()] });
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const data: PercipioShareDialogData = { courseTitle: 'Lead & listen', id: 4 };
    const dialog = TestBed.inject(MatDialog).open(PercipioShareDialogComponent, { data });
    // A function, so that it gives the requests made up to the moment of the call.
    const sent = () => server.requests.map(formIn);
    return { dialog, sent, tell };
  }

  it('is sent with what was typed before the proposal came, once the server takes the address', async () => {
    // Holds the proposal back until next() is called, which leaves time to type a subject first.
    const proposal = new Subject<object>();
    // One answer for each press of the send button, in this order: an error, a refusal, an
    // acceptance.
    const answers: unknown[] = [
      new HttpErrorResponse({ status: 503 }),
      { value: 'false' },
      { value: 'true' },
    ];
    const { dialog, sent, tell } = open({
      '/percipio/recommendationmessage': () => firstValueFrom(proposal),
      '/percipio/sendrecommendationmessage': () => answers.shift(),
    });
    enter(await field('subject'), 'For you');
    proposal.next({ subject: 'A course', body: '<p>Try it</p>' });
    // The editor shows up once the proposal has arrived.
    await vi.waitFor(() => expect(document.querySelector('vl-rich-text-editor')).not.toBeNull());
    const address = await field('email');
    enter(address, 'bo@');

    (await button('send')).click();
    // After the error the dialog is still open, and the same letter can be sent again.
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    (await button('send')).click();
    const refusal = document.querySelector('[role=alert]')!;
    await vi.waitFor(() => expect(refusal.textContent).toContain('emailNotValid'));
    enter(address, 'bo@velmora.test');
    // Editing the address is enough to clear the refusal; nothing has been sent again yet.
    await vi.waitFor(() => expect(refusal.textContent.trim()).toBe(''));

    const closed = vi.fn();
    dialog.afterClosed().subscribe(closed);
    (await button('send')).click();
    await vi.waitFor(() => expect(closed).toHaveBeenCalled());
    // The id 4 arrives as text, and the missing uuid isn't among the fields.
    expect(sent()[0]).toEqual({ title: 'Lead & listen', classid: '4' });
    // The typed subject outlived the proposed "A course", while the body is the proposed one.
    expect(sent().at(-1)).toEqual({
      email: 'bo@velmora.test',
      subject: 'For you',
      body: '<p>Try it</p>',
    });
  });
});
