import { bootstrapApplication } from '@angular/platform-browser';
import { applicationConfig } from './app.config';
import { isStorageBlocked } from './blocked-storage';
import { applyRemoteConfiguration } from './remote-configuration';
import { RootComponent } from './root.component';

/** Starts the app: in the phone app as soon as the phone's bridge is ready, in a browser at once. */
export function boot(): void {
  if (isStorageBlocked()) {
    void import('./blocked-storage-notice').then((file) => file.showBlockedStorage());
    return;
  }
  const start = () =>
    void applyRemoteConfiguration().then(() =>
      bootstrapApplication(RootComponent, applicationConfig()),
    );
  if (/https?:\/\//.test(location.href)) start();
  else document.addEventListener('deviceready', start, { once: true });
}
