import type { LayoutProps } from './LayoutAreas';

/** What the pages about one child have in common. */
export interface KidLevelLayoutProps extends LayoutProps {
  /** The menu of the child's sections: a side bar on desktops, else a bar at the bottom. */
  readonly withKidMenu?: boolean;
  readonly isKidMenuDisabled?: boolean;
  readonly hasMobileBottomBar?: boolean;
  readonly hasMobileBackground?: boolean;
}
