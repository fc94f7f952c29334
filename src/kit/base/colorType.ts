/**
 * Lists the kit's colour names once, for use both as values and as a type.
 */
export const ColorType = {
  default: 'default',
  primary: 'primary',
  secondary: 'secondary',
  gray: 'gray',
  success: 'success',
  warning: 'warning',
  error: 'error',
  white: 'white',
  booster: 'booster',
  school: 'school',
  marketing: 'marketing',
  decorationGreen: 'decoration-green',
  decorationBlue: 'decoration-blue',
  decorationOrange: 'decoration-orange',
} as const;

/**
 * Follows the object above: a colour added there joins this union.
 */
export type ColorType = (typeof ColorType)[keyof typeof ColorType];
