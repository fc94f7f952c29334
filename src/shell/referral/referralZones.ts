/*
 * Maps a placement and a screen kind to a zone name, and makes the callback that mounts such a
 * zone. The service module is imported only when an element arrives, which keeps it out of the
 * first load.
 */
import type { ReferralZone } from './referralService';

const ZONES_BY_PLACEMENT = {
  seasonal_campaign: {
    mobile: 'mobile_seasonal_campaign',
    desktop: 'desktop_seasonal_campaign',
  },
  second_position: { mobile: 'mobile_second_position', desktop: 'desktop_second_position' },
  menu: { mobile: 'mobile_menu', desktop: 'global_header' },
} as const;
type ReferralPlacement = keyof typeof ZONES_BY_PLACEMENT;

interface ZonePlace {
  readonly placement: ReferralPlacement;
  readonly isDesktop: boolean;
}

export function getReferralZoneName({ placement, isDesktop }: ZonePlace): string {
  return ZONES_BY_PLACEMENT[placement][isDesktop ? 'desktop' : 'mobile'];
}

interface ZoneMounterOptions extends Omit<ReferralZone, 'element'> {
  readonly onFailure?: () => void;
}

/** Gives the function that a hosting element calls with itself. */
export function createReferralZoneMounter({ onFailure, ...zone }: ZoneMounterOptions) {
  // `onFailure` is called for a zone that was refused (`false`) as well as for an import or call
  // that rejects. Nothing is returned to wait for.
  return (element: HTMLElement): void => {
    const fail = () => onFailure?.();
    import('./referralService')
      .then(({ createReferralZone }) => createReferralZone({ ...zone, element }))
      .then((isMounted) => isMounted || fail(), fail);
  };
}
