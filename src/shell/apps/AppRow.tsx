import type { ReactNode } from 'react';
import { ExpandCollapseRowItem } from '~/kit/expand/ExpandCollapseRowItem';
import { AppCardSubtitle } from './AppCardSubtitle';
import { AppIcon } from './AppIcon';
import type { ListedApp } from './listedApp';

interface AppRowProps {
  readonly app: ListedApp;
  /** What one can do with the app. */
  readonly rightElement?: ReactNode;
  readonly isDisabled?: boolean;
  /** Makes icon and name a button. */
  readonly onInfoActionClick?: (() => void) | undefined;
  readonly className?: string;
  readonly testId?: string;
}

/** An app in a list: icon, name, platform and age. */
export function AppRow({ app, ...row }: AppRowProps) {
  return (
    <ExpandCollapseRowItem
      {...row}
      icon={<AppIcon app={app} testId={`app-icon-${app.name}`} />}
      title={app.name}
      subtitle={<AppCardSubtitle app={app} />}
    />
  );
}
