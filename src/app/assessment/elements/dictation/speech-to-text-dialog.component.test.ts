/*
 * Drives the dictation dialog by its buttons while a Subject plays the part of the speech
 * recognition. Starting a recording creates the Subject, the test sends words through it, and
 * stopping completes it, which makes the dialog keep the recording. What the dialog closes with is
 * the result that counts.
 */
import { TestBed } from '@angular/core/testing';
import { MatDialogRef } from '@angular/material/dialog';
import { SpeechToTextService } from '@app/core/files/speech-to-text/speech-to-text.service';
import type { SpeechToTextResult } from '@app/core/files/speech-to-text/speech-stream';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { button } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { EMPTY, Subject } from 'rxjs';
import { SpeechToTextDialogComponent } from './speech-to-text-dialog.component';

describe('The dictation', () => {
  let speech: Subject<SpeechToTextResult>;
  const close = vi.fn();
  const tell = vi.fn(async () => undefined);

  beforeEach(() => {
    close.mockClear();
    TestBed.configureTestingModule({
      providers: [
        fakeServer({}).provider,
        textsByKey,
        {
          provide: MatDialogRef,
          useValue: { close, disableClose: true, beforeClosed: () => EMPTY },
        },
        { provide: FailureNotice, useValue: { tell, withdraw: () => undefined } },
        { provide: ConfirmDialogService, useValue: { confirm: async () => true } },
      ],
    });
    // The dialog provides its own service, which would win over one given to the TestBed. Spying
    // on the prototype reaches that instance too.
    const service = SpeechToTextService.prototype;
    vi.spyOn(service, 'checkAndGetPermissionsIfNeeded').mockResolvedValue(true);
    // A new Subject for each recording, as a completed one passes on nothing more.
    vi.spyOn(service, 'startSpeechToText').mockImplementation(() => (speech = new Subject()));
    vi.spyOn(service, 'stopSpeechToText').mockImplementation(() => speech.complete());
    // Comes after the spies, because the constructor already asks for the permission.
    TestBed.createComponent(SpeechToTextDialogComponent).autoDetectChanges();
  });

  const press = async (name: string) => {
    const found = await button(name);
    // A click on a disabled button does nothing, so the test would go on without it.
    await vi.waitFor(() => expect(found.disabled).toBe(false));
    found.click();
  };

  async function say(...words: string[]): Promise<void> {
    await press('speech_to_text_start_recording');
    // Each result replaces the one before: 'hello' and then 'hello world' make one recording,
    // 'Hello world.'
    for (const text of words) speech.next({ text, lastresult: false });
    await press('speech_to_text_stop_recording');
    await button('speech_to_text_start_recording');
  }

  it('makes a text of all recordings, each a sentence', async () => {
    // A recording without words is dropped and leaves neither a full stop nor a blank in the
    // result.
    await say();
    await say('hello', 'hello world');
    await say('is it?');
    await press('speech_to_text_save_text');
    expect(close).toHaveBeenCalledWith('Hello world. Is it?');
  });

  it('keeps what was understood when it fails, and lets go of what the learner removes', async () => {
    await press('speech_to_text_start_recording');
    speech.next({ text: 'so far', lastresult: false });
    // What was understood is kept as 'So far.', so there is a recording to remove afterwards.
    speech.error(new Error('lost'));
    expect(tell).toHaveBeenCalledOnce();
    await press('speech_to_text_remove_recording_tooltip');
    // The removal waits for a confirmation, which comes with a promise, so the button doesn't
    // change at once.
    await vi.waitFor(async () => {
      expect((await button('speech_to_text_save_text')).disabled).toBe(true);
    });
    await press('speech_to_text_close');
    expect(close).toHaveBeenCalledWith(false);
  });
});
