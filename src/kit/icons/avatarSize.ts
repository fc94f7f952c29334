/**
 * Gives avatar sizes readable keys, whose string values form the type.
 */
export const AvatarSize = {
  extraExtraSmall: 'xx-small',
  extraSmall: 'x-small',
  small: 'small',
  medium: 'medium',
  large: 'large',
  extraLarge: 'x-large',
} as const;

export type AvatarSize = (typeof AvatarSize)[keyof typeof AvatarSize];
