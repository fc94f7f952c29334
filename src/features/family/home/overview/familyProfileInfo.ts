import { translate } from '~/config/translate';
import type { AvatarDefaultIcon } from '~/kit/icons/avatarDefaultIcon';
import { IconType } from '~/kit/icons/iconType';
import type { FamilyProfile } from './familyProfileStatus';

export type FamilyProfileAction = 'navigate_to_dashboard' | 'navigate_to_protect_device';

type ErrorIcon = typeof IconType.exclamationCircle | typeof IconType.exclamationTriangle;

export interface FamilyProfileSubtitle {
  readonly text: string;
  readonly icon?: ErrorIcon;
  /** Something keeps the child from being protected. */
  readonly isTrouble?: boolean;
  /** Where there is room, the action says the same. */
  readonly isPhoneOnly?: boolean;
}

/** What a child's row shows beside the name. */
interface FamilyProfileInfo {
  readonly subtitle?: FamilyProfileSubtitle | undefined;
  /** In the corner of the picture: a badge of the kit, or an icon in the colour of errors. */
  readonly badge?: AvatarDefaultIcon | undefined;
  readonly errorIcon?: ErrorIcon;
  readonly action: FamilyProfileAction;
}

function alertsSubtitle(count: number): FamilyProfileSubtitle {
  const text =
    count === 1 ? translate('1 alert') : translate('{{number}} alerts', { number: count });
  return { text, icon: IconType.exclamationCircle };
}

export function getFamilyProfileInfo({
  status,
  unreadAlerts,
  isActive,
  isPaused,
  accountHasSchoolProfile,
}: Omit<FamilyProfile, 'name' | 'pictureUrl'>): FamilyProfileInfo {
  const action = 'navigate_to_dashboard';
  const online = isActive ? 'status_online' : undefined;
  const now = isPaused ? 'status_paused' : online;
  switch (status) {
    case 'has_no_device':
      if (accountHasSchoolProfile) return { action };
      return {
        subtitle: { text: translate('Connect a device'), isPhoneOnly: true },
        errorIcon: IconType.exclamationCircle,
        action: 'navigate_to_protect_device',
      };
    case 'all_devices_tampered':
      return {
        subtitle: { text: translate('Tampered'), isTrouble: true },
        badge: 'status_tampered',
        action,
      };
    case 'some_devices_tampered':
      return {
        subtitle:
          unreadAlerts > 0
            ? alertsSubtitle(unreadAlerts)
            : {
                text: translate('Tampered'),
                isTrouble: true,
                ...(isActive && { icon: IconType.exclamationTriangle }),
              },
        badge: now ?? 'status_tampered',
        action,
      };
    case 'has_alerts':
      return { subtitle: alertsSubtitle(unreadAlerts), badge: now, action };
    case 'has_missing_permissions':
      return {
        subtitle: { text: translate('Permission missing'), isTrouble: true },
        // The text tells of the trouble, and nothing else of the pause.
        ...(isPaused ? { badge: now } : { errorIcon: IconType.exclamationTriangle }),
        action,
      };
    case null:
      return { badge: now, action };
  }
}

/** What the badge says to those who don't see it, where no text beside it does. */
export function getBadgeLabel({ badge }: FamilyProfileInfo): string | undefined {
  if (badge === 'status_paused') return translate('Paused');
  return badge === 'status_online' ? translate('Active') : undefined;
}

export function getActionLabel(action: FamilyProfileAction): string {
  return action === 'navigate_to_dashboard'
    ? translate('Go to dashboard')
    : translate('Connect a device');
}
