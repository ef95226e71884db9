import { formatDate } from '@angular/common';
import { inject, Service } from '@angular/core';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Observable, Subject, throwError } from 'rxjs';
import { PhoneBridge } from '../../bridge/phone-bridge';
import type { SpeechRecognitionPlugin } from '../../bridge/phone-plugins';
import { DeviceDiscoveryService } from '../../device/device-discovery.service';
import { Log } from '../../events/log';
import { appConfig } from '../../server/app-config';
import { readCurrentUser } from '../../server/current-user';
import { type SpeechToTextResult, streamSpeech } from './speech-stream';

/**
 * Turns speech into text: in the iOS app by the phone's own recognition, elsewhere by the platform's
 * speech service. A dictation dialog provides an instance of its own.
 */
@Service({ autoProvided: false })
export class SpeechToTextService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly log = inject(Log);
  private readonly stops = new Subject<void>();

  /** Whether dictation may start. A browser asks the user itself when it does. */
  async checkAndGetPermissionsIfNeeded(): Promise<boolean> {
    const { recogniser } = this;
    const { androidPermissions } = this.bridge.plugins;
    try {
      if (recogniser) {
        if (!(await recogniser.hasPermission())) await recogniser.requestPermission();
        return true;
      }
      if (!androidPermissions || (await androidPermissions.has('RECORD_AUDIO'))) return true;
      await androidPermissions.request('RECORD_AUDIO');
      return await androidPermissions.has('RECORD_AUDIO');
    } catch (failure) {
      this.log.error('checkAndGetPermissionsIfNeeded()', failure);
      return false;
    }
  }

  /**
   * Listens from the subscription on. Completes when the dictation has ended, by
   * `stopSpeechToText()` or because the user has fallen silent.
   */
  startSpeechToText(language: string, country: string): Observable<SpeechToTextResult> {
    const locale = `${language}-${country}`;
    if (this.recogniser) return recogniseOnPhone(this.recogniser, locale, this.stops);
    const { speechtotexthost } = appConfig().app;
    return speechtotexthost
      ? streamSpeech(addressOf(speechtotexthost, locale), this.stops)
      : throwError(() => new Error('The configuration names no speech service'));
  }

  stopSpeechToText(): void {
    this.stops.next();
  }

  private get recogniser(): SpeechRecognitionPlugin | undefined {
    return this.device.deviceIsIOS() ? this.bridge.plugins.speechRecognition : undefined;
  }
}

function recogniseOnPhone(
  recogniser: SpeechRecognitionPlugin,
  locale: string,
  stop: Observable<unknown>,
): Observable<SpeechToTextResult> {
  return new Observable((results) => {
    const complete = () => results.complete();
    results.add(stop.subscribe(complete));
    results.add(() => void recogniser.stop().catch(() => undefined));
    // Also when the phone gives up: what it has understood so far stands.
    recogniser
      .start(locale, (candidates) =>
        results.next({ text: candidates.at(-1) ?? '', lastresult: false }),
      )
      .then(complete, complete);
  });
}

function addressOf(host: string, locale: string): string {
  const { config } = appConfig().context;
  const fields = {
    config,
    username: readCurrentUser()?.username ?? '',
    locale,
    token: accessToken(config),
  };
  const query = Object.entries(fields).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `wss://${host}/stt?${query.join('&')}`;
}

/** The speech service works out the same, from a secret that it shares with the installation. */
function accessToken(config: string): string {
  const today = formatDate(new Date(), 'yyyy-MM-dd', 'en');
  const { speechtotextsecret = '' } = appConfig().app;
  return bytesToHex(md5(utf8ToBytes(config + speechtotextsecret + today)));
}
