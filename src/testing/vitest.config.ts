import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What the app logs is of interest only where a test fails.
    silent: 'passed-only',
    // No test meets the mocks of the one before.
    clearMocks: true,
    restoreMocks: true,
    unstubGlobals: true,
    // What was overtaken is no failure: the app doesn't mind it either.
    onUnhandledError: ({ name }) => name !== 'Overtaken',
  },
});
