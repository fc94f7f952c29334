import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { isBrowser, isIos } from '~/platform/platformId';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goBack } from '~/state/navigation/historyThunks';
import { BuildSection, KidNotificationSection, ShellBuildSection } from './BuildSections';
import { ExperimentsSection, RatingSection } from './ChoicesSections';
import { DialogsSection } from './DialogsSection';
import { ErrorsSection } from './ErrorsSection';
import { LiveActivityTestPanel } from './LiveActivityTestPanel';
import { ScreensSections, ToastsSection } from './OpenersSections';
import { ApiOptionsSection, StorageSection } from './StorageSections';
import './DiagnosticsPage.css';

// Only support and testers come here: the texts stay English.

function Warning() {
  return (
    <AlertBox type={AlertBoxType.warning} fullWidth>
      <Text variant="title-3-semibold" renderAs="h2">
        ⚠️ DIAGNOSTICS
      </Text>
      <p>Don&apos;t worry, you didn&apos;t break anything.</p>
      <p>
        Here you can find some information about the app version, perhaps for help from customer
        support.
      </p>
      <p>
        You can go back anytime. To get rid of this screen, click &quot;Edit&quot; and change the
        name or year.
      </p>
    </AlertBox>
  );
}

/** What support asks for, and the means to bring the app into any state. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  const isApp = !isBrowser();
  return (
    <InternalPagesLayout
      title="Diagnostics"
      onArrowBackClick={() => dispatch(goBack())}
      titleAction={{
        icon: <Icon type={IconType.edit} size={IconSize.lg} color={IconColor.black} />,
        label: 'Edit',
        onClick: () => dispatch(openDrawer({ drawer: 'EditProfile', params: { profileId } })),
      }}
    >
      <div className="par-diagnostics">
        <Warning />
        <BuildSection />
        {isApp && <ShellBuildSection />}
        <ApiOptionsSection />
        <StorageSection />
        <ErrorsSection />
        <DialogsSection profileId={profileId} />
        <ToastsSection />
        <KidNotificationSection />
        <ExperimentsSection />
        {isApp && <RatingSection />}
        <ScreensSections />
        {isIos() && <LiveActivityTestPanel />}
      </div>
    </InternalPagesLayout>
  );
}
