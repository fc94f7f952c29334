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
export interface FamilyProfileInfo {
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
  accountHasSchoolProfile,
}: Omit<FamilyProfile, 'name' | 'pictureUrl'>): FamilyProfileInfo {
  const action = 'navigate_to_dashboard';
  const online = isActive ? 'status_online' : undefined;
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
        badge: online ?? 'status_tampered',
        action,
      };
    case 'has_alerts':
      return { subtitle: alertsSubtitle(unreadAlerts), badge: online, action };
    case 'has_missing_permissions':
      return {
        subtitle: { text: translate('Permission missing'), isTrouble: true },
        errorIcon: IconType.exclamationTriangle,
        action,
      };
    case null:
      return { badge: online, action };
  }
}

export function getActionLabel(action: FamilyProfileAction): string {
  return action === 'navigate_to_dashboard'
    ? translate('Go to dashboard')
    : translate('Connect a device');
}
