/**
 * Lists the badge kinds as constants and as a union of the same strings.
 */
export const BadgeType = {
  error: 'error',
  warning: 'warning',
  neutral: 'neutral',
  brand: 'brand',
  secondary: 'secondary',
  success: 'success',
  dark: 'dark',
  contrast: 'contrast',
  school: 'school',
} as const;

export type BadgeType = (typeof BadgeType)[keyof typeof BadgeType];
