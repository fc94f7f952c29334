import type { ReactNode } from 'react';
import { KidsSelectorDesktopContainer } from '~/shell/chrome/kidsSelector/KidsSelectorDesktopContainer';
import { ParentsTopBarContainer } from '~/shell/chrome/ParentsTopBarContainer';
import { MainContent } from './MainContent';
import { usePullToRefreshContent, type PullToRefresh } from './usePullToRefreshContent';
import './LayoutAreas.css';

/** What every page may give to its layout. */
export interface LayoutProps {
  readonly className?: string;
  readonly title?: ReactNode;
  /** Notices above the content. */
  readonly topBarSlot?: ReactNode;
  readonly children?: ReactNode;
}

interface LayoutAreasProps extends LayoutProps {
  readonly title: ReactNode;
  /** A desktop has the same header and selector on every page, and no footer. */
  readonly isDesktop?: boolean;
  readonly header?: ReactNode;
  readonly kidsSelector?: ReactNode;
  /** Brings the class of its own area. */
  readonly footer?: ReactNode;
  readonly hasMobileBackground?: boolean;
  /** On desktops. */
  readonly withKidSelector?: boolean;
  readonly sideBar?: ReactNode;
  /** Stands above the content and is not pulled with it. */
  readonly heading?: ReactNode;
  readonly pullToRefresh?: PullToRefresh;
}

/** The content has the same place at every width, so it keeps what was entered when that changes. */
export function LayoutAreas({
  className,
  title,
  isDesktop = false,
  withKidSelector = true,
  header = isDesktop && <ParentsTopBarContainer accountMenuActive={false} />,
  kidsSelector = isDesktop && withKidSelector && <KidsSelectorDesktopContainer />,
  sideBar,
  topBarSlot,
  heading,
  footer,
  hasMobileBackground = false,
  pullToRefresh,
  children,
}: LayoutAreasProps) {
  const { content, pullRef } = usePullToRefreshContent({ pullToRefresh, children });
  return (
    <div className={className}>
      <div className="par-layout__area--header">{header}</div>
      <div className="par-layout__area--kids-selector">{kidsSelector}</div>
      <div className="par-layout__area--side-bar">{sideBar}</div>
      <aside className="par-layout__area--top-bar">{topBarSlot}</aside>
      <MainContent title={title} ref={pullRef} className={hasMobileBackground && 'with-background'}>
        <div className="par-layout__innerContent">
          {heading}
          {content}
        </div>
      </MainContent>
      {footer}
    </div>
  );
}
