// Opens the gallery of the component kit.
import { serve } from './serve.mjs';

const GALLERY = '/sandbox/kit/index.html';

const address = await serve({
  what: 'The gallery',
  command: 'npm run kit',
  // Not the port of the app, which may be running.
  port: '5174',
  server: { open: GALLERY },
});
console.log(`\n  The component kit   ${address}${GALLERY}\n`);
