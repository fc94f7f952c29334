// Starts the app with the sandbox service behind it.
import { installPackages } from './prepare.mjs';

const port = (process.env.PORT ??= '5173');

installPackages();
const { createServer } = await import('vite');
try {
  const server = await createServer({ logLevel: 'warn' });
  await server.listen();
} catch (error) {
  console.error(`The app did not start: ${error.message}`);
  console.error('Another port can be named: PORT=5180 npm start');
  process.exit(1);
}
console.log(`
  The app       http://localhost:${port}
  On a phone    http://localhost:${port}/phone.html
  Its messages  http://localhost:${port}/inbox.html
  Sign in as    katharina@brevanta.example with the password family-demo
`);
