import { readdirSync } from 'node:fs';

/** The names by which the gallery shows its sections one at a time. */
export const gallerySections = readdirSync(new URL('../../sandbox/kit/sections', import.meta.url))
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => file.replace('.tsx', ''));
