import { translate } from '~/config/translate';
import { Link } from '~/kit/buttons/Link';
import { isBrowser } from '~/platform/platformId';

/** The list of places has a map of the phone behind it, which browsers lack. */
export function SeeLocationsLink({ onClick }: { readonly onClick: () => void }) {
  if (isBrowser()) return null;
  return (
    <Link className="ActivityTimelineItemTopRight" onClick={onClick}>
      {translate('See locations')}
    </Link>
  );
}
