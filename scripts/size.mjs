// Weighs what the first screen loads, and fails above the limit.
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';

const LIMIT_KB = 180;
const manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'));

/** The page's own script, the family's home, and everything that both import at once. */
const findChunk = (name) => Object.keys(manifest).find((key) => manifest[key].name === name);
const FIRST_SCREEN = ['index.html', findChunk('start'), findChunk('home')];

function collect(key, files = new Set()) {
  const chunk = manifest[key];
  if (!chunk) throw new Error(`The build has no chunk for ${key}`);
  if (files.has(chunk.file)) return files;
  files.add(chunk.file);
  for (const imported of chunk.imports ?? []) collect(imported, files);
  return files;
}

const weigh = (file) => gzipSync(readFileSync(`dist/${file}`), { level: 9 }).length / 1000;
const first = new Set(FIRST_SCREEN.flatMap((key) => [...collect(key)]));
const scripts = Object.values(manifest)
  .map(({ file }) => file)
  .filter((file, index, all) => file.endsWith('.js') && all.indexOf(file) === index)
  .map((file) => ({ file, size: weigh(file), isFirst: first.has(file) }))
  .sort((a, b) => Number(b.isFirst) - Number(a.isFirst) || b.size - a.size);

for (const { file, size, isFirst } of scripts) {
  console.log(`${isFirst ? '*' : ' '} ${size.toFixed(1).padStart(7)} kB  ${file}`);
}
const total = scripts.filter(({ isFirst }) => isFirst).reduce((sum, { size }) => sum + size, 0);
console.log(`\nFirst screen (*): ${total.toFixed(1)} kB compressed, of ${LIMIT_KB} kB allowed`);
if (total > LIMIT_KB) process.exit(1);
