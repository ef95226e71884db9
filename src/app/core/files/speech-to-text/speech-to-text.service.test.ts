/*
 * Runs dictations through the real service, stream, microphone code and encoder, with only the
 * browser's socket and audio classes and the phone's plugins replaced. A test starts with
 * "dictate", lets the user speak and the fake socket answer, and then compares what was sent with
 * what the subscriber heard. The clock is fake too, so the waits for silence and for the last
 * result take no real time. The last test checks the encoder by itself.
 */
import { TestBed } from '@angular/core/testing';
import { useConfiguration } from '@testing/configuration';
import { usePhoneBridge } from '@testing/phone-bridge';
import { signIn } from '@testing/signed-in-user';
import { DeviceDiscoveryService } from '../../device/device-discovery.service';
import { encodeAudio } from './encode-audio';
import { SpeechToTextService } from './speech-to-text.service';

/** The speech service's end of the connection. */
class FakeSocket {
  /**
   * RxJS constructs the socket itself, so this is how a test gets hold of it.
   */
  static latest: FakeSocket;
  readyState = 0;
  sent: unknown[] = [];
  onopen!: (event: unknown) => void;
  onmessage!: (event: { data: string }) => void;
  onclose!: (event: { wasClean: boolean }) => void;

  constructor(readonly url: string) {
    FakeSocket.latest = this;
  }

  /**
   * The state has to change first: RxJS sends what has been waiting as soon as "onopen" is called,
   * and only while the state is 1.
   */
  accept() {
    this.readyState = 1;
    this.onopen({});
  }

  send(message: unknown) {
    // Of a sound block only the size is kept, which is enough to tell it from the closing text.
    this.sent.push(message instanceof ArrayBuffer ? message.byteLength : message);
  }

  answer(text: string, lastresult: boolean) {
    // RxJS parses the data of each message as JSON unless told otherwise, and the stream doesn't
    // tell it otherwise.
    this.onmessage({ data: JSON.stringify({ text, lastresult }) });
  }

  close() {
    this.readyState = 3;
  }
}

/** Lets a test speak. */
let speak: () => void;
const track = { stop: vi.fn() };

class FakeAudioNode {
  /**
   * Assigning "onmessage" is the last step but one in the microphone code. The setter catches that
   * listener, and from then on "speak" hands it a block of four samples.
   */
  port = {
    set onmessage(listener: (event: { data: Float32Array }) => void) {
      speak = () => listener({ data: new Float32Array(4) });
    },
  };
  /**
   * Returning the node lets the calls of "connect" be chained, as the microphone code does.
   */
  connect = () => this;
}

class FakeAudioContext {
  sampleRate = 48_000;
  audioWorklet = { addModule: async () => undefined };
  createMediaStreamSource = () => new FakeAudioNode();
  close = async () => undefined;
}

describe('SpeechToTextService', () => {
  let service: SpeechToTextService;
  let heard: string[];

  const getUserMedia = vi.fn(async () => ({ getTracks: () => [track] }));

  beforeEach(() => {
    vi.useFakeTimers({ now: new Date(2026, 4, 3) });
    vi.stubGlobal('WebSocket', FakeSocket);
    vi.stubGlobal('AudioContext', FakeAudioContext);
    vi.stubGlobal('AudioWorkletNode', FakeAudioNode);
    Object.assign(navigator, { mediaDevices: { getUserMedia } });
    // The "&" here and in the username would split the query if it were put in as it is. The
    // secret itself goes only into the hash.
    useConfiguration({ app: { speechtotexthost: 'speech.test', speechtotextsecret: 's&cret' } });
    signIn({ username: 'ada&co' });
    TestBed.configureTestingModule({ providers: [SpeechToTextService] });
    service = TestBed.inject(SpeechToTextService);
    heard = [];
  });

  /** Starts a dictation, and resolves when the microphone listens. */
  async function dictate() {
    const subscription = service.startSpeechToText('sv', 'SE').subscribe({
      next: ({ text }) => heard.push(text),
      error: () => heard.push('failed'),
      complete: () => heard.push('complete'),
    });
    // Moves no time, but lets the pending promises settle: the permission, then the worklet's
    // module. Before that, "speak" doesn't yet belong to this dictation.
    await vi.advanceTimersByTimeAsync(0);
    return { socket: FakeSocket.latest, subscription };
  }

  it('sends speech in the order in which it was spoken, and ends with the last result', async () => {
    const { socket } = await dictate();
    expect(socket.url).toMatch(
      /^wss:\/\/speech\.test\/stt\?config=demo&username=ada%26co&locale=sv-SE&token=[\da-f]{32}$/,
    );
    // The connection isn't open yet, so this block has to wait in the queue and still go out
    // before the next.
    speak();
    socket.accept();
    speak();
    socket.answer('hello', false);
    service.stopSpeechToText();
    // An impatient second tap changes nothing.
    service.stopSpeechToText();
    expect(track.stop).toHaveBeenCalledOnce();
    // Four samples make 44 + 4 * 2 = 52 bytes. "endofdata" is there once, because the second stop
    // finds the microphone already off and returns.
    expect(socket.sent).toEqual([52, 52, 'endofdata']);
    expect(heard).toEqual(['hello']);
    socket.answer('hello you', true);
    expect(heard).toEqual(['hello', 'hello you', 'complete']);
    // Completing tears down the subscription to the socket, and RxJS closes a socket without
    // subscribers.
    expect(socket.readyState).toBe(3);
  });

  // With no result so far, there is none to be finished, so the stream doesn't spend 15 seconds
  // waiting for a last one.
  it('ends at once when nothing was understood before the stop', async () => {
    const { socket } = await dictate();
    socket.accept();
    service.stopSpeechToText();
    expect(socket.sent).toEqual(['endofdata']);
    expect(heard).toEqual(['complete']);
  });

  it('turns the microphone off when the user falls silent, and waits for no result for ever', async () => {
    const { socket } = await dictate();
    socket.accept();
    socket.answer('one', false);
    // Each result starts the five seconds of silence anew. After 4 + 4 seconds only four have
    // passed since "one two", and one more turns the microphone off.
    await vi.advanceTimersByTimeAsync(4000);
    socket.answer('one two', false);
    await vi.advanceTimersByTimeAsync(4000);
    expect(track.stop).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(track.stop).toHaveBeenCalledOnce();
    expect(heard).toEqual(['one', 'one two']);
    // The service never sends its last result here. The stream then completes with what it has,
    // and doesn't fail.
    await vi.advanceTimersByTimeAsync(15_000);
    expect(heard.at(-1)).toBe('complete');
  });

  // Even a clean close is a failure while the microphone is on, since the user is still speaking
  // to nobody.
  it.each([
    ['the connection breaks', () => FakeSocket.latest.onclose({ wasClean: false })],
    ['the speech service hangs up early', () => FakeSocket.latest.onclose({ wasClean: true })],
  ])('fails and turns the microphone off when %s', async (_case, happen) => {
    const { socket } = await dictate();
    socket.accept();
    happen();
    expect(heard).toEqual(['failed']);
    expect(track.stop).toHaveBeenCalledOnce();
  });

  it('never listens when the user refuses, or has left by the time they agree', async () => {
    getUserMedia.mockRejectedValueOnce(new Error('refused'));
    await dictate();
    expect(heard).toEqual(['failed']);

    let agree = () => {};
    // Holds the answer back until "agree" is called, so that the dictation can be given up while
    // the browser is still asking.
    getUserMedia.mockReturnValueOnce(
      new Promise((resolve) => (agree = () => resolve({ getTracks: () => [track] }))),
    );
    const { subscription } = await dictate();
    subscription.unsubscribe();
    agree();
    await vi.advanceTimersByTimeAsync(0);
    // The stream arrives after the abort, so the microphone code has to release it at once, before
    // any listener is set up.
    expect(track.stop).toHaveBeenCalledOnce();
  });

  it("uses the phone's own recognition in the iOS app", async () => {
    let end = () => {};
    const speechRecognition = {
      hasPermission: async () => false,
      requestPermission: vi.fn(async () => undefined),
      stop: vi.fn(async () => undefined),
      start: vi.fn((_language: string, onResult: (candidates: string[]) => void) => {
        // The service takes the last candidate, so "hallo" must not turn up.
        onResult(['hallo', 'hello']);
        return new Promise<void>((resolve) => (end = resolve));
      }),
    };
    // The service already exists by now. This works because it looks for the recogniser at each
    // call and keeps none.
    usePhoneBridge({ speechRecognition });
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsIOS').mockReturnValue(true);
    expect(await service.checkAndGetPermissionsIfNeeded()).toBe(true);
    expect(speechRecognition.requestPermission).toHaveBeenCalledOnce();

    await dictate();
    expect(speechRecognition.start).toHaveBeenCalledWith('sv-SE', expect.anything());
    expect(heard).toEqual(['hello']);
    // Settles the promise of "start", as when the phone ends the recognition by itself.
    end();
    await vi.advanceTimersByTimeAsync(0);
    expect(heard).toEqual(['hello', 'complete']);

    await dictate();
    service.stopSpeechToText();
    expect(heard.at(-1)).toBe('complete');
    // One stop for each dictation: the teardown calls it even when the recognition had already
    // ended.
    expect(speechRecognition.stop).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['grants', true],
    ['refuses', false],
  ])('needs the microphone on Android: the user %s it', async (_answer, isGranted) => {
    // The first answer is always no, so that the service has to ask. What counts is the second
    // answer, after the request.
    const has = vi.fn(async () => isGranted).mockResolvedValueOnce(false);
    usePhoneBridge({ androidPermissions: { has, request: async () => undefined } });
    expect(await service.checkAndGetPermissionsIfNeeded()).toBe(isGranted);
  });
});

it('writes samples as a WAVE file', () => {
  const file = new DataView(encodeAudio(new Float32Array([1, -1, 1.5, -0.5, 0.25]), 44_100));
  const numbers = (offset: number, count: number, size: 2 | 4) =>
    Array.from({ length: count }, (_, index) =>
      size === 2
        ? file.getInt16(offset + index * size, true)
        : file.getUint32(offset + index * size, true),
    );
  expect(new TextDecoder().decode(file.buffer.slice(0, 16))).toMatch(/^RIFF.{4}WAVEfmt $/s);
  expect(numbers(4, 1, 4)).toEqual([46]);
  expect(numbers(20, 2, 2)).toEqual([1, 1]);
  // The second number is the bytes per second: 44,100 samples of two bytes each.
  expect(numbers(24, 2, 4)).toEqual([44_100, 88_200]);
  expect(numbers(32, 2, 2)).toEqual([2, 16]);
  expect(numbers(40, 1, 4)).toEqual([10]);
  // 1.5 is cut to 1. 0.25 * 32767 is 8191.75, and storing it as an integer drops the fraction.
  expect(numbers(44, 5, 2)).toEqual([32767, -32768, 32767, -16384, 8191]);
});
