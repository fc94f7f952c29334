/*
 * Frames a child's page under two names: the title is what the header or heading shows, and
 * pageName is what LayoutAreas hands to MainContent. The arrow back works at every width, in the
 * header on mobile and beside the title on a desktop. The child's menu is a footer or a side bar
 * accordingly.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { KidLevelFooter } from '~/shell/chrome/navigation/KidLevelFooter';
import { KidsSelectorMobileContainer } from '~/shell/chrome/kidsSelector/KidsSelectorMobileContainer';
import { KidSideBarContainer } from '~/shell/chrome/navigation/KidSideBarContainer';
import { MobileHeaderContainer } from '~/shell/chrome/titles/MobileHeaderContainer';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { TitleWithBackAction } from '~/shell/chrome/titles/TitleWithBackAction';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import type { KidLevelLayoutProps } from './kidLevelProps';
import { LayoutAreas } from './LayoutAreas';

interface KidLevelWiderContentLayoutProps extends KidLevelLayoutProps {
  /** On desktops only; elsewhere the notifications stand there. */
  readonly titleAction?: TitleAction;
  readonly onArrowBackClick?: () => void;
  /** Names the page after the child, where the title does not. */
  readonly pageName?: ReactNode;
}

/**
 * The title stands in for pageName only when that is undefined; null or an empty string would be
 * passed on as given. A page with title "Rules" and no pageName therefore uses "Rules" in both
 * places.
 */
function KidLevelWiderContentMobileLayout({
  className,
  title,
  pageName = title,
  onArrowBackClick,
  withKidMenu,
  isKidMenuDisabled,
  hasMobileBottomBar,
  hasMobileBackground,
  topBarSlot,
  children,
}: KidLevelWiderContentLayoutProps) {
  return (
    <LayoutAreas
      title={pageName}
      className={className}
      header={<MobileHeaderContainer title={title} onArrowBackClick={onArrowBackClick} />}
      kidsSelector={<KidsSelectorMobileContainer />}
      topBarSlot={topBarSlot}
      footer={<KidLevelFooter {...{ withKidMenu, isKidMenuDisabled, hasMobileBottomBar }} />}
      hasMobileBackground={hasMobileBackground}
    >
      {children}
    </LayoutAreas>
  );
}

/**
 * The side bar is shown unless withKidMenu is false. Both mobile flags, hasMobileBackground and
 * hasMobileBottomBar, are left unread, so a page may set them without a change on desktops.
 */
function KidLevelWiderContentDesktopLayout({
  className,
  title,
  pageName = title,
  titleAction,
  onArrowBackClick,
  withKidMenu = true,
  isKidMenuDisabled,
  topBarSlot,
  children,
}: KidLevelWiderContentLayoutProps) {
  return (
    <LayoutAreas
      isDesktop
      title={pageName}
      className={className}
      sideBar={withKidMenu && <KidSideBarContainer disabled={isKidMenuDisabled} />}
      topBarSlot={topBarSlot}
      heading={
        <TitleWithBackAction
          title={title}
          rightAction={titleAction}
          onArrowBackClick={onArrowBackClick}
          marginBottom="16"
        />
      }
    >
      {children}
    </LayoutAreas>
  );
}

/** For a child's pages that lay out cards side by side, such as the rules. */
export function KidLevelWiderContentLayout({
  className,
  ...props
}: KidLevelWiderContentLayoutProps) {
  // The joined class comes after the spread, and className was taken out beforehand, so the
  // layout's own class is kept when the caller adds one.
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-kid-level-wider-content', className)}
      mobile={KidLevelWiderContentMobileLayout}
      desktop={KidLevelWiderContentDesktopLayout}
    />
  );
}
