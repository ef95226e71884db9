/*
 * Runs applyRemoteConfiguration against a made-up phone plugin and compares the configuration that
 * is in force afterwards. One test lets everything succeed, and the table then spoils one
 * condition at a time.
 */
import type { RemoteConfigPlugin } from '@app/core/bridge/phone-plugins';
import { appConfig } from '@app/core/server/app-config';
import { useConfiguration } from '@testing/configuration';
import { usePhoneBridge } from '@testing/phone-bridge';
import { applyRemoteConfiguration } from './remote-configuration';

const remote = { context: { virtualhost: 'remote.test', config: 'remote' } };

/**
 * Unchanged, it stands for a version that isn't released and gets a usable configuration, so a
 * case needs to name only the answer that differs.
 */
function plugin(changes: Partial<RemoteConfigPlugin> = {}): RemoteConfigPlugin {
  return {
    fetch: async () => undefined,
    activate: async () => undefined,
    getBoolean: async () => false,
    getString: async () => JSON.stringify(remote),
    ...changes,
  };
}

describe('the configuration from outside', () => {
  it('replaces the whole one of the host page while the app is not released', async () => {
    useConfiguration({ app: { useremoteconfig: true } });
    usePhoneBridge({ remoteConfig: plugin() });
    await applyRemoteConfiguration();
    // The remote text has only a context, so the other three sections are filled in empty. The
    // host page's useremoteconfig is gone with the rest.
    expect(appConfig()).toEqual({ ...remote, app: {}, defaults: {}, browserversion: {} });
  });

  it.each<[string, unknown, Partial<RemoteConfigPlugin>]>([
    ['it is switched off', undefined, {}],
    ['the app is released', true, { getBoolean: async () => true }],
    ['it names no host', true, { getString: async () => '{"context":{"virtualhost":""}}' }],
    ['it is no JSON', true, { getString: async () => 'oops' }],
    ['it is empty', true, { getString: async () => '' }],
    ['it cannot be fetched', true, { fetch: () => Promise.reject(new Error('offline')) }],
    ['the plugin never answers', true, { fetch: () => new Promise(() => undefined) }],
  ])('is left alone when %s', async (_, useremoteconfig, changes) => {
    vi.useFakeTimers();
    const own = useConfiguration({ app: { useremoteconfig } });
    usePhoneBridge({ remoteConfig: plugin(changes) });
    // Not awaited yet, because the plugin that never answers is given up only when the clock has
    // moved on by 10 seconds.
    const isDone = applyRemoteConfiguration();
    await vi.advanceTimersByTimeAsync(10_000);
    await isDone;
    // The very same object has to be there, not an equal copy.
    expect(appConfig()).toBe(own);
  });
});
