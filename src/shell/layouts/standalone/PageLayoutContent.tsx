import { cloneElement, type ReactNode, type RefObject } from 'react';
import { Card } from '~/kit/cards/Card';
import type { PageLayoutOptions } from './pageLayoutConfiguration';
import type { PageLayoutSlots } from './pageLayoutSlots';

interface PageLayoutContentProps {
  readonly options: PageLayoutOptions;
  readonly slots: PageLayoutSlots;
  /** The element in which the page scrolls. */
  readonly scroller: RefObject<HTMLElement | null>;
  readonly bannerClassName?: string;
}

/** The page's own content, with what belongs directly above and below it. */
export function PageLayoutContent({
  options: { pullToRefresh },
  slots: { cardBanner, beforePullRefresh, main, afterPullRefresh },
  scroller,
  bannerClassName = 'par-page-layout__banner',
}: PageLayoutContentProps) {
  return (
    <>
      {cardBanner && <div className={bannerClassName}>{cardBanner}</div>}
      {beforePullRefresh}
      {pullToRefresh
        ? cloneElement(pullToRefresh, { getScrollContainer: () => scroller.current }, main)
        : main}
      {afterPullRefresh}
    </>
  );
}

interface PageLayoutCardProps extends PageLayoutContentProps {
  readonly fullHeight?: boolean;
}

/** The same inside a card, when the page asks for one. */
export function PageLayoutCard({ fullHeight, ...content }: PageLayoutCardProps): ReactNode {
  const { options, slots } = content;
  if (!options.mainInsideCard) return <PageLayoutContent {...content} />;

  const { cardBanner, ...others } = slots;
  return (
    <Card
      fullWidth
      fullHeight={fullHeight}
      className="par-page-layout__card"
      header={cardBanner ? { banner: <>{cardBanner}</> } : undefined}
    >
      <PageLayoutContent {...content} slots={{ ...others, cardBanner: null }} />
    </Card>
  );
}
