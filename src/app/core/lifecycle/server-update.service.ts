import { Service } from '@angular/core';

/** Announces an update of the server while the app runs. */
@Service()
export class ServerUpdateService {
  handleServerUpdateNotifications(): void {}

  destroy(): void {}
}
