/**
 * Each constant object shares its name with a union of its values, so a plain 'left' fits as well
 * as `ActionInputIconPosition.left`.
 */
export const ActionInputIconPosition = {
  left: 'left',
  right: 'right',
} as const;
export type ActionInputIconPosition =
  (typeof ActionInputIconPosition)[keyof typeof ActionInputIconPosition];

export const ActionInputButtonType = {
  button: 'button',
  submit: 'submit',
} as const;
export type ActionInputButtonType =
  (typeof ActionInputButtonType)[keyof typeof ActionInputButtonType];
