import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { expect, it, onTestFinished } from 'vitest';
import { release } from './release.mjs';

it('a release neither names nor serves its source maps, and comes with its policy', async () => {
  const root = mkdtempSync(join(tmpdir(), 'release-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const read = (file: string) => readFileSync(join(root, file), 'utf8');
  writeFileSync(join(root, 'main.js'), 'document.title = "app";');
  writeFileSync(
    join(root, 'index.html'),
    '<script>1</script><script type="module" src="/main.js"></script>',
  );
  await build({ root, configFile: false, logLevel: 'silent', plugins: [release()] });

  const [script = '', ...others] = readdirSync(join(root, 'dist/assets'));
  expect(others).toEqual([]);
  expect(read(`dist/assets/${script}`)).not.toContain('sourceMappingURL');
  expect(existsSync(join(root, `dist-private/assets/${script}.map`))).toBe(true);
  expect(read('dist-private/content-security-policy.txt')).toContain(
    "script-src 'self' 'sha256-a4ayc/80/OGda4BO/1o/V0etpOqiLx1JwB5S3beHW0s=';",
  );
}, 60_000);
