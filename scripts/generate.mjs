// Runs every generator: files named *.generated.* are made here and never edited by hand.
import { readdirSync } from 'node:fs';

const folder = new URL('./generators/', import.meta.url);
for (const file of readdirSync(folder).sort()) {
  await import(new URL(file, folder).href);
}
