/*
 * Fills the footer area of a child's pages with the mobile navigation bar or, when the menu is
 * disabled or not wanted, with an empty element that keeps the area's class.
 */
import { MobileNavigationBarContainer } from './MobileNavigationBarContainer';

interface KidLevelFooterProps {
  readonly isKidMenuDisabled?: boolean | undefined;
  readonly withKidMenu?: boolean | undefined;
  readonly hasMobileBottomBar?: boolean | undefined;
}

const className = 'par-layout__area--footer';

export function KidLevelFooter({
  isKidMenuDisabled = false,
  withKidMenu = true,
  hasMobileBottomBar = true,
}: KidLevelFooterProps) {
  if (isKidMenuDisabled || !withKidMenu) return <div className={className} />;
  return <MobileNavigationBarContainer className={className} isMenuVisible={hasMobileBottomBar} />;
}
