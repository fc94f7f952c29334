/*
 * Frames an account page with the selector of children at every width. The mobile rendering brings
 * its own header and selector, while AccountLevelDesktop relies on the defaults of LayoutAreas.
 * The outer class is joined with the caller's before either rendering receives it.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { KidsSelectorMobileContainer } from '~/shell/chrome/kidsSelector/KidsSelectorMobileContainer';
import { MobileHeaderContainer } from '~/shell/chrome/titles/MobileHeaderContainer';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { AccountLevelDesktop } from './AccountLevelDesktop';
import { LayoutAreas, type LayoutProps } from './LayoutAreas';
import type { PullToRefresh } from './usePullToRefreshContent';

interface AccountLevelLayoutProps extends LayoutProps {
  readonly leftAction?: TitleAction;
  readonly hasMobileBackground?: boolean;
  /** On phones and tablets. */
  readonly pullToRefresh?: PullToRefresh;
}

/**
 * The left action is taken out for the header; the other props, pullToRefresh among them, go on to
 * LayoutAreas as they are. On desktops AccountLevelDesktop passes pullToRefresh through
 * withoutPulling first.
 */
function renderMobile({ title, leftAction, ...areas }: AccountLevelLayoutProps) {
  return (
    <LayoutAreas
      title={title}
      {...areas}
      header={<MobileHeaderContainer title={title} leftAction={leftAction} />}
      kidsSelector={<KidsSelectorMobileContainer />}
    />
  );
}

/** For pages about the whole family. */
export function AccountLevelLayout({ className, ...props }: AccountLevelLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-account-level', className)}
      mobile={renderMobile}
      desktop={AccountLevelDesktop}
    />
  );
}
