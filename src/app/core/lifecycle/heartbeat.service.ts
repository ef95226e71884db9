import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { Platform } from '../server/platform';

/** Keeps the server session alive from the start of the app, whether or not somebody is signed in. */
@Service()
export class HeartbeatService {
  readonly heartRate = 300_000;
  readonly sessionIsAliveService = '/public/core/user/alive';

  private readonly platform = inject(Platform);
  private timer?: number;

  constructor() {
    this.start();
  }

  /** "true" while the session is valid, else "false". */
  beat(): Promise<string> {
    return firstValueFrom(this.platform.getText(this.sessionIsAliveService));
  }

  start(): void {
    this.stop();
    // Whoever wants to know about a silent server hears it from the HTTP layer.
    const beat = () => void this.beat().catch(() => undefined);
    beat();
    this.timer = window.setInterval(beat, this.heartRate);
  }

  stop(): void {
    window.clearInterval(this.timer);
    this.timer = undefined;
  }
}
