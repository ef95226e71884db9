import { type AppConfig, appConfig } from '@app/core/server/app-config';

/**
 * A version of the phone app that isn't released yet may get its whole configuration from outside.
 * Whatever fails on the way leaves the host page's configuration in place.
 */
export async function applyRemoteConfiguration(): Promise<void> {
  const remote = window.phoneBridge?.remoteConfig;
  if (!appConfig().app.useremoteconfig || !remote) return;
  try {
    await remote.fetch(0);
    await remote.activate();
    if ((await remote.getBoolean('appIsReleased')) !== false) return;
    const config = JSON.parse(await remote.getString('config')) as Partial<AppConfig>;
    if (!config.context?.virtualhost) return;
    // Nothing of the host page's configuration stays, but every section is there.
    window.AppConfig = { app: {}, defaults: {}, browserversion: {}, ...config } as AppConfig;
  } catch {
    // The host page's configuration holds.
  }
}
