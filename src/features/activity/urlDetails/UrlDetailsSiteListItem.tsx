import { formatLocalTime } from '~/config/dates/dateTexts';
import { isWebAddress } from '~/config/text/parseUrl';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Link } from '~/kit/buttons/Link';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import { isAlertedAction, isBlockedAction } from '~/state/activity/timeline/eventRecord';
import type { UrlDetailsItemRecord } from '~/state/activity/urlDetails/urlDetailsRecord';
import { getWebCategoryLabels } from '~/state/rules/web/webCategories';

interface UrlDetailsSiteListItemProps {
  readonly site: UrlDetailsItemRecord;
  readonly onOpen: (site: UrlDetailsItemRecord) => void;
}

/** A page that a child opened, or was kept from. */
export function UrlDetailsSiteListItem({ site, onOpen }: UrlDetailsSiteListItemProps) {
  const { time, title, url, action, categories } = site;
  const isBlocked = isBlockedAction(action);
  const isAlerted = isAlertedAction(action);

  return (
    <li
      className={kitClassNames(
        'par-url-details__site',
        isBlocked && 'par-url-details__site--blocked',
        isAlerted && 'par-url-details__site--alerted',
      )}
    >
      <p>
        {time && (
          <>
            <TimeLabel time={time} format={formatLocalTime} />
            {' - '}
          </>
        )}
        <strong>{title || translate('No title')}</strong>
      </p>
      {isWebAddress(url) ? <Link onClick={() => onOpen(site)}>{url}</Link> : url}
      {(isBlocked || isAlerted) && (
        <div className="par-url-details__badges">
          {getWebCategoryLabels(categories).map((label) => (
            <Badge
              key={label}
              type={isBlocked ? BadgeType.error : BadgeType.warning}
              text={label}
            />
          ))}
        </div>
      )}
    </li>
  );
}
