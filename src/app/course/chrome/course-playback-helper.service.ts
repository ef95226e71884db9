import { Service } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';

/** What all players of courses have in common. A stub until the chrome stands. */
@Service()
export class CoursePlaybackHelperService {
  /** Between the ids in a text of several. */
  readonly separator = ',';

  /** In pixels, below the content. */
  getPlaybackControllerHeight(): number {
    return 0;
  }

  /**
   * The room for content that plays in a popup on the page; nothing where it takes the page itself. Use
   * it in a `computed`, which then follows the window.
   */
  getInlinePopupBounds(_regardsFrontEndV2 = true): Bounds | undefined {
    return undefined;
  }

  arrayFromStringOfLayerIds(ids: string | undefined): number[] {
    return ids ? ids.split(this.separator).map((id) => Number.parseInt(id, 10)) : [];
  }

  arrayOfLayerIdsIncludesLayerWithId(ids: string | undefined, id: number | string): boolean {
    return this.arrayFromStringOfLayerIds(ids).includes(Number(id));
  }

  async isRightToLeftDisplay(): Promise<boolean> {
    return false;
  }

  /** For content that is closed with the window. */
  sendExitBeacon(): void {}
}
