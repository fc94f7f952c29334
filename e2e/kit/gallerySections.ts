import { readdirSync } from 'node:fs';
import { basename } from 'node:path';

/** The names by which the gallery shows its sections one at a time. */
export const gallerySections = readdirSync('sandbox/kit/sections', {
  recursive: true,
  encoding: 'utf8',
})
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => basename(file, '.tsx'));
