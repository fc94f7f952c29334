/*
 * Frames a child's page with the selector and the child's navigation, which is a footer on mobile
 * and a side bar on a desktop. One set of props feeds both renderings, and each takes what it can
 * show.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { KidLevelFooter } from '~/shell/chrome/navigation/KidLevelFooter';
import { KidsSelectorMobileContainer } from '~/shell/chrome/kidsSelector/KidsSelectorMobileContainer';
import { KidSideBarContainer } from '~/shell/chrome/navigation/KidSideBarContainer';
import { MobileHeaderContainer } from '~/shell/chrome/titles/MobileHeaderContainer';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import type { KidLevelLayoutProps } from './kidLevelProps';
import { LayoutAreas } from './LayoutAreas';
import { withoutPulling, type PullToRefresh } from './usePullToRefreshContent';

interface DashboardLayoutProps extends KidLevelLayoutProps {
  /** On phones and tablets. */
  readonly pullToRefresh?: PullToRefresh;
}

/**
 * The three props of the menu are held back from the spread, since LayoutAreas does not know them,
 * and are handed together to KidLevelFooter.
 */
function renderMobile({
  title,
  withKidMenu,
  isKidMenuDisabled,
  hasMobileBottomBar,
  ...areas
}: DashboardLayoutProps) {
  return (
    <LayoutAreas
      title={title}
      {...areas}
      header={<MobileHeaderContainer title={title} />}
      kidsSelector={<KidsSelectorMobileContainer />}
      footer={<KidLevelFooter {...{ withKidMenu, isKidMenuDisabled, hasMobileBottomBar }} />}
    />
  );
}

function renderDesktop({
  className,
  title,
  isKidMenuDisabled,
  topBarSlot,
  pullToRefresh,
  children,
}: DashboardLayoutProps) {
  // The side bar is drawn without regard to withKidMenu; isKidMenuDisabled only disables it. The
  // h1 is there for screen readers, so the page keeps a heading though none is seen.
  return (
    <LayoutAreas
      isDesktop
      title={title}
      className={className}
      sideBar={<KidSideBarContainer disabled={isKidMenuDisabled} />}
      topBarSlot={topBarSlot}
      pullToRefresh={withoutPulling(pullToRefresh)}
      heading={<h1 className="rck-screen-reader-text">{title}</h1>}
    >
      {children}
    </LayoutAreas>
  );
}

/** For a child's own page, which shows no title on a desktop: the side bar has the name. */
export function KidLevelLayout({ className, ...props }: DashboardLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-kid-level', className)}
      mobile={renderMobile}
      desktop={renderDesktop}
    />
  );
}
