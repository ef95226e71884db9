/*
 * Turns speech into a text made of several recordings. Starting one subscribes to the speech
 * service, whose results go into the text under way. When the stream ends, by completing or by
 * failing, that text gets its punctuation and joins the kept recordings. Saving closes the dialog
 * with all of them as one string, cancelling closes it with false.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import {
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { SpeechToTextService } from '@app/core/files/speech-to-text/speech-to-text.service';
import { readCurrentUser } from '@app/core/server/current-user';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { keepTyped } from '@app/core/view/keep-typed';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { Subscription } from 'rxjs';

/** Lets the learner speak an answer, in as many recordings as they like. */
@Component({
  selector: 'vl-speech-to-text-dialog',
  imports: [
    EnterLeaveAnimationWithHeight,
    I18nKeyPipe,
    MatDialogActions,
    MatDialogContent,
    MatDialogTitle,
    SafePipe,
    SpinnerComponent,
  ],
  providers: [SpeechToTextService],
  templateUrl: './speech-to-text-dialog.component.html',
  styleUrl: './speech-to-text-dialog.component.scss',
})
export class SpeechToTextDialogComponent {
  private readonly dialog = inject<MatDialogRef<unknown, string | false>>(MatDialogRef);
  private readonly failures = inject(FailureNotice);
  private readonly questions = inject(ConfirmDialogService);
  private readonly speech = inject(SpeechToTextService);

  /** That of the recording under way. */
  protected readonly text = signal('');
  /**
   * Objects rather than strings, so that one of two recordings with the same words can be removed
   * without the other.
   */
  protected readonly recordings = signal<{ text: string }[]>([]);
  protected readonly isRecording = signal(false);
  /** The last words are still being understood. */
  protected readonly userRequestedStopRecording = signal(false);
  protected readonly hasPermission = signal(false);
  private recording?: Subscription;

  constructor() {
    keepTyped(() => this.text() !== '' || this.recordings().length > 0);
    // The constructor can't wait for the answer, so until it comes the permission counts as not
    // given.
    void this.speech
      .checkAndGetPermissionsIfNeeded()
      .then((isGranted) => this.hasPermission.set(isGranted));
    // Looks up the subscription only when the dialog goes away, so it ends the latest recording,
    // if there was one.
    inject(DestroyRef).onDestroy(() => this.recording?.unsubscribe());
  }

  protected userRequestedStartSpeechToText(): void {
    // The defaults hold both when there is no user and when the user has no language or country
    // set.
    const { language = 'en', country = '' } = readCurrentUser()?.userdata ?? {};
    this.failures.withdraw();
    this.isRecording.set(true);
    this.userRequestedStopRecording.set(false);
    this.text.set('');
    this.recording = this.speech.startSpeechToText(language, country).subscribe({
      // Set, not appended: a result holds everything understood so far in this recording.
      next: ({ text }) => this.text.set(text),
      // What has been understood so far stands.
      error: (error: unknown) => {
        // Comes first, so the words are kept and a new recording can start while the learner reads
        // the notice.
        this.keepRecording();
        void this.failures.tell(error);
      },
      complete: () => this.keepRecording(),
    });
  }

  /**
   * Only asks for the end. The recording stays under way until the stream completes, so that late
   * words still arrive and are kept with the rest.
   */
  protected userRequestedStopSpeechToText(): void {
    this.userRequestedStopRecording.set(true);
    this.speech.stopSpeechToText();
  }

  protected async userRequestedRemoveRecording(recording: { text: string }): Promise<void> {
    const isSure = await this.questions.confirm({
      title: 'core::speech_to_text_dialog_title',
      text: 'core::speech_to_text_remove_recording_dialog_description',
      okText: 'core::delete',
      okBtnClass: 'btn btn-danger',
    });
    if (isSure === true) this.recordings.update((all) => all.filter((one) => one !== recording));
  }

  protected userRequestedSaveResult(): void {
    // The recordings 'Hello world.' and 'Is it?' become 'Hello world. Is it?'. Without recordings
    // it's an empty string.
    this.dialog.close(
      this.recordings()
        .map(({ text }) => text)
        .join(' '),
    );
  }

  protected userRequestedCloseDialog(): void {
    this.dialog.close(false);
  }

  /**
   * Every recording ends here, whether its stream completes or fails. The text has to be read
   * before it's cleared, and both flags are reset even if nothing was said.
   */
  private keepRecording(): void {
    const text = withBasicPunctuation(this.text());
    if (text) this.recordings.update((all) => [...all, { text }]);
    this.text.set('');
    this.isRecording.set(false);
    this.userRequestedStopRecording.set(false);
  }
}

/** Speech comes without it. */
function withBasicPunctuation(text: string): string {
  // Without this a silent recording would become a lone full stop.
  if (!text) return '';
  // Destructuring takes a whole character even if it fills two code units, and the slice skips
  // just as many. 'hello world' becomes 'Hello world.', while 'is it?' becomes 'Is it?' and keeps
  // its question mark.
  const [first = ''] = text;
  return first.toUpperCase() + text.slice(first.length) + (/[.?!]$/.test(text) ? '' : '.');
}
