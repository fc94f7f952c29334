import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defaultClientConditions, defineConfig } from 'vite';
import { sandboxService } from './sandbox/service/plugin.ts';
import { firstScreen } from './scripts/firstScreen.mjs';
import { inlineNames } from './scripts/inlineNames.mjs';
import { startWatch } from './scripts/startWatch.mjs';
import { release } from './scripts/release.mjs';

const port = Number(process.env['PORT'] ?? 5173);

/** What ships, and for the browser tests also the pages that never do. */
const PAGES = {
  app: ['index.html'],
  e2e: ['index.html', 'sandbox/kit/index.html', 'sandbox/phone/index.html'],
};

export default defineConfig(({ mode }) => ({
  plugins: [react(), sandboxService(), startWatch(), firstScreen(), inlineNames(), release()],
  resolve: {
    alias: { '~': fileURLToPath(new URL('./src', import.meta.url)) },
    // rxjs keeps its modern and smaller form under this name.
    conditions: ['es2015', ...defaultClientConditions],
  },
  // Copies of the server that run side by side must not share the pre-bundled packages.
  cacheDir: `node_modules/.vite/${port}`,
  server: { port, strictPort: true, host: 'localhost' },
  preview: { port, strictPort: true, host: 'localhost' },
  build: {
    target: 'es2020',
    // Older ones get selectors that weigh more than those that were written, and lose margins by it.
    cssTarget: ['chrome88', 'edge88', 'safari14.1', 'firefox86'],
    manifest: true,
    outDir: mode === 'e2e' ? 'dist-e2e' : 'dist',
    rolldownOptions: { input: mode === 'e2e' ? PAGES.e2e : PAGES.app },
  },
}));
