// Opens the gallery of the component kit.
import { installPackages } from './prepare.mjs';

const GALLERY = '/sandbox/kit/index.html';
// Not the port of the app, which may be running.
const port = (process.env.PORT ??= '5174');

installPackages();
const { createServer } = await import('vite');
try {
  const server = await createServer({ logLevel: 'warn', server: { open: GALLERY } });
  await server.listen();
} catch (error) {
  console.error(`The gallery did not start: ${error.message}`);
  console.error('Another port can be named: PORT=5180 npm run kit');
  process.exit(1);
}
console.log(`\n  The component kit   http://localhost:${port}${GALLERY}\n`);
