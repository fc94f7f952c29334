/*
 * Tells at run time whether a value is one of the known glyph names.
 */
import { IconType } from '~/kit/icons/iconType';

/**
 * Typed as unknown so that has accepts any value without a cast.
 */
const ICON_TYPES: ReadonlySet<unknown> = new Set(Object.values(IconType));

export function isIconType(value: unknown): value is IconType {
  return ICON_TYPES.has(value);
}
