/*
 * Frames a child's page with a visible title and an optional action. Unlike KidLevelLayout, it
 * lets the page leave out the selector at every width and the side bar on a desktop, and it passes
 * pullToRefresh on unchanged in both renderings.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { KidLevelFooter } from '~/shell/chrome/navigation/KidLevelFooter';
import { KidsSelectorMobileContainer } from '~/shell/chrome/kidsSelector/KidsSelectorMobileContainer';
import { KidSideBarContainer } from '~/shell/chrome/navigation/KidSideBarContainer';
import { MobileHeader } from '~/shell/chrome/titles/MobileHeader';
import { MobileHeaderContainer } from '~/shell/chrome/titles/MobileHeaderContainer';
import { TitleWithActions, type TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import type { KidLevelLayoutProps } from './kidLevelProps';
import { LayoutAreas } from './LayoutAreas';
import type { PullToRefresh } from './usePullToRefreshContent';

interface KidLevelNarrowContentLayoutProps extends KidLevelLayoutProps {
  /** On phones it takes the place of the notifications. */
  readonly titleAction?: TitleAction;
  /**
   * Shown unless this is false.
   */
  readonly withKidSelector?: boolean;
  readonly pullToRefresh?: PullToRefresh;
}

/**
 * The selector needs its default here, because the element is built in this function: an undefined
 * flag would draw none. withKidMenu has no default, so KidLevelFooter receives undefined when the
 * page says nothing.
 */
function renderMobile({
  title,
  titleAction,
  withKidSelector = true,
  withKidMenu,
  isKidMenuDisabled,
  hasMobileBottomBar,
  ...areas
}: KidLevelNarrowContentLayoutProps) {
  return (
    <LayoutAreas
      title={title}
      {...areas}
      header={
        titleAction ? (
          <MobileHeader title={title} rightAction={titleAction} />
        ) : (
          <MobileHeaderContainer title={title} />
        )
      }
      kidsSelector={withKidSelector && <KidsSelectorMobileContainer />}
      footer={<KidLevelFooter {...{ withKidMenu, isKidMenuDisabled, hasMobileBottomBar }} />}
    />
  );
}

/**
 * Here withKidSelector may stay undefined, as LayoutAreas then falls back to true. The menu is the
 * other way round: its default must stand here, where the side bar is built. With withKidMenu
 * false, the area of the side bar remains but is empty.
 */
function renderDesktop({
  className,
  title,
  titleAction,
  withKidSelector,
  withKidMenu = true,
  isKidMenuDisabled,
  topBarSlot,
  pullToRefresh,
  children,
}: KidLevelNarrowContentLayoutProps) {
  return (
    <LayoutAreas
      isDesktop
      title={title}
      className={className}
      withKidSelector={withKidSelector}
      sideBar={withKidMenu && <KidSideBarContainer disabled={isKidMenuDisabled} />}
      topBarSlot={topBarSlot}
      heading={<TitleWithActions title={title} rightAction={titleAction} marginBottom="32" />}
      pullToRefresh={pullToRefresh}
    >
      {children}
    </LayoutAreas>
  );
}

/** For a child's pages that are read from top to bottom, such as the timeline. */
export function KidLevelNarrowContentLayout({
  className,
  ...props
}: KidLevelNarrowContentLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-kid-level-narrow-content', className)}
      mobile={renderMobile}
      desktop={renderDesktop}
    />
  );
}
