import { Service } from '@angular/core';
import { type ActionName, type GameAction, nameOfAction } from './game-action';

export type LoggedAction = GameAction & { timestamp: number; typeDescriptor: ActionName };

/** Remembers what the player has done, until the app closes. */
@Service()
export class GamificationStatsService {
  readonly stats: LoggedAction[] = [];

  registerEvent(action: GameAction): void {
    this.stats.push(
      Object.assign(action, { timestamp: Date.now(), typeDescriptor: nameOfAction(action) }),
    );
  }
}
