import { Observable } from 'rxjs';
import { webSocket } from 'rxjs/webSocket';
import { encodeAudio } from './encode-audio';
import { listenToMicrophone } from './microphone';

export interface SpeechToTextResult {
  /** Everything recognised so far, not only what is new. */
  text: string;
  /** False while the text may still change. */
  lastresult: boolean;
}

/** Milliseconds without a new result, after which the user counts as silent. */
const SILENCE = 5_000;
/** How many milliseconds the last result may take. */
const LAST_RESULT = 15_000;

/**
 * Sends what the microphone hears to the speech service, and emits what the service understands.
 * When `stop` emits or the user falls silent, the microphone goes off and only the last result is
 * awaited.
 */
export function streamSpeech(
  address: string,
  stop: Observable<unknown>,
): Observable<SpeechToTextResult> {
  return new Observable((results) => {
    const socket = webSocket<SpeechToTextResult | ArrayBuffer | 'endofdata'>({
      url: address,
      binaryType: 'arraybuffer',
      serializer: (message) => message as ArrayBuffer | string,
    });
    const microphone = new AbortController();
    let hasResult = false;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const awaitResult = () => {
      clearTimeout(timer);
      timer = microphone.signal.aborted
        ? setTimeout(() => results.complete(), LAST_RESULT)
        : setTimeout(finish, SILENCE);
    };
    const finish = () => {
      // A user who stops just after the silence did still gets the last result.
      if (microphone.signal.aborted) return;
      microphone.abort();
      socket.next('endofdata');
      if (hasResult) awaitResult();
      else results.complete();
    };
    // The browser's own error holds the address, and with it the access token.
    const fail = () => results.error(new Error('The connection to the speech service has failed'));

    results.add(() => {
      clearTimeout(timer);
      microphone.abort();
    });
    results.add(stop.subscribe(finish));
    results.add(
      socket.subscribe({
        next: (result) => {
          hasResult = true;
          results.next(result as SpeechToTextResult);
          if ((result as SpeechToTextResult).lastresult) results.complete();
          else awaitResult();
        },
        error: fail,
        complete: () => (microphone.signal.aborted ? results.complete() : fail()),
      }),
    );
    listenToMicrophone(microphone.signal, (samples, sampleRate) =>
      socket.next(encodeAudio(samples, sampleRate)),
    ).catch((failure) => results.error(failure));
  });
}
