import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/prepare.mjs';

const port = Number(process.env['PORT'] ?? 5199);
const executablePath = findChromium();

/** `npm test` takes the built app. A single test starts at once, against the dev server. */
const isWholeRun = Boolean(process.env['E2E_BUILT']);

/**
 * The build that only developers have: parents sign in with a form of the app. It is served from
 * the sources, so a page can also take single modules from it.
 */
const local = {
  port: port + 1000,
  tests: /(passwordLogin|observers)\.spec\.ts/,
  env: { VITE_DEVELOPMENT_BUILD: 'true', VITE_LOCAL_DEVELOPMENT: 'true' },
};

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  // One slow second costs nobody a day's work: a test that passes the second time is listed as flaky
  // at the end of the run. Such a test lacks a wait, and that is to be mended.
  retries: isWholeRun ? 1 : 0,
  timeout: 60_000,
  // A busy machine can take this long to start the app.
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    launchOptions: executablePath ? { executablePath } : {},
    // Recording every test costs a third of the time. `npm run e2e -- --trace on` records one here.
    trace: 'on-first-retry',
  },
  projects: [
    { name: 'app', testIgnore: local.tests },
    {
      name: 'local build',
      testMatch: local.tests,
      use: { baseURL: `http://localhost:${local.port}` },
    },
  ],
  webServer: [
    {
      command: isWholeRun ? 'npx vite preview --mode e2e' : 'npx vite',
      url: `http://localhost:${port}/sandbox/kit/index.html`,
      env: { PORT: String(port) },
      reuseExistingServer: true,
      timeout: 60_000,
    },
    {
      command: 'npx vite',
      url: `http://localhost:${local.port}/`,
      env: { ...local.env, PORT: String(local.port) },
      reuseExistingServer: true,
      timeout: 60_000,
    },
  ],
});
