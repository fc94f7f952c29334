/*
 * Draws the notice bars that can stand above a child's dashboard, and maps each bar's name to its
 * component. The owner chooses a name, looks up the component and renders it with the same props
 * whichever bar it is. The bars turn facts into translated text, some with a link inside, and send
 * presses to thunks. Closing the alerts bar goes back to the owner, while the other bars that can
 * be closed dispatch their own dismissal.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { joinWithAnd } from '~/config/text/languageForms';
import { translate, type TranslationPart } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AlertBoxType } from '~/kit/cards/cardType';
import { IconType } from '~/kit/icons/iconType';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goTo } from '~/state/navigation/navigate';
import { openModal } from '~/state/navigation/openers/modals';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { dismissSafeNetworkCampaign } from '~/state/rules/safeNetworks/safeNetworksThunks';
import type { ProfileTopBar, TopBarFacts } from './chooseProfileTopBar';
import { NoticeBar } from './NoticeBar';
import { closeKeyboardMonitoringBar, reviewAlerts } from './topBarThunks';

/**
 * Gives translate a function for a numbered placeholder: in '{1}Review now{/1}' the words between
 * the marks become the text of the button.
 */
function link(onClick: () => void) {
  return (text: string): TranslationPart => (
    <TransparentButton inline className="par-notice-bar__link" onClick={onClick}>
      {text}
    </TransparentButton>
  );
}

/**
 * The singular text has its 1 written out and leaves the count unused; 3 gives '3 new alerts'. A
 * count of 0 would take the plural, but the chooser picks this bar only above 0.
 */
function formatUnreadAlertsText(count: number, onReview: () => void): ReactNode {
  const params = { count, 1: link(onReview) };
  return count === 1
    ? translate('1 new alert - {1}Review now{/1}', params)
    : translate('{{count}} new alerts - {1}Review now{/1}', params);
}

/**
 * Expects at least one name, which the chooser's condition for this bar ensures.
 */
function formatTamperingText(names: readonly string[]): string {
  return translate('Tampering detected - remove {{deviceName}} and reinstall', {
    deviceName: joinWithAnd(names),
  });
}

/**
 * Shared by all bars so that the table below can hold them under one type; a bar takes just the
 * props it needs.
 */
interface BarProps {
  readonly profileId: number;
  readonly facts: TopBarFacts;
  /**
   * Used by the alerts bar alone, whose closed state lives in the owner.
   */
  readonly onCloseAlerts: () => void;
}

/**
 * The count in the text is also what a press on the link reports, so tracking matches what was on
 * the screen.
 */
function UnreadAlertsBar({ profileId, facts: { alertsCount }, onCloseAlerts }: BarProps) {
  const dispatch = useAppDispatch();
  return (
    <NoticeBar
      type={AlertBoxType.warning}
      icon={IconType.exclamationTriangle}
      testId="topbar-unread-alerts"
      className="par-unread-alerts-top-bar"
      onClose={onCloseAlerts}
    >
      {formatUnreadAlertsText(alertsCount, () => dispatch(reviewAlerts(profileId, alertsCount)))}
    </NoticeBar>
  );
}

/**
 * Has no onClose and so no close icon: the bar stays until the facts change or a more urgent one
 * takes its place.
 */
function TamperingBar({ facts }: BarProps) {
  return (
    <NoticeBar
      type={AlertBoxType.error}
      icon={IconType.exclamationCircle}
      testId="topbar-tampering"
    >
      {formatTamperingText(facts.tamperedDevices)}
    </NoticeBar>
  );
}

/**
 * Closing stores a profile option, which the facts read back as dismissed.
 */
function KeyboardMonitoringBar({ profileId }: BarProps) {
  const dispatch = useAppDispatch();
  return (
    <NoticeBar
      type={AlertBoxType.warning}
      icon={IconType.exclamationTriangle}
      testId="topbar-keyboard-monitoring"
      onClose={() => dispatch(closeKeyboardMonitoringBar(profileId))}
    >
      {translate('Keyboard monitoring is off. Open the Kids App to turn protection back on.')}
    </NoticeBar>
  );
}

/**
 * Can't be closed either; it goes once the profile is delegated or no longer eligible. The link
 * leads to the rules of this same child.
 */
function DelegationBar({ profileId }: BarProps) {
  const dispatch = useAppDispatch();
  return (
    <NoticeBar
      type={AlertBoxType.info}
      icon={IconType.rocketLaunch}
      testId="topbar-delegation"
      className="par-delegation-top-bar"
    >
      {translate(
        'Want to apply rules on school devices to extend protection and visibility? {1}Set up now{/1}',
        { 1: link(() => dispatch(goTo(`/profiles/${profileId}/rules`))) },
      )}
    </NoticeBar>
  );
}

/**
 * Reads the profile itself, as the facts hold no name. The dismissal goes by uid, not by the
 * numeric id that the other bars use.
 */
function SafeNetworkBar({ profileId }: BarProps) {
  const dispatch = useAppDispatch();
  const { uid, name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  return (
    <NoticeBar
      type={AlertBoxType.info}
      icon={IconType.wifi}
      testId="topbar-safe-network"
      className="par-safe-network-top-bar"
      onClose={() => void dispatch(dismissSafeNetworkCampaign(uid))}
    >
      {translate(
        '{{childName}} has connected to a School Safe Network for the first time. {1}Learn more{/1}',
        { childName: name, 1: link(() => dispatch(openModal('modal/SafeNetworkAllowModal'))) },
      )}
    </NoticeBar>
  );
}

/**
 * The Record type demands an entry for every bar name, so a new one fails to compile until it has
 * a component. Render the entries as elements rather than calling them, since some use hooks.
 */
export const NOTICE_BARS: Readonly<Record<ProfileTopBar, (props: BarProps) => ReactNode>> = {
  unreadAlerts: UnreadAlertsBar,
  tampering: TamperingBar,
  keyboardMonitoringOff: KeyboardMonitoringBar,
  delegation: DelegationBar,
  safeNetwork: SafeNetworkBar,
};
