// Runs every check, also after one has failed, and ends with a non-zero status when any did.
import { spawnSync } from 'node:child_process';
import { createServer } from 'node:net';
import { ensureChromium, installPackages } from './prepare.mjs';

/** Copies of the tests run side by side, each on a port of its own. */
function findFreePort() {
  return new Promise((resolve, reject) => {
    const server = createServer();
    server.on('error', reject);
    server.listen(0, () => {
      const { port } = server.address();
      server.close(() => resolve(String(port)));
    });
  });
}

installPackages();
const env = {
  ...process.env,
  CHROMIUM_PATH: ensureChromium(),
  PORT: process.env.PORT ?? (await findFreePort()),
  E2E_BUILT: 'true',
};

const CHECKS = ['format:check', 'lint', 'types', 'unit', 'build:e2e', 'e2e'];

const failed = CHECKS.filter((check) => {
  console.log(`\n— ${check}`);
  return spawnSync('npm', ['run', '--silent', check], { stdio: 'inherit', env }).status !== 0;
});

console.log(failed.length > 0 ? `\nFailed: ${failed.join(', ')}` : '\nAll checks passed.');
process.exit(failed.length > 0 ? 1 : 0);
