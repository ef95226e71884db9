import { computed, DestroyRef, inject, Service } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { FramePlace, STAGE } from '@app/course/frame';
import { CourseScreenService } from '@app/course/sequencer';

/** The room in which the quiz game's screens stand, for all that place themselves in it. */
@Service({ autoProvided: false })
export class GameStage {
  /** Before the stage finds its place: that depends on how the screen is held. */
  private readonly letTurn = inject(CourseScreenService).holdSideways();
  readonly place = new FramePlace();

  /** In the stage's own pixels. It follows the window and each turn of the device. */
  readonly size = computed<Bounds>(() => (this.place.isHandheld ? this.place.room() : STAGE));

  /** Desktops show a stage of one size larger or smaller, so that all of it fits. */
  readonly scale = computed(() => {
    if (this.place.isHandheld) return 1;
    const { width, height } = this.place.isPopup() ? this.place.room() : this.place.size();
    return Math.min(width / STAGE.width, height / STAGE.height);
  });

  /** As it's drawn. */
  readonly drawnSize = computed<Bounds>(() => {
    const { width, height } = this.size();
    return { width: width * this.scale(), height: height * this.scale() };
  });

  constructor() {
    inject(DestroyRef).onDestroy(this.letTurn);
  }
}
