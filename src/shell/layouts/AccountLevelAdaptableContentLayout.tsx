/*
 * Frames an account page by handing the chooser a mobile and a desktop rendering of the same
 * props. The mobile one is built here around MobileHeader, while the desktop one is
 * AccountLevelDesktop, which reads neither the actions nor the background.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { MobileHeader } from '~/shell/chrome/titles/MobileHeader';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { AccountLevelDesktop } from './AccountLevelDesktop';
import { LayoutAreas, type LayoutProps } from './LayoutAreas';

interface AccountLevelAdaptableContentLayoutProps extends LayoutProps {
  readonly leftAction?: TitleAction;
  readonly onArrowBackClick?: () => void;
  readonly hasMobileBackground?: boolean;
}

function renderMobile({
  title,
  leftAction,
  onArrowBackClick,
  ...areas
}: AccountLevelAdaptableContentLayoutProps) {
  // Neither a selector of children nor a footer is given, so on mobile those stay empty. The
  // background, class, notices and content arrive through the spread areas.
  return (
    <LayoutAreas
      title={title}
      {...areas}
      header={
        <MobileHeader title={title} leftAction={leftAction} onArrowBackClick={onArrowBackClick} />
      }
    />
  );
}

/** For account pages whose content fills the height. */
export function AccountLevelAdaptableContentLayout({
  className,
  ...props
}: AccountLevelAdaptableContentLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-account-level-adaptable-content', className)}
      mobile={renderMobile}
      desktop={AccountLevelDesktop}
    />
  );
}
