import { useEffect, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { RenderWhen } from '~/shell/screen/RenderWhen';
import { ScreenSize } from '~/shell/screen/screenSize';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { setProfileHeaderEditable } from '~/state/navigation/layoutSlice';
import { DesktopPageLayout } from './DesktopPageLayout';
import type { LayoutAction } from './LayoutPageTitle';
import { MobilePageLayout } from './MobilePageLayout';
import {
  mergeConfigurationForScreenSize,
  type PageLayoutConfiguration,
} from './pageLayoutConfiguration';
import { sortIntoSlots } from './pageLayoutSlots';
import { TabletPageLayout } from './TabletPageLayout';
import './PageLayout.css';

interface PageLayoutProps {
  readonly title?: ReactNode;
  /** On desktops. */
  readonly subtitle?: ReactNode;
  readonly actions?: readonly LayoutAction[];
  readonly configuration?: PageLayoutConfiguration;
  readonly isProfileEditable?: boolean;
  readonly className?: string;
  /** A `PlaceholderSlot` puts what it holds in a place of its own. */
  readonly children?: ReactNode;
}

const VARIANTS = [
  [ScreenSize.Desktop, DesktopPageLayout],
  [ScreenSize.Tablet, TabletPageLayout],
  [ScreenSize.Mobile, MobilePageLayout],
] as const;

const NO_CONFIGURATION: PageLayoutConfiguration = [];

/** The frame of pages that stand alone, such as signing in or setting up a device. */
export function PageLayout({
  title,
  subtitle,
  actions,
  configuration = NO_CONFIGURATION,
  isProfileEditable = true,
  className,
  children,
}: PageLayoutProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setProfileHeaderEditable(isProfileEditable));
  }, [dispatch, isProfileEditable]);

  const slots = sortIntoSlots(children);
  return (
    <div
      className={kitClassNames('par-page-layout-wrapper', className)}
      data-testid="PageLayoutWrapper"
    >
      {VARIANTS.map(([size, Variant]) => {
        const options = mergeConfigurationForScreenSize(configuration, size);
        return (
          <RenderWhen key={size} screenSize={size}>
            <Variant {...{ subtitle, actions, options, slots }} title={options.title ?? title} />
          </RenderWhen>
        );
      })}
    </div>
  );
}
