import { inject, Service } from '@angular/core';
import { type Observable, Subject } from 'rxjs';
import { EventsService } from './events.service';
import { Log } from './log';
import type { RuntimeChange, RuntimeKey, RuntimeValues } from './runtime-keys';

type FlagKey = 'scormApiInUse' | 'legacyScormApiInUse' | 'navigationFromLMS' | 'exitFromLMS';

/**
 * In-memory settings and flags that cross features, for the run of the app. Its SCORM flags carry
 * the handshake between running course content and everything that has to wait for its end.
 */
@Service()
export class RuntimeService {
  readonly scormApiInUseKey = 'scormApiInUse';
  readonly legacyScormApiInUseKey = 'legacyScormApiInUse';
  readonly isNavigationFromLMSStateKey = 'navigationFromLMS';
  readonly isExitFromLMSStateKey = 'exitFromLMS';

  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly values = new Map<RuntimeKey, unknown>();
  private readonly changes = new Subject<RuntimeChange>();
  private readonly waiting = new Set<() => void>();

  /** Every later change; nothing is replayed. @public */
  subscribe(): Observable<RuntimeChange> {
    return this.changes.asObservable();
  }

  getValueForKey<K extends RuntimeKey>(key: K): RuntimeValues[K] | undefined {
    return this.values.get(key) as RuntimeValues[K] | undefined;
  }

  setValueWithKey<K extends RuntimeKey>(key: K, value: RuntimeValues[K]): void {
    this.values.set(key, value);
    this.changes.next({ key, value });
  }

  deleteWithKey(key: RuntimeKey): void {
    this.values.delete(key);
    this.changes.next({ key });
  }

  deleteEntriesContainingString(text: string): void {
    for (const key of [...this.values.keys()]) {
      if (String(key).includes(text)) this.values.delete(key);
    }
  }

  /** @public */
  debug(): void {
    this.log.table(Object.fromEntries(this.values));
  }

  isApiInUse(): boolean {
    return this.flag(this.scormApiInUseKey);
  }

  /** For content that is gone without a word: whoever waits for its end goes on. */
  resetApiInUse(): void {
    this.setValueWithKey(this.scormApiInUseKey, false);
    this.proceed();
  }

  scormApiIntialized(): void {
    if (this.isApiInUse()) return;
    this.setValueWithKey(this.scormApiInUseKey, true);
    this.events.broadcast('SCORMDidInitializeNotification');
  }

  /** The running content has ended, perhaps asking to be followed by other content. */
  scormApiTerminatedOrFinished(navigationRequest?: string): void {
    const resultPageFollows =
      this.getValueForKey('ASSESSMENT_PLAYER_WILL_DISPLAY_RESULT_PAGE') === true;
    this.deleteWithKey('ASSESSMENT_PLAYER_WILL_DISPLAY_RESULT_PAGE');
    if (!this.isApiInUse()) return;
    this.setValueWithKey(this.scormApiInUseKey, false);
    // The result page isn't to be passed over. But whoever waits goes on without it.
    if (resultPageFollows && this.waiting.size === 0) return;
    if (navigationRequest && /choice|continue|previous/.test(navigationRequest)) {
      this.events.broadcast('SCORMDidTerminateWithAdlNavRequestNotification', navigationRequest);
    } else {
      this.events.broadcast('SCORMDidTerminateNotification');
    }
    this.proceed();
  }

  /**
   * Calls back once when the running content has ended, in whatever way, and the notification of it
   * has reached everybody. The returned function stops the wait.
   */
  onceContentEnds(proceed: () => void): () => void {
    const waiter = () => proceed();
    this.waiting.add(waiter);
    return () => void this.waiting.delete(waiter);
  }

  /**
   * Lets running content save and end, since the user leaves the course for another part of the app,
   * and then calls back. The returned function stops the wait.
   */
  leaveContent(proceed: () => void): () => void {
    const forget = () => this.deleteWithKey('userRequestedTopLevelNavigation');
    const stop = this.onceContentEnds(() => {
      forget();
      proceed();
    });
    this.setValueWithKey('userRequestedTopLevelNavigation', true);
    this.events.broadcast('coursePlayBackShouldFinishNotification');
    return () => {
      stop();
      forget();
    };
  }

  isLegacyApiInUse(): boolean {
    return this.flag(this.legacyScormApiInUseKey);
  }

  resetLegacyApiInUse(): void {
    this.setValueWithKey(this.legacyScormApiInUseKey, false);
  }

  legacyScormApiIntialized(): void {
    this.setValueWithKey(this.legacyScormApiInUseKey, true);
    this.events.broadcast('LegacySCORMDidInitializeNotification');
  }

  legacyScormApiTerminatedOrFinished(): void {
    this.resetLegacyApiInUse();
    this.events.broadcast('LegacySCORMDidTerminateNotification');
  }

  isNavigationFromLMS(): boolean {
    return this.flag(this.isNavigationFromLMSStateKey);
  }

  setNavigationFromLMS(): void {
    this.setValueWithKey(this.isNavigationFromLMSStateKey, true);
  }

  resetNavigationFromLMS(): void {
    this.setValueWithKey(this.isNavigationFromLMSStateKey, false);
  }

  isExitFromLMS(): boolean {
    return this.flag(this.isExitFromLMSStateKey);
  }

  setExitFromLMS(): void {
    this.setValueWithKey(this.isExitFromLMSStateKey, true);
  }

  resetExitFromLMS(): void {
    this.setValueWithKey(this.isExitFromLMSStateKey, false);
  }

  contentWithPrerequisitesDidFinish(): void {
    this.setNavigationFromLMS();
    this.setValueWithKey(this.scormApiInUseKey, false);
    this.events.broadcast('ContentWithPrerequisitesDidFinishNotification');
    this.proceed();
  }

  private proceed(): void {
    const waiters = [...this.waiting];
    this.waiting.clear();
    for (const proceed of waiters) proceed();
  }

  private flag(key: FlagKey): boolean {
    return this.getValueForKey(key) ?? false;
  }
}
