import { defineConfig } from '@playwright/test';
import type { ServerOptions } from './e2e/support.ts';
import { findChromium } from './scripts/chromium.mjs';

/** Firefox and WebKit are Playwright's own, which it finds by itself. */
const BROWSERS = {
  chromium: {
    executablePath: findChromium(),
    // The app then leaves out the blurs, which take most of the time without a graphics card.
    args: ['--disable-3d-apis'],
  },
  firefox: {},
  webkit: {},
};
const browserName = (process.env['ENGINE'] || 'chromium') as keyof typeof BROWSERS;

export default defineConfig<ServerOptions>({
  testDir: 'e2e',
  testMatch: '*.test.ts',
  outputDir: 'test-results/e2e',
  forbidOnly: !!process.env['CI'],
  fullyParallel: true,
  // A browser without a graphics card draws on several cores.
  workers: '50%',
  // A busy machine is no reason to fail.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  use: {
    browserName,
    launchOptions: BROWSERS[browserName],
    locale: 'en-GB',
    viewport: { width: 1280, height: 800 },
    screenshot: 'only-on-failure',
    trace: { mode: 'retain-on-failure', screenshots: false },
  },
  projects: [
    { name: 'demonstration' },
    // Other platforms send null for what is empty, or leave it out.
    ...['null', 'gone'].map((empty) => ({
      name: `empty=${empty}`,
      grep: /@empty/,
      use: { empty },
    })),
  ],
});
