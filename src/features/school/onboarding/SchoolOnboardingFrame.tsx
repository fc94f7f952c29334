import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { LegacyDesktopLayout } from '~/shell/chrome/LegacyDesktopLayout';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { SingleCardLayout } from '~/shell/layouts/standalone/SingleCardLayout';
import { usePageTitle } from '~/shell/layouts/usePageTitle';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openAccountMoreForOnboarding } from './onboardingNavigation';
import './SchoolOnboardingFrame.css';

interface SchoolOnboardingFrameProps {
  /** Takes the place of the menu. */
  readonly onGoBack?: () => void;
  readonly children: ReactNode;
}

function DesktopFrame({ onGoBack, children }: SchoolOnboardingFrameProps) {
  usePageTitle(translate('Set up'));
  return (
    <LegacyDesktopLayout>
      <SingleCardLayout>
        <main className="par-school-onboarding">
          <h1 className="rck-screen-reader-text">{translate('Set up')}</h1>
          {onGoBack && (
            <TransparentButton
              className="par-school-onboarding__back"
              testId="go-back"
              onClick={onGoBack}
            >
              <Icon type={IconType.arrowLeft} />
              {translate('Back')}
            </TransparentButton>
          )}
          {children}
        </main>
      </SingleCardLayout>
    </LegacyDesktopLayout>
  );
}

/** One step on its own, without the family's navigation around it. */
export function SchoolOnboardingFrame({ onGoBack, children }: SchoolOnboardingFrameProps) {
  const dispatch = useAppDispatch();
  const { isDesktop } = useScreenSize();
  if (isDesktop) return <DesktopFrame onGoBack={onGoBack}>{children}</DesktopFrame>;
  return (
    <AccountLevelAdaptableContentLayout
      title={translate('Set up')}
      leftAction={{
        icon: <Icon type={IconType.bars} size={IconSize.sm} color={IconColor.black} />,
        label: translate('More'),
        onClick: () => dispatch(openAccountMoreForOnboarding()),
      }}
      onArrowBackClick={onGoBack}
      hasMobileBackground
    >
      <div className="par-school-onboarding">{children}</div>
    </AccountLevelAdaptableContentLayout>
  );
}
