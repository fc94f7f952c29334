import { useState } from 'react';
import { DEVICE_SETUP_PLATFORM, type DeviceSetupPlatform } from '~/config/codes/devices';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Link } from '~/kit/buttons/Link';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { Text } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LazyImage } from '~/shell/pictures/LazyImage';
import { getInstallSteps } from './installSteps';
import { useNewDevices } from './useNewDevices';
import './DeviceInstallSteps.css';

const PLATFORMS = Object.values(DEVICE_SETUP_PLATFORM);
const { downloads } = tenant.application;
const DIRECT_DOWNLOADS: Readonly<Partial<Record<DeviceSetupPlatform, string>>> = {
  [DEVICE_SETUP_PLATFORM.Windows]: downloads.windows,
  [DEVICE_SETUP_PLATFORM.Mac]: downloads.mac,
};

function getPlatformLabel(platform: DeviceSetupPlatform): string {
  if (platform === DEVICE_SETUP_PLATFORM.None) return translate('Select device');
  if (platform === DEVICE_SETUP_PLATFORM.Ios) return 'iOS';
  return platform.charAt(0).toUpperCase() + platform.slice(1);
}

interface PlatformPickerProps {
  readonly label: string;
  readonly platform: DeviceSetupPlatform;
  readonly onChange: (platform: DeviceSetupPlatform) => void;
}

function PlatformPicker({ label, platform, onChange }: PlatformPickerProps) {
  const text = getPlatformLabel(platform);
  const look = { size: IconSize.lg, color: IconColor.secondary };
  return (
    <Dropdown
      className="par-install-steps__picker"
      testId="selectPlatformForDevice"
      maxHeight={145}
      onChange={(value) => onChange(value as DeviceSetupPlatform)}
      actionElement={
        <ActionInput
          block
          testId="selectDevice"
          text={text}
          ariaLabel={`${label} ${text}`}
          iconLeft={<Icon type={IconType.phoneLaptop} {...look} />}
          iconRight={<Icon type={IconType.angleDown} {...look} />}
        />
      }
    >
      {PLATFORMS.map((value) => (
        <DropdownOption
          key={value}
          value={value}
          text={getPlatformLabel(value)}
          selected={value === platform}
        />
      ))}
    </Dropdown>
  );
}

/** How the child's side of the app gets onto a device, whatever the device is. */
export function DeviceInstallSteps() {
  const [platform, setPlatform] = useState<DeviceSetupPlatform>(DEVICE_SETUP_PLATFORM.None);
  const { isDesktop } = useScreenSize();
  const titleId = useDrawerTitleId();
  useNewDevices();

  const question = translate('Which device does your child use?');
  const steps = getInstallSteps(platform);
  const download = isDesktop && DIRECT_DOWNLOADS[platform];
  return (
    <div className="par-install-steps">
      <LazyImage
        className="par-install-steps__illustration"
        src="/illustrations/which-device.svg"
        alt={translate('add device')}
      />
      <Text
        id={titleId}
        variant="title-2-semibold"
        color="neutral-500"
        renderAs="h2"
        align="center"
      >
        {question}
      </Text>
      <PlatformPicker label={question} platform={platform} onChange={setPlatform} />
      <div className="par-install-steps__place" aria-live="polite">
        {steps.length > 0 && (
          <ol className="par-install-steps__list">
            {steps.map((step, index) => (
              <li key={index}>
                <span className="par-install-steps__number">{index + 1} -</span>
                <span>{step}</span>
              </li>
            ))}
          </ol>
        )}
      </div>
      {download && (
        <Link
          href={download}
          icon={<Icon type={IconType.download} />}
          iconPosition="left"
          testId="link_protect_device"
        >
          {translate('I want to protect this device')}
        </Link>
      )}
    </div>
  );
}
