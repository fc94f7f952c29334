/*
 * Draws an icon from the kit's own set as inline SVG, looked up by name, inside an element that
 * carries the size class.
 */
import { bicons } from './bicons';
import type { IconSize } from './iconType';

const SIZE_CLASS: Record<IconSize, string> = {
  regular: 'regular',
  xs: 'rck-xs',
  sm: 'rck-sm',
  lg: 'rck-lg',
  x2: 'rck-2x',
  x3: 'rck-3x',
  x4: 'rck-4x',
  x5: 'rck-5x',
  x7: 'rck-7x',
  x10: 'rck-10x',
};

export function CustomGlyph({ name, size }: { name: string; size: IconSize }) {
  return (
    <i className={`${SIZE_CLASS[size]} rck-${name} rck-custom-icon`}>
      <IconSetGlyph name={name} />
    </i>
  );
}

/**
 * An unknown name logs a warning and draws nothing, but the sized wrapper around it remains. Paths
 * double as React keys, so they must differ within one glyph.
 */
function IconSetGlyph({ name }: { name: string }) {
  const glyph = bicons.find((candidate) => candidate.name === name);
  if (!glyph) {
    // eslint-disable-next-line no-console -- a wrong name is the developer's mistake to see
    console.warn(`icon ${name} does not exist.`);
    return null;
  }
  return (
    <svg
      viewBox="0 0 1024 1024"
      width="100%"
      height="100%"
      style={{ display: 'inline-block', verticalAlign: 'middle' }}
    >
      {glyph.paths.map((path) => (
        <path key={path} d={path} />
      ))}
    </svg>
  );
}
