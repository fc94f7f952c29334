import { useRef } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { SafeArea } from '~/kit/layout/SafeArea';
import { PageLayoutContent } from './PageLayoutContent';
import { PageLayoutHeader } from './PageLayoutHeader';
import type { PageLayoutVariantProps } from './pageLayoutVariant';

const BANNER = 'MobilePageLayout__card-banner';

export function MobilePageLayout(props: PageLayoutVariantProps) {
  const { options, slots } = props;
  const { removePaddings, disableScroll, useNonFlexLayout } = options;
  const scroller = useRef<HTMLDivElement>(null);

  return (
    <div className="par-page-layout par-page-layout--size-mobile">
      <PageLayoutHeader {...props} />
      {slots.beforeCard}
      <div
        ref={scroller}
        className={kitClassNames(
          'par-page-layout__content',
          !disableScroll && 'par-page-layout--scrolls',
          !removePaddings && 'par-page-layout__content--padded',
          useNonFlexLayout && 'par-page-layout__content--block',
        )}
        style={{ background: options.mainColumnBackgroundColor ?? 'white' }}
      >
        <PageLayoutContent
          {...{ options, slots, scroller }}
          bannerClassName={kitClassNames(BANNER, removePaddings && `${BANNER}--no-paddings`)}
        />
      </div>
      {slots.afterCard}
      <SafeArea />
    </div>
  );
}
