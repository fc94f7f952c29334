// What a release needs beside the files that are served: the Content-Security-Policy to serve them with,
// and the source maps for error reports. Both go into a folder of their own.
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const APP_PAGE = /^\/(index\.html)?(\?|$)/;

function hashInlineScripts(html) {
  return [...html.matchAll(/<script>(.*?)<\/script>/gs)]
    .map(([, code]) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`)
    .join(' ');
}

/** The policy stands in the README and nowhere else, so what is read there is what is tested. */
function readPolicy(outDir) {
  const readme = readFileSync(new URL('../README.md', import.meta.url), 'utf8');
  const [, policy] = /^Content-Security-Policy:([^`]+)/m.exec(readme) ?? [];
  if (!policy) throw new Error('README.md names no Content-Security-Policy');
  const hashes = hashInlineScripts(readFileSync(join(outDir, 'index.html'), 'utf8'));
  return policy.replace('{hashes}', hashes).replace(/\s+/g, ' ').trim();
}

function writePrivateFiles(outDir) {
  const folder = `${outDir}-private`;
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder);
  writeFileSync(join(folder, 'content-security-policy.txt'), `${readPolicy(outDir)}\n`);
  for (const file of readdirSync(outDir, { recursive: true })) {
    if (!file.endsWith('.map')) continue;
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    renameSync(join(outDir, file), join(folder, file));
  }
}

/** @returns {import('vite').Plugin} */
export function release() {
  return {
    name: 'release',
    config: (_config, { mode }) => ({ build: { sourcemap: mode === 'e2e' ? false : 'hidden' } }),
    writeBundle({ dir, sourcemap }) {
      if (sourcemap) writePrivateFiles(dir);
    },
    configurePreviewServer({ config, middlewares }) {
      middlewares.use((request, response, next) => {
        if (APP_PAGE.test(request.url ?? '')) {
          response.setHeader('Content-Security-Policy', readPolicy(config.build.outDir));
        }
        next();
      });
    },
  };
}
