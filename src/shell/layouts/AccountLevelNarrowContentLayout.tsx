/*
 * Frames an account page that has one action beside its title. On mobile, title and action go into
 * MobileHeader; on a desktop they form the heading above the content, under the header that
 * LayoutAreas supplies.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { MobileHeader } from '~/shell/chrome/titles/MobileHeader';
import { TitleWithActions, type TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { LayoutAreas, type LayoutProps } from './LayoutAreas';

interface AccountLevelNarrowContentLayoutProps extends LayoutProps {
  readonly titleAction?: TitleAction;
  /** On phones and tablets. */
  readonly onArrowBackClick?: () => void;
  readonly hasMobileBackground?: boolean;
}

function renderMobile({
  title,
  titleAction,
  onArrowBackClick,
  ...areas
}: AccountLevelNarrowContentLayoutProps) {
  // No selector is passed, so its area stays empty on mobile, whereas the desktop rendering gets
  // the default one.
  return (
    <LayoutAreas
      title={title}
      {...areas}
      header={
        <MobileHeader title={title} rightAction={titleAction} onArrowBackClick={onArrowBackClick} />
      }
    />
  );
}

/**
 * Leaves out onArrowBackClick, so a desktop shows no arrow back from this layout; a page that
 * needs one there must offer it in its content.
 */
function renderDesktop({
  className,
  title,
  titleAction,
  topBarSlot,
  children,
}: AccountLevelNarrowContentLayoutProps) {
  return (
    <LayoutAreas
      isDesktop
      title={title}
      className={className}
      topBarSlot={topBarSlot}
      heading={<TitleWithActions title={title} rightAction={titleAction} marginBottom="16" />}
    >
      {children}
    </LayoutAreas>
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
      mobile={renderMobile}
      desktop={renderDesktop}
    />
  );
}
