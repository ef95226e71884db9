import { inject, Service, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { injectTurns } from '@app/core/requests/turns';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';
import { toLegacySkin, toSkin } from './course-answers';
import type { CourseSkin, LegacySkin } from './course-skins';
import { SequencerService } from './sequencer.service';

/** The looks that the server keeps for each course and its items. @public */
@Service()
export class SequencerSkinService {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly platform = inject(Platform);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);
  private readonly nextItem = injectTurns();

  /** By their paths, so that each counts for its own course and item only. */
  private readonly kept = new Map<string, CourseSkin>();

  private readonly currentNavigationSkin = signal<CourseSkin | null>(null);
  /** Only where it is enabled do the controls lead on and back. */
  readonly navigationSkin = this.currentNavigationSkin.asReadonly();

  /** Rejects with the request's error, like the others: a course doesn't start without its settings. */
  getLegacySkin(componentId: number): Promise<LegacySkin> {
    return this.get(`${componentId}/legacy`, toLegacySkin);
  }

  async getNavigationSkinForItem(): Promise<CourseSkin | null> {
    const current = this.nextItem();
    const skin = await current(this.getForItem('navigation'));
    this.currentNavigationSkin.set(skin);
    return skin;
  }

  getExitSkinForItem(): Promise<CourseSkin | null> {
    return this.getForItem('exit');
  }

  getContentSkinForItem(): Promise<CourseSkin | null> {
    return this.getForItem('content');
  }

  getHorizontalTOCSkinForItem(): Promise<CourseSkin | null> {
    return this.getForItem('menu/horizontal');
  }

  /** Before each start of a course. */
  purgeSequencerSkinState(): void {
    this.currentNavigationSkin.set(null);
    for (const path of this.kept.keys()) if (path.endsWith('/navigation')) this.kept.delete(path);
  }

  /** The players and their controls read the course's settings from the runtime registry. */
  applyLegacySkin(skin: LegacySkin): void {
    const turnsScreen = this.device.deviceIsApp() || this.device.deviceIsEmulated();
    this.runtime.setValueWithKey('screenOrientation', turnsScreen ? skin.orientation : 'any');
    this.runtime.setValueWithKey('menuRealEstateType', skin.menuRealEstateType);
    this.runtime.setValueWithKey('playbackControllerMenuType', skin.menuType);
    this.runtime.setValueWithKey('playpauseEnabled', skin.playpauseEnabled);
    this.runtime.setValueWithKey('progressbarEnabled', skin.progressbarEnabled);
    this.runtime.setValueWithKey('timestampEnabled', skin.timestampEnabled);
    this.runtime.setValueWithKey('pageIndicatorEnabled', skin.pageIndicatorEnabled);
  }

  private getForItem(kind: string): Promise<CourseSkin | null> {
    const { currentComponentId, currentSequenceItem } = this.sequencer;
    return this.get(`${currentComponentId}/${currentSequenceItem()?.id}/${kind}`, toSkin);
  }

  private async get<T extends CourseSkin | null>(
    path: string,
    toSkin: (answer: T | null) => T,
  ): Promise<T> {
    const kept = this.kept.get(path);
    if (kept) return kept as T;
    const answer = this.platform.get<T | null>(`/sequencer/component/skin/${path}`);
    const skin = toSkin(await firstValueFrom(answer));
    if (skin?.enabled) this.kept.set(path, skin);
    return skin;
  }
}
