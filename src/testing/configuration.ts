/*
 * Replaces window.AppConfig as a whole with test values and returns the same object, so changes
 * from an earlier call don't carry over.
 */
import type { AppConfig } from '@app/core/server/app-config';

/**
 * Sections and their entries are optional: { context: { port: '8443' } } changes the port alone.
 */
type Sections = { [K in keyof AppConfig]?: Partial<AppConfig[K]> };

/** Puts a plain configuration in place, with changes to single entries. */
export function useConfiguration(changes: Sections = {}): AppConfig {
  return (window.AppConfig = {
    context: {
      virtualhost: 'velmora.test',
      port: '443',
      context: '/',
      webservicesContext: '/webservices',
      name: 'Velmora',
      config: 'demo',
      ...changes.context,
    },
    app: { appversion: '1.0.0', ...changes.app },
    defaults: { ...changes.defaults },
    browserversion: { chrome: 100, ...(changes.browserversion as AppConfig['browserversion']) },
  });
}
