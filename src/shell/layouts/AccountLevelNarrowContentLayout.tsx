import { kitClassNames } from '~/kit/base/classNames';
import { MobileHeader } from '~/shell/chrome/titles/MobileHeader';
import { TitleWithActions, type TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { DesktopAreas, MobileAreas, type LayoutProps } from './LayoutAreas';

interface AccountLevelNarrowContentLayoutProps extends LayoutProps {
  readonly titleAction?: TitleAction;
  /** On phones and tablets. */
  readonly onArrowBackClick?: () => void;
  readonly hasMobileBackground?: boolean;
}

function Mobile({
  title,
  titleAction,
  onArrowBackClick,
  ...areas
}: AccountLevelNarrowContentLayoutProps) {
  return (
    <MobileAreas
      title={title}
      {...areas}
      header={
        <MobileHeader title={title} rightAction={titleAction} onArrowBackClick={onArrowBackClick} />
      }
    />
  );
}

function Desktop({
  className,
  title,
  titleAction,
  topBarSlot,
  children,
}: AccountLevelNarrowContentLayoutProps) {
  return (
    <DesktopAreas
      title={title}
      className={className}
      topBarSlot={topBarSlot}
      heading={<TitleWithActions title={title} rightAction={titleAction} marginBottom="16" />}
    >
      {children}
    </DesktopAreas>
  );
}

/** For the pages of settings and lists of the account. */
export function AccountLevelNarrowContentLayout({
  className,
  ...props
}: AccountLevelNarrowContentLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-account-level-narrow-content', className)}
      mobile={Mobile}
      desktop={Desktop}
    />
  );
}
