import { translate } from '~/config/translate';
import type { DeviceStatusEntry } from '~/state/devices/deviceStatusSelectors';

/** What the texts about a device's status tell beside it. */
export interface DeviceInfoFacts {
  readonly deviceName: string;
  readonly daysSinceLastSeen: number;
  readonly isProfilePaused: boolean;
  /** The school lets a pause hold during its hours too. */
  readonly isPausedAroundTheClock: boolean;
  /** The school hours that run or come next; "" when none are known. */
  readonly schoolStartTime: string;
  readonly schoolEndTime: string;
}

export interface DeviceInfoTexts {
  readonly title: string;
  readonly paragraphs: readonly string[];
  readonly notice?: string;
}

function getSchoolHoursTexts(facts: DeviceInfoFacts): DeviceInfoTexts | undefined {
  const { schoolStartTime, schoolEndTime, isProfilePaused, isPausedAroundTheClock } = facts;
  if (!schoolStartTime || !schoolEndTime) return undefined;
  const hours = { schoolStartTime, schoolEndTime };
  return {
    title: isProfilePaused ? translate('School device') : translate('School hours'),
    paragraphs:
      isProfilePaused && !isPausedAroundTheClock
        ? [
            translate(
              "School device isn't paused because it's in school hours ({{schoolStartTime}} - {{schoolEndTime}}).",
              hours,
            ),
            translate(
              'It will be automatically paused at {{schoolEndTime}} if pause is still active.',
              { schoolEndTime },
            ),
          ]
        : [
            translate(
              'During school hours ({{schoolStartTime}} - {{schoolEndTime}}), school can pause the internet and block inappropriate content on school devices.',
              hours,
            ),
          ],
  };
}

/** Why a device needs a parent's attention; nothing for a status that says all by itself. */
export function getDeviceInfoTexts(
  status: DeviceStatusEntry['status'],
  facts: DeviceInfoFacts,
): DeviceInfoTexts | undefined {
  const { deviceName, daysSinceLastSeen: days } = facts;
  switch (status) {
    case 'disabled':
      return {
        title: translate('{{shortName}} has been temporarily disabled'),
        paragraphs: [translate('You have switched off protection and monitoring for this device.')],
      };
    case 'offline':
      return {
        title: translate('No activity for {{days}} days', { days }),
        paragraphs: [
          translate("We haven't detected any activity on {{deviceName}} for {{days}} days.", {
            deviceName,
            days,
          }),
        ],
        notice: translate(
          'Browse the internet for a few seconds on {{deviceName}} to check that protection is working.',
          { deviceName },
        ),
      };
    case 'safeNetwork':
      return {
        title: translate('School Safe Network'),
        paragraphs: [
          translate(
            'When a device is connected to a Safe Network, it will benefit from improved security and better connectivity. Coming soon for iOS.',
          ),
        ],
        notice: translate('Your rules will be temporarily overridden by school protection.'),
      };
    case 'schoolHours':
      return getSchoolHoursTexts(facts);
    default:
      return undefined;
  }
}
