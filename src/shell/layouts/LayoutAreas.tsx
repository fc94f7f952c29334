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

interface AreasProps extends Omit<LayoutProps, 'title'> {
  readonly header: ReactNode;
  readonly kidsSelector?: ReactNode;
  readonly sideBar?: ReactNode;
  /** Brings the class of its own area. */
  readonly footer?: ReactNode;
}

function LayoutAreas({
  className,
  header,
  kidsSelector,
  sideBar,
  topBarSlot,
  footer,
  children,
}: AreasProps) {
  return (
    <div className={className}>
      <div className="par-layout__area--header">{header}</div>
      <div className="par-layout__area--kids-selector">{kidsSelector}</div>
      <div className="par-layout__area--side-bar">{sideBar}</div>
      <aside className="par-layout__area--top-bar">{topBarSlot}</aside>
      {children}
      {footer}
    </div>
  );
}

interface MobileAreasProps extends Omit<AreasProps, 'sideBar'> {
  readonly title: ReactNode;
  readonly hasMobileBackground?: boolean;
  readonly pullToRefresh?: PullToRefresh;
}

export function MobileAreas({
  title,
  hasMobileBackground = false,
  pullToRefresh,
  children,
  ...areas
}: MobileAreasProps) {
  const { content, pullRef } = usePullToRefreshContent({ pullToRefresh, children });
  return (
    <LayoutAreas {...areas}>
      <MainContent title={title} ref={pullRef} className={hasMobileBackground && 'with-background'}>
        {content}
      </MainContent>
    </LayoutAreas>
  );
}

interface DesktopAreasProps extends Omit<AreasProps, 'header' | 'kidsSelector' | 'footer'> {
  readonly title: ReactNode;
  readonly withKidSelector?: boolean;
  readonly pullToRefresh?: PullToRefresh;
  /** Stands above the content and is not pulled with it. */
  readonly heading?: ReactNode;
}

export function DesktopAreas({
  title,
  withKidSelector = true,
  pullToRefresh,
  heading,
  children,
  ...areas
}: DesktopAreasProps) {
  const { content, pullRef } = usePullToRefreshContent({ pullToRefresh, children });
  return (
    <LayoutAreas
      {...areas}
      header={<ParentsTopBarContainer accountMenuActive={false} />}
      kidsSelector={withKidSelector && <KidsSelectorDesktopContainer />}
    >
      <MainContent title={title} ref={pullRef}>
        <div className="par-layout__innerContent">
          {heading}
          {content}
        </div>
      </MainContent>
    </LayoutAreas>
  );
}
