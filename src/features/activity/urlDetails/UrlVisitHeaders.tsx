import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { resolveS3Url } from '~/config/values';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import {
  filterVideoItems,
  filterWebItems,
  type UrlDetailsEntry,
} from '~/state/activity/urlDetails/urlDetailsRecord';
import { getWebCategoryLabels } from '~/state/rules/web/webCategories';

interface VisitHeaderProps {
  readonly event: EventRecord;
  readonly onOpen: () => void;
}

interface HalvesProps extends VisitHeaderProps {
  readonly picture: ReactNode;
  readonly children: ReactNode;
}

/** The picture of a website, which leads there, and what is known of the visit. */
function Halves({ event, onOpen, picture, children }: HalvesProps) {
  return (
    <div className="par-url-details__halves">
      <TransparentButton
        className="par-url-details__picture"
        aria-label={translate('Visit site')}
        onClick={onOpen}
      >
        {picture}
      </TransparentButton>
      <div className="par-url-details__facts">
        <p>
          <TimeLabel time={event.time} />
        </p>
        {children}
      </div>
    </div>
  );
}

interface FactProps {
  readonly label: string;
  readonly children: ReactNode;
}

function Fact({ label, children }: FactProps) {
  return (
    <p>
      <strong>{label}</strong> {children}
    </p>
  );
}

function UrlVisitSummary({ event }: { readonly event: EventRecord }) {
  const { minutes, pages, categories } = event;
  return (
    <>
      <Fact label={translate('Time spent:')}>{translate('{{minutes}} min', { minutes })}</Fact>
      {pages >= 0 && <Fact label={translate('Pages visited:')}>{pages}</Fact>}
      <div className="par-url-details__badges">
        {getWebCategoryLabels(categories).map((label) => (
          <Badge key={label} type={BadgeType.neutral} text={label} />
        ))}
      </div>
    </>
  );
}

export function UrlScreenshotSummary({
  screenshot,
  ...header
}: VisitHeaderProps & { readonly screenshot: string }) {
  const address = resolveS3Url(screenshot);
  const picture = address ? (
    <img src={address} alt={translate('screenshot')} />
  ) : (
    <Icon type={IconType.globe} size={IconSize.x4} />
  );
  return (
    <Halves {...header} picture={picture}>
      <UrlVisitSummary event={header.event} />
    </Halves>
  );
}

interface YoutubeVisitHeaderProps extends VisitHeaderProps {
  /** Nothing until they have come. */
  readonly items: readonly UrlDetailsEntry[] | undefined;
}

export function YoutubeVisitHeader({ items, ...header }: YoutubeVisitHeaderProps) {
  const picture = (
    <Icon type={IconType.youtube} family={IconFamily.brands} size={IconSize.x7} testId="youtube" />
  );
  return (
    <Halves {...header} picture={picture}>
      {items && (
        <>
          <Fact label={translate('Videos:')}>{filterVideoItems(items).length}</Fact>
          <Fact label={translate('Pages:')}>{filterWebItems(items).length}</Fact>
        </>
      )}
    </Halves>
  );
}
