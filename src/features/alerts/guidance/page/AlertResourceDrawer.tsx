/*
 * Shows the guidance page for one alert category inside a drawer, passing on the category and
 * severity it was opened with.
 */
import { translate } from '~/config/translate';
import { LeaveDrawer } from '~/features/alerts/guidance/LeaveDrawer';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { isAlertResourceCategory, type GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { GuidancePage } from './GuidancePage';

/**
 * Whoever opens the drawer supplies both values; severity may be null but must be given.
 */
interface AlertResourceParams {
  readonly category: GuidanceCategory;
  /** Of the alert that led here. */
  readonly severity: number | null;
}

/** What an alert may mean, how to talk about it, and who can help. */
export function AlertResourceDrawer({
  params: { category, severity },
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<AlertResourceParams>) {
  // Checked before anything else is drawn, so GuidancePage only receives categories that pass. The
  // fallback gets the close callback, not the one for going back.
  if (!isAlertResourceCategory(category)) return <LeaveDrawer onLeave={onDrawerClose} />;
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader title={translate('Alert resources')} onGoBack={onDrawerGoBack} />
      <DrawerBody noSidePaddings paddingBottom="0" className="par-guidance">
        <GuidancePage category={category} severity={severity} />
      </DrawerBody>
    </DrawerContainer>
  );
}
