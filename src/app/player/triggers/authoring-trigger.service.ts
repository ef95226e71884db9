import { Service } from '@angular/core';
import type { LayerRecord, TriggerProxy, TriggerRecord } from '@app/player/page-data';

/** A stub until the triggers stand. */
@Service({ autoProvided: false })
export class AuthoringTriggerService {
  /** Lets the layer send the actions of the triggers whose source it is. */
  sourceReducer(_layer: LayerRecord, _triggers: TriggerRecord[]): void {}

  /** Lets the layer follow the triggers whose target it is. The functions end that. */
  targetReducer(
    _layer: LayerRecord,
    _triggers: TriggerRecord[],
    _proxy: TriggerProxy,
  ): (() => void)[] {
    return [];
  }

  initResponderDelegates(
    _layer: LayerRecord,
    _triggers: TriggerRecord[],
    _proxy: TriggerProxy,
  ): (() => void)[] {
    return [];
  }

  /** False when the layer was in this state already. */
  applyStateToLayer(_layerId: number, _state: string): boolean {
    return true;
  }

  resetState(): void {}
}
