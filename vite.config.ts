import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { sandboxService } from './sandbox/service/plugin.ts';

const port = Number(process.env['PORT'] ?? 5173);

export default defineConfig({
  plugins: [react(), sandboxService()],
  resolve: { alias: { '~': fileURLToPath(new URL('./src', import.meta.url)) } },
  // Copies of the server that run side by side must not share the pre-bundled packages.
  cacheDir: `node_modules/.vite/${port}`,
  server: { port, strictPort: true, host: 'localhost' },
  preview: { port, strictPort: true, host: 'localhost' },
  build: { target: 'es2020', sourcemap: true },
});
