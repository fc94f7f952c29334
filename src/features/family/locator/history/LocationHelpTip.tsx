/*
 * Explains why a child's location is missing and links to the remedy. The location status picks
 * both halves: getHelpTexts turns it into words, getHelpPath into an address. useLocationHelp
 * gives a caller the texts or undefined, and LocationHelpTip takes those texts as props, so the
 * caller can leave the tip out when there are none.
 */
import { useSelector } from 'react-redux';
import { PLATFORM_UNKNOWN } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { InstructionCard } from '~/kit/cards/InstructionCard';
import { IconColor, IconType } from '~/kit/icons/iconType';
import type { RootState } from '~/state/core/rootState';
import { getDeviceRecords } from '~/state/devices/deviceSelectors';
import {
  LOCATION_INSTRUCTIONS_MODALS,
  LOCATION_STATUS,
  type LocationStatus,
} from '~/state/places/location/locationStatusSelectors';
import { getProfileLocationStatus } from '~/state/places/location/profileLocationSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

interface HelpTexts {
  readonly title: string;
  readonly description: string;
  readonly instructions: string;
}

/** Nothing, where the child can be located. */
function getHelpTexts(status: LocationStatus, name: string): HelpTexts | undefined {
  switch (status) {
    case LOCATION_STATUS.LOCATION_SERVICES_DISABLED:
      return {
        title: translate('Location Services are OFF'),
        description: translate('Turn Location Services ON to be able to see where {{name}} is.', {
          name,
        }),
        instructions: translate('See how to turn Location Services ON'),
      };
    case LOCATION_STATUS.LOCATION_TRACKING_OFF:
      return {
        title: translate('Tracking for {{name}} is OFF', { name }),
        description: translate("Turn location tracking ON to see {{name}}'s location.", { name }),
        instructions: translate('Turn location tracking ON'),
      };
    case LOCATION_STATUS.PERMISSIONS_REVOKED:
      return {
        title: translate('Location permissions needed'),
        description: translate('Allow app permissions for location to see where {{name}} is.', {
          name,
        }),
        instructions: translate('See how to allow permissions'),
      };
    // Any other status lands here, including one added later, which has no texts until it gets a
    // case of its own.
    default:
      return undefined;
  }
}

/** Where the parent can turn the location on, or learn how. */
function getHelpPath(state: RootState, profileId: number): string | undefined {
  const status = getProfileLocationStatus(state, profileId);
  // Tracking is a rule of the profile and not a setting of a phone, so this case needs no device
  // and is settled first. Profile 7 gives /profiles/7/rules/locationRules.
  if (status === LOCATION_STATUS.LOCATION_TRACKING_OFF) {
    return `/profiles/${profileId}/rules/locationRules`;
  }
  // The device named in the profile's location decides which instructions fit. It may not be among
  // the records, and then the unknown platform is used.
  const { deviceId } = getProfileOrEmpty(state, profileId).location;
  const platform = getDeviceRecords(state)[deviceId]?.platform ?? PLATFORM_UNKNOWN;
  // Both lookups may find nothing: a platform without instructions, or a status without a modal
  // there. The result is then undefined and no path is built.
  const modal = LOCATION_INSTRUCTIONS_MODALS[platform]?.[status];
  return modal && `/familyLocator/${profileId}/locations/modal/${modal}`;
}

/**
 * The texts are built outside the selectors, because a fresh object from a selector would look
 * like a change after each store update.
 */
export function useLocationHelp(profileId: number) {
  const status = useSelector((state: RootState) => getProfileLocationStatus(state, profileId));
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  return getHelpTexts(status, name);
}

/**
 * Extends the texts so that the hook's result can be spread straight into the component.
 */
interface LocationHelpTipProps extends HelpTexts {
  readonly profileId: number;
  readonly isDetailed: boolean;
}

/** Says why a child can't be located, and leads to what helps. */
export function LocationHelpTip({ profileId, isDetailed, ...texts }: LocationHelpTipProps) {
  // Strings compare by value, so building the path inside the selector causes no needless render.
  const path = useSelector((state: RootState) => getHelpPath(state, profileId));
  // Without a path the url is left out entirely. With one, the hash goes in front:
  // /profiles/7/rules/locationRules becomes #/profiles/7/rules/locationRules.
  return (
    <InstructionCard
      {...texts}
      className="par-location-help"
      compact={!isDetailed}
      iconType={IconType.mapMarkerSlash}
      iconColor={IconColor.error}
      iconAsLink
      {...(path && { url: `#${path}` })}
    />
  );
}
