import { DesktopAreas, type LayoutProps } from './LayoutAreas';
import { PageTitleHeading } from './PageTitleHeading';

/** What the wide and the adaptable account pages look like on a desktop. */
export function AccountLevelDesktop({ className, title, topBarSlot, children }: LayoutProps) {
  return (
    <DesktopAreas
      title={title}
      className={className}
      topBarSlot={topBarSlot}
      heading={<PageTitleHeading marginBottom="16">{title}</PageTitleHeading>}
    >
      {children}
    </DesktopAreas>
  );
}
