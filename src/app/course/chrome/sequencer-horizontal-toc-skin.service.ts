import { Service } from '@angular/core';

/** The look of the bar of chapters. A stub until the chrome stands. */
@Service()
export class SequencerHorizontalTOCSkinService {
  /** Fetches it for the current course and item. */
  async getHorizontalTOCSkinForItem(): Promise<void> {}
}
