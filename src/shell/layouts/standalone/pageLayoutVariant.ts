import type { ReactNode } from 'react';
import type { LayoutAction } from './LayoutPageTitle';
import type { PageLayoutOptions } from './pageLayoutConfiguration';
import type { PageLayoutSlots } from './pageLayoutSlots';

/** What the page's frame is given for each size of the window. */
export interface PageLayoutVariantProps {
  readonly title: ReactNode;
  readonly subtitle: ReactNode;
  readonly actions: readonly LayoutAction[] | undefined;
  readonly options: PageLayoutOptions;
  readonly slots: PageLayoutSlots;
}
