/**
 * Constant objects with unions of the same name, so plain strings fit too. Button writes these
 * values into class names: changing one means changing the styles with it.
 */
export const ButtonType = {
  primary: 'primary',
  secondary: 'secondary',
  plain: 'plain',
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];

export const ButtonColor = {
  secondary: 'secondary',
  error: 'error',
  white: 'white',
  wellbeing: 'wellbeing',
} as const;
export type ButtonColor = (typeof ButtonColor)[keyof typeof ButtonColor];

/**
 * The value counts, not the key: `xLarge` gives the class `rck-btn--x-large`.
 */
export const ButtonSize = {
  small: 'small',
  medium: 'medium',
  big: 'big',
  large: 'large',
  xLarge: 'x-large',
} as const;
export type ButtonSize = (typeof ButtonSize)[keyof typeof ButtonSize];

export const ButtonIconPosition = {
  left: 'left',
  right: 'right',
} as const;
export type ButtonIconPosition = (typeof ButtonIconPosition)[keyof typeof ButtonIconPosition];
