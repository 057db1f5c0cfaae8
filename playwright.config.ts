import { defineConfig } from '@playwright/test';
import { chromiumPath } from './scripts/chromium.ts';

export default defineConfig({
  testDir: 'journeys',
  testMatch: '*.journey.ts',
  fullyParallel: true,
  workers: process.env['CI'] ? 5 : undefined,
  forbidOnly: Boolean(process.env['CI']),
  // A busy machine can make a person's gesture miss; the report still names such a journey.
  retries: process.env['CI'] ? 2 : 0,
  // A person’s way through the wallet takes half a minute on a busy machine, and real chains take their time.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  outputDir: '.cache/journeys',
  reporter: [['list'], ['json', { outputFile: '.cache/journeys.json' }]],
  use: {
    baseURL: 'http://localhost:4173',
    viewport: { width: 412, height: 892 },
    isMobile: true,
    hasTouch: true,
    // A press that can never succeed should not hold up the rest.
    actionTimeout: 30_000,
    // With its film of every journey the browser would work twice as much.
    trace: { mode: 'retain-on-failure', screenshots: false },
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: chromiumPath(),
      // The runner's own list also ends the storages of sites that are shown in a frame, as the browser shows them.
      args: ['--disable-features=Translate,MediaRouter,HttpsUpgrades'],
    },
  },
  webServer: {
    command: 'node scripts/serve-built.ts',
    url: 'http://localhost:4173',
    timeout: 180_000,
    reuseExistingServer: !process.env['CI'],
    stdout: 'pipe',
  },
});
