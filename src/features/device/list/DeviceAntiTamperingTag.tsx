/*
 * Shows a tag that tells whether anti-tampering is in force on a device, or nothing where that
 * cannot be told or would add nothing. The answer comes from the device's MDM status, and the
 * protection status only decides whether to show the tag.
 */
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getMdmStatus } from '~/state/devices/deviceStatusSelectors';
import { DeviceProtectionStatus } from '~/state/devices/protectionSelectors';

interface DeviceAntiTamperingTagProps {
  readonly device: DeviceRecord;
  readonly protectionStatus: DeviceProtectionStatus;
}

/** Whether a child could take the app off an iPhone or iPad. */
export function DeviceAntiTamperingTag({ device, protectionStatus }: DeviceAntiTamperingTagProps) {
  const mdmStatus = getMdmStatus(device);
  // A tampered device gets no tag, even with MDM enabled, so a green shield never stands beside
  // the tampered status.
  if (mdmStatus === 'unknown' || protectionStatus === DeviceProtectionStatus.ProtectionTampered) {
    return null;
  }
  // Any other known status than 'enabled' gives the gray tag with the slashed shield.
  const isFixed = mdmStatus === 'enabled';
  return (
    <Tag
      text={translate('Anti-tampering')}
      type={isFixed ? ColorType.success : ColorType.gray}
      iconType={isFixed ? IconType.shieldCheck : IconType.shieldSlash}
      iconProps={{ size: IconSize.lg }}
      testId={isFixed ? 'ios-non-tamperable-tag' : 'ios-tamperable-tag'}
    />
  );
}
