/*
 * Shows the icon and name of a platform, and renders nothing for a platform that `BRANDS` lacks.
 * `hasPlatformLabel` reads the same table, so a caller can find out beforehand whether there will
 * be a label.
 */
import { memo } from 'react';
import {
  type DevicePlatform,
  getPlatformDisplayName,
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './PlatformLabel.css';

/**
 * The platforms with a label; adding one here changes both exports. iOS and Mac share the apple
 * icon, so only the name beside it tells them apart.
 */
const BRANDS: Readonly<Partial<Record<DevicePlatform, IconType>>> = {
  [PLATFORM_IOS]: IconType.apple,
  [PLATFORM_ANDROID]: IconType.android,
  [PLATFORM_WINDOWS]: IconType.windows,
  [PLATFORM_MAC]: IconType.apple,
};

export function hasPlatformLabel(platform: DevicePlatform): boolean {
  return BRANDS[platform] !== undefined;
}

/** The mark and name of an app's platform; nothing for those that have no apps of their own. */
export const PlatformLabel = memo(function PlatformLabel({
  platform,
}: {
  readonly platform: DevicePlatform;
}) {
  const brand = BRANDS[platform];
  const name = getPlatformDisplayName({ platform });
  return (
    brand && (
      <span className="par-platform-label">
        <Icon
          type={brand}
          family={IconFamily.brands}
          size={IconSize.xs}
          testId={`PlatformIcon${name}`}
        />
        <span data-testid={`PlatformName${name}`}>{name}</span>
      </span>
    )
  );
});
