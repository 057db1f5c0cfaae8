import { defineConfig } from '@playwright/test';
import { chromiumPath } from '../scripts/chromium.ts';

export default defineConfig({
  testDir: '.',
  testMatch: '*.phone.ts',
  globalSetup: './device/scripts.ts',
  fullyParallel: true,
  workers: 2,
  forbidOnly: Boolean(process.env['CI']),
  // Only a busy machine needs them.
  timeout: 120_000,
  expect: { timeout: 40_000 },
  outputDir: '../.cache/phone/results',
  reporter: [['list'], ['json', { outputFile: '../.cache/phone.json' }]],
  use: { launchOptions: { executablePath: chromiumPath() } },
});
