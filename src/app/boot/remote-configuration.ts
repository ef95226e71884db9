import { phoneAnswer } from '@app/core/bridge/phone-answer';
import type { RemoteConfigPlugin } from '@app/core/bridge/phone-plugins';
import { type AppConfig, appConfig } from '@app/core/server/app-config';

/** The plugin asks a server, but nobody looks at an empty page for longer. In milliseconds. */
const PATIENCE = 10_000;

/**
 * A version of the phone app that isn't released yet may get its whole configuration from outside.
 * Whatever fails on the way leaves the host page's configuration in place.
 */
export async function applyRemoteConfiguration(): Promise<void> {
  const remote = window.phoneBridge?.remoteConfig;
  if (!appConfig().app.useremoteconfig || !remote) return;
  try {
    const config = await phoneAnswer(readConfiguration(remote), PATIENCE);
    if (!config?.context?.virtualhost) return;
    // Nothing of the host page's configuration stays, but every section is there.
    window.AppConfig = { app: {}, defaults: {}, browserversion: {}, ...config } as AppConfig;
  } catch {
    // The host page's configuration holds.
  }
}

/** Nothing for a version that is released. */
async function readConfiguration(
  remote: RemoteConfigPlugin,
): Promise<Partial<AppConfig> | undefined> {
  await remote.fetch(0);
  await remote.activate();
  if ((await remote.getBoolean('appIsReleased')) !== false) return undefined;
  return JSON.parse(await remote.getString('config')) as Partial<AppConfig>;
}
