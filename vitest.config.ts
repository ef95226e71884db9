/** The tests of the code that runs on Node. The app's own tests run through "ng test". */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['scripts/**/*.test.ts', 'server/**/*.test.ts'],
    // A busy machine is no reason to fail.
    testTimeout: 60_000,
  },
});
