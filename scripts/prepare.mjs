// What `npm start` and `npm test` need before anything else. Runs on a fresh clone, without packages.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

const INSTALLED = 'node_modules/.package-lock.json';

export function installPackages() {
  const isCurrent =
    existsSync(INSTALLED) && statSync(INSTALLED).mtimeMs >= statSync('package-lock.json').mtimeMs;
  if (isCurrent) return;
  console.log('Installing packages…');
  execFileSync('npm', ['ci'], { stdio: 'inherit' });
}

export function findChromium() {
  const named = process.env.CHROMIUM_PATH;
  if (named) return named;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' });
    if (status === 0) return stdout.trim();
  }
  return undefined;
}

export function ensureChromium() {
  if (!findChromium() && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium for the browser tests…');
    const apt = (...args) => spawnSync('apt-get', args, { stdio: ['ignore', 'ignore', 'inherit'] });
    apt('update');
    apt('install', '--yes', '--no-install-recommends', 'chromium');
  }
  const path = findChromium();
  if (path && existsSync(path)) return path;
  console.error(
    `${path ? `There is no browser at ${path}. ` : ''}The browser tests need Chromium. ` +
      'Install it (on Debian: apt install chromium) or set CHROMIUM_PATH.',
  );
  process.exit(1);
}
