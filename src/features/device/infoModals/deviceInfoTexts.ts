import { translate } from '~/config/translate';
import { getSafeNetworkTexts } from '~/shell/school/safeNetworkTexts';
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

interface DeviceInfoTexts {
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

/** What to do when nothing has been heard of a device for days. */
export function getSilenceTexts(deviceName: string, days: number): DeviceInfoTexts {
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
      return getSilenceTexts(deviceName, days);
    case 'safeNetwork': {
      const { title, text, notice } = getSafeNetworkTexts();
      return { title, paragraphs: [text], notice };
    }
    case 'schoolHours':
      return getSchoolHoursTexts(facts);
    default:
      return undefined;
  }
}
