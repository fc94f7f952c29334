/**
 * Names the text colors in use and maps older names onto them, so that callers of either kind end
 * up with the same class.
 */
export type TextColor =
  | 'neutral-100'
  | 'neutral-200'
  | 'neutral-300'
  | 'neutral-400'
  | 'neutral-500'
  | 'error-500'
  | 'error-600'
  | 'warning'
  | 'success'
  | 'white'
  | 'brand-primary-500'
  | 'brand-primary-600';

const currentNames = {
  'grey-100': 'neutral-100',
  'grey-200': 'neutral-200',
  'grey-300': 'neutral-300',
  'grey-400': 'neutral-400',
  'grey-500': 'neutral-500',
  error: 'error-600',
  brand: 'brand-primary-500',
} as const satisfies Record<string, TextColor>;

export type LegacyTextColor = keyof typeof currentNames;

/**
 * `grey-300` becomes `neutral-300`, while a current name such as `white` isn't a key of the map
 * and is returned unchanged.
 */
export function toTextColor(color: TextColor | LegacyTextColor): TextColor {
  return color in currentNames ? currentNames[color as LegacyTextColor] : (color as TextColor);
}
