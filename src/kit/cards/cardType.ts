/**
 * Names the kinds of alert box, as values and as a type.
 */
export const AlertBoxType = {
  error: 'error',
  warning: 'warning',
  success: 'success',
  info: 'info',
  booster: 'booster',
  blue: 'blue',
} as const;

/**
 * The union of the values above, so the plain string "error" fits as well as AlertBoxType.error.
 */
export type AlertBoxType = (typeof AlertBoxType)[keyof typeof AlertBoxType];
