import { DestroyRef, Directive, inject, type OnInit } from '@angular/core';
import { AssessmentAnswersService, type ElementAnswer } from '@app/assessment/run';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { ElementPart } from './element-part';

/** A part in which the learner answers. It posts the answer when the player asks for it. */
@Directive()
export abstract class AnsweringPart extends ElementPart implements ElementAnswer, OnInit {
  private readonly destroyRef = inject(DestroyRef);
  /** Skins have names of their own for the answers there. */
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();

  constructor() {
    super();
    inject(AssessmentAnswersService).register(this);
  }

  /** A page outside of this app asks by its own means. */
  ngOnInit(): void {
    const { onEvents, broadcastEvents } = this.context();
    const stop = onEvents?.('questionsShouldPostAnswersNotification', async () => {
      if (!this.isLoaded()) return;
      broadcastEvents?.('answerHasBeenPostedForElementNotification', await this.post());
    });
    if (stop) this.destroyRef.onDestroy(() => void stop());
  }

  isKnown(): boolean {
    const { isResult, onEvents } = this.context();
    return this.isLoaded() && !isResult && !onEvents;
  }

  abstract hasChanged(): boolean;

  abstract post(): Promise<unknown>;

  /** Until then there is nothing that the learner could have changed. */
  protected abstract isLoaded(): boolean;
}
