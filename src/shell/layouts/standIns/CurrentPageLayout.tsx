import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { getMenuLabelForPath } from '~/state/navigation/routingSelectors';
import { getCurrentProfile, getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { AccountLevelLayout } from '~/shell/layouts/AccountLevelLayout';
import { AccountLevelNarrowContentLayout } from '~/shell/layouts/AccountLevelNarrowContentLayout';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import { KidLevelLayout } from '~/shell/layouts/KidLevelLayout';
import { KidLevelNarrowContentLayout } from '~/shell/layouts/KidLevelNarrowContentLayout';
import { KidLevelWiderContentLayout } from '~/shell/layouts/KidLevelWiderContentLayout';
import { getPageFrame } from './pageFrame';

interface CurrentPageLayoutProps {
  readonly hasMobileBackground?: boolean;
  /** Where only the page itself knows its title. */
  readonly unknownTitle?: ReactNode;
  readonly children: ReactNode;
}

/** Frames what stands in for a page as the page itself would, with the ways to all others. */
export function CurrentPageLayout({ unknownTitle, ...content }: CurrentPageLayoutProps) {
  const dispatch = useAppDispatch();
  const { isDesktop } = useScreenSize();
  const frame = useSelector(getPageFrame);
  const menuLabel = useSelector(getMenuLabelForPath);
  const profileId = useSelector(getCurrentProfileId) ?? '';
  const childName = useSelector(getCurrentProfile)?.name;

  switch (frame) {
    case 'family':
      return <AccountLevelLayout title={translate(menuLabel)} {...content} />;
    case 'children':
    case 'locator':
      return (
        <AccountLevelAdaptableContentLayout
          title={translate(frame === 'children' ? 'Profiles' : menuLabel)}
          onArrowBackClick={() => dispatch(goBack())}
          {...content}
          hasMobileBackground
        />
      );
    case 'belowFamily':
      return (
        <AccountLevelNarrowContentLayout
          title={unknownTitle}
          onArrowBackClick={() => dispatch(goBack())}
          {...content}
          hasMobileBackground
        />
      );
    case 'dashboard':
      return <KidLevelLayout title={translate('Dashboard')} {...content} />;
    case 'belowDashboard':
      return (
        <KidLevelWiderContentLayout
          title={childName}
          onArrowBackClick={() => dispatch(goBack())}
          {...content}
        />
      );
    case 'timeline':
      return (
        <KidLevelNarrowContentLayout
          title={translate('Activity Timeline')}
          {...content}
          hasMobileBackground
        />
      );
    case 'rules':
      return <KidLevelWiderContentLayout title={translate('Rules')} {...content} />;
    case 'belowRules':
      return (
        <InternalPagesLayout
          title={unknownTitle}
          onArrowBackClick={() => dispatch(goTo(`/profiles/${profileId}/rules`))}
        >
          {content.children}
        </InternalPagesLayout>
      );
    case 'more':
      return (
        <KidLevelNarrowContentLayout withKidSelector={isDesktop} {...content} hasMobileBackground />
      );
  }
}
