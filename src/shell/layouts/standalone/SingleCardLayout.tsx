import type { ReactNode } from 'react';
import { BrandLogo, BrandLogoImage } from '~/shell/chrome/BrandLogo';
import maskPicture from '~/shell/illustrations/mask.svg';
import { ScreenSize } from '~/shell/screen/screenSize';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { PageLayout } from './PageLayout';
import type { PageLayoutConfiguration } from './pageLayoutConfiguration';
import './SingleCardLayout.css';

const CONFIGURATION: PageLayoutConfiguration = [
  { screenSize: ScreenSize.All, hidePageTitle: true, hideHeader: true },
  { screenSize: ScreenSize.TabletOrDesktop, columns: 2, mainInsideCard: true },
  { screenSize: ScreenSize.Desktop, cardCentered: true, addMarginTopToCenter: true },
];

/** One card under the logo, for pages outside the family's frame. */
export function SingleCardLayout({ children }: { readonly children?: ReactNode }) {
  const { isDesktop, isScreenSizeResolved } = useScreenSize();

  return (
    <div className="par-single-layout">
      <header className="par-single-layout__header">
        {isScreenSizeResolved && (
          <div className="par-single-layout__logo">
            {isDesktop ? <BrandLogo /> : <BrandLogoImage />}
          </div>
        )}
      </header>
      <PageLayout configuration={CONFIGURATION}>{children}</PageLayout>
      {isDesktop && <img className="par-single-layout__mask" src={maskPicture} alt="" />}
    </div>
  );
}
