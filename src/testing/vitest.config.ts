import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // What the app logs is of interest only where a test fails.
    silent: 'passed-only',
    // No test meets what the one before has put in place of the real things.
    restoreMocks: true,
    unstubGlobals: true,
  },
});
