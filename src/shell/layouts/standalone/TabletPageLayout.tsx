/*
 * Lays out a page at tablet size: the header on top, and under it one element that holds
 * everything else and has the scrolling class unless `disableScroll` is set. With `columns` given,
 * the main content stands in a card between the slots before and after it; otherwise
 * `PageLayoutContent` takes it without any column markup. Both get the same options, slots and
 * scroller.
 */
import { useRef } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { PAGE_WIDTH } from './pageLayoutConfiguration';
import { PageLayoutCard, PageLayoutContent } from './PageLayoutContent';
import { PageLayoutHeader } from './PageLayoutHeader';
import type { PageLayoutVariantProps } from './pageLayoutVariant';

export function TabletPageLayout(props: PageLayoutVariantProps) {
  const { options, slots } = props;
  const { columns, fullHeightCard, removePaddings, disableScroll } = options;
  // Goes down with the content, because what is pulled to refresh has to know the element in which
  // it scrolls.
  const scroller = useRef<HTMLDivElement>(null);
  const isOneColumn = columns === 1;
  // With one column this is `false`, even if a child asked for the right side: React draws nothing
  // for it, and the columns get the centred class. Two columns with an empty right slot are
  // centred too.
  const right = !isOneColumn && slots.right;
  const content = { options, slots, scroller };

  return (
    <div className="par-page-layout--size-tablet">
      <PageLayoutHeader {...props} />
      <div
        ref={scroller}
        className={kitClassNames(
          'par-page-layout__content',
          !disableScroll && 'par-page-layout--scrolls',
          !removePaddings && 'par-page-layout__content--padded',
        )}
      >
        {columns ? (
          <div
            className={kitClassNames(
              'par-page-layout__columns',
              !right && 'par-page-layout__columns--centered',
            )}
          >
            <div className="par-page-layout__main">
              {slots.beforeCard}
              <FlexLayout
                mainaxis="column"
                width={isOneColumn ? PAGE_WIDTH.fullWidth : PAGE_WIDTH.small}
                maxWidth="100%"
                minHeight={fullHeightCard ? '100%' : '520'}
                className="par-page-layout__card-container"
              >
                <PageLayoutCard {...content} fullHeight={fullHeightCard} />
              </FlexLayout>
              {slots.afterCard}
            </div>
            {right}
          </div>
        ) : (
          <PageLayoutContent {...content} />
        )}
      </div>
    </div>
  );
}
