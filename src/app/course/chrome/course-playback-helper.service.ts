import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Bounds, DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { SequencerService } from '@app/course/sequencer';
import { Store } from '@ngrx/store';
import { filter, fromEvent, merge } from 'rxjs';

/** Of the controls below the content, in pixels. */
const CONTROLLER_HEIGHT = 70;

/** What all players of courses have in common. */
@Service()
export class CoursePlaybackHelperService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);
  private readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);

  /** Which languages are written from right to left. Each text of a page asks. */
  private readonly directions = new Map<string, Promise<boolean>>();

  /** Between the ids in a text of several. */
  readonly separator = ',';

  /** A new value for each size of the window. What fills the screen, such as a video, changes nothing. */
  private readonly resized = toSignal(
    merge(fromEvent(window, 'resize'), fromEvent(document, 'fullscreenchange')).pipe(
      filter(() => !this.device.deviceIsFullScreen()),
    ),
  );

  /** In pixels, below the content. */
  getPlaybackControllerHeight(): number {
    if (this.device.deviceIsPhone()) return 0;
    return this.hasFixedMenu() || this.hasExitButtonOnly() ? CONTROLLER_HEIGHT : 0;
  }

  /** A tablet without controls still gets a way out of the course. */
  hasExitButtonOnly(): boolean {
    return (
      this.device.deviceIsTablet() &&
      this.runtime.getValueForKey('playbackControllerMenuType') === 'NONE' &&
      this.hasExitButton()
    );
  }

  /**
   * The room for content that plays in a popup on the page; nothing where it takes the page itself. Use
   * it in a `computed`, which then follows the window.
   */
  getInlinePopupBounds(regardsFrontEndV2 = true): Bounds | undefined {
    this.resized();
    if (this.device.deviceIsPhone() || this.device.deviceIsTablet()) return undefined;
    const { playbackSize, sequenceRunAsType } = this.sequencer;
    const hasFreeShape = sequenceRunAsType === 'EMBEDDED_POPUP_NO_ASPECT_CONSTRAINTS';
    const isInFrontEndV2 = regardsFrontEndV2 && this.hasFrontEndV2() === true;
    if (!isInFrontEndV2 && !hasFreeShape && sequenceRunAsType !== 'EMBEDDED_POPUP') {
      return undefined;
    }
    if (!hasFreeShape && playbackSize.width === 0 && playbackSize.height === 0) return undefined;

    const hasFixedMenu = this.hasFixedMenu();
    if (!isInFrontEndV2) {
      return hasFreeShape
        ? this.device.calculateBoundsForInlinePopupPlaybackWithNoAspectConstraints(hasFixedMenu)
        : this.device.calculateBoundsForInlinePopupPlaybackWithPlaybackSize(playbackSize);
    }
    const controls = [hasFixedMenu, this.hasExitButton()] as const;
    return this.sequencer.getSequenceHasNoRunAsSize()
      ? this.device.calculateBoundsForInlinePopupPlaybackWithNoAspectConstraintsWithFrontendV2(
          ...controls,
        )
      : this.device.calculateBoundsForInlinePopupPlaybackWithPlaybackSizeWithFrontendV2(
          playbackSize,
          ...controls,
        );
  }

  arrayFromStringOfLayerIds(ids: string | undefined): number[] {
    return ids ? ids.split(this.separator).map((id) => Number.parseInt(id, 10)) : [];
  }

  arrayOfLayerIdsIncludesLayerWithId(ids: string | undefined, id: number | string): boolean {
    return this.arrayFromStringOfLayerIds(ids).includes(Number(id));
  }

  /** Whether the language of the current item is written from right to left. */
  async isRightToLeftDisplay(): Promise<boolean> {
    const language = this.sequencer.currentSequenceItem()?.language;
    if (!language) return false;
    const known = this.directions.get(language);
    if (known) return known;
    const direction = this.sequencer.getLanguageIsRightToLeft(language);
    this.directions.set(language, direction);
    direction.catch(() => this.directions.delete(language));
    return direction;
  }

  /** For content that is closed with the window. */
  sendExitBeacon(): void {
    const path = '/sequencer/tracking/api_1484_11/exitBeacon';
    // Sets the content type, too.
    const body = new URLSearchParams({
      componentaccessid: String(this.sequencer.currentComponentAccessId),
    });
    navigator.sendBeacon?.(this.coreWebServices.urlWithWebservicePrefix(path), body);
  }

  private hasFixedMenu(): boolean {
    return this.runtime.getValueForKey('playbackControllerMenuType') === 'FIXED';
  }

  private hasExitButton(): boolean {
    return this.sequencer.sequence()?.exitBtnForEmbeddedPopup ?? false;
  }
}
