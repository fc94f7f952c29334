import { useRef } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { LayoutPageTitle } from './LayoutPageTitle';
import { PAGE_WIDTH, type PageLayoutOptions } from './pageLayoutConfiguration';
import { PageLayoutCard } from './PageLayoutContent';
import type { PageLayoutVariantProps } from './pageLayoutVariant';

function chooseWidth({ columns, mainReducedSize, mainExtendedSize }: PageLayoutOptions) {
  if (columns !== 1) return PAGE_WIDTH.small;
  if (mainReducedSize) return PAGE_WIDTH.reduced;
  return mainExtendedSize ? PAGE_WIDTH.fullWidth : PAGE_WIDTH.big;
}

export function DesktopPageLayout({
  title,
  subtitle,
  actions,
  options,
  slots,
}: PageLayoutVariantProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const { columns, cardCentered, addMarginTopToCenter, hidePageTitle, disableScroll } = options;
  const width = chooseWidth(options);
  const right = columns !== 1 && slots.right;

  return (
    <div
      ref={scroller}
      className={kitClassNames(
        'par-page-layout par-page-layout--size-desktop',
        !disableScroll && 'par-page-layout--scrolls',
      )}
    >
      {!hidePageTitle && (
        <FlexLayout
          mainaxis="column"
          crossaxisAlignment={right ? 'flex-start' : 'center'}
          marginBottom="40"
        >
          {slots.beforePageTitle && (
            <FlexLayout width={width} maxWidth="100%" marginTop="56">
              {slots.beforePageTitle}
            </FlexLayout>
          )}
          <FlexLayout mainaxis="column" width={width} maxWidth="100%">
            <LayoutPageTitle
              title={title}
              subtitle={subtitle}
              actions={actions}
              centered={options.titleCentered}
              customPageTitle={slots.pageTitle}
            />
          </FlexLayout>
          {slots.afterPageTitle && (
            <FlexLayout width={width} maxWidth="100%">
              {slots.afterPageTitle}
            </FlexLayout>
          )}
        </FlexLayout>
      )}
      <div
        className={kitClassNames(
          'par-page-layout__columns',
          !right && cardCentered !== false && 'par-page-layout__columns--centered',
          addMarginTopToCenter && 'par-page-layout__columns--lower',
        )}
      >
        <div
          className={kitClassNames(
            'par-page-layout__content',
            cardCentered && 'par-page-layout__content--centered',
          )}
        >
          {slots.beforeCard}
          <FlexLayout
            mainaxis="column"
            width={width}
            maxWidth="100%"
            minHeight="520"
            className="par-page-layout__card-container"
          >
            <PageLayoutCard {...{ options, slots, scroller }} />
          </FlexLayout>
          {slots.afterCard}
        </div>
        {right && <div className="par-page-layout__right">{right}</div>}
      </div>
    </div>
  );
}
