// Starts the app with the sandbox service behind it.
import { spawn } from 'node:child_process';
import { installPackages } from './prepare.mjs';

const port = process.env.PORT ?? '5173';

installPackages();
console.log(`
  The app       http://localhost:${port}
  On a phone    http://localhost:${port}/phone.html
  Sign in as    katharina@brevanta.example with the password family-demo
`);
const server = spawn(process.execPath, ['node_modules/vite/bin/vite.js', '--logLevel', 'warn'], {
  stdio: 'inherit',
  env: { ...process.env, PORT: port },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
