/*
 * Fills the areas of a desktop page for AccountLevelLayout and AccountLevelAdaptableContentLayout.
 * It picks out the props it needs, so those meant for mobile headers end here. Header and selector
 * are left to the defaults that LayoutAreas has for desktops.
 */
import { LayoutAreas, type LayoutProps } from './LayoutAreas';
import { PageTitleHeading } from './PageTitleHeading';
import { withoutPulling, type PullToRefresh } from './usePullToRefreshContent';

interface AccountLevelDesktopProps extends LayoutProps {
  readonly pullToRefresh?: PullToRefresh;
}

/** What the wide and the adaptable account pages look like on a desktop. */
export function AccountLevelDesktop({
  className,
  title,
  topBarSlot,
  pullToRefresh,
  children,
}: AccountLevelDesktopProps) {
  return (
    <LayoutAreas
      isDesktop
      title={title}
      className={className}
      topBarSlot={topBarSlot}
      pullToRefresh={withoutPulling(pullToRefresh)}
      heading={<PageTitleHeading marginBottom="16">{title}</PageTitleHeading>}
    >
      {children}
    </LayoutAreas>
  );
}
