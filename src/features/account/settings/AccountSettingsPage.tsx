/*
 * Brings together the parent's details, notifications, family settings and the ways to close the
 * account. Whether the parent has a master account shapes the page: an additional parent sees a
 * notice naming the owner and a way to close the additional account, while the first parent may
 * get the section for inviting others and, on iOS, the option to close the account. A separate
 * thunk loads the devices, invitations and parents into the store.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AdditionalParentSection } from '~/features/account/parents/AdditionalParentSection';
import { Card } from '~/kit/cards/Card';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { StyledHeader } from '~/kit/text/StyledHeader';
import { isIos } from '~/platform/platformId';
import { AccountLevelNarrowContentLayout } from '~/shell/layouts/AccountLevelNarrowContentLayout';
import { renderStrong } from '~/shell/widgets/renderStrong';
import {
  getMasterAccountName,
  hasMasterAccount,
  isMultiparentFeatureEnabled,
} from '~/state/account/accountSelectors';
import { fetchParentsOfFamily } from '~/state/account/accountThunks';
import { fetchInvitations } from '~/state/account/invitations/invitationsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { goBack } from '~/state/navigation/historyThunks';
import { AccountFields } from './AccountFields';
import { CloseAccount, CloseAdditionalParentAccount } from './CloseAccount';
import { FamilySettings } from './FamilySettings';
import { NotificationsToggles } from './NotificationsToggles';
import { SafeNetworksSetting } from './SafeNetworksSetting';
import './AccountSettingsPage.css';

/**
 * The three requests start together and don't wait for each other. The promise rejects as soon as
 * one of them fails, though the others still run to their end.
 */
export function load(): AppThunk<Promise<unknown>> {
  return (dispatch) =>
    Promise.all([
      dispatch(fetchDevices()),
      dispatch(fetchInvitations()),
      dispatch(fetchParentsOfFamily()),
    ]);
}

function AdditionalParentNotice() {
  const masterAccountName = useSelector(getMasterAccountName);
  return (
    <>
      <InstructionBlock
        block
        className={masterAccountName ? undefined : 'par-account-owner--awaited'}
        testId="closeAdditionalAccount--info"
      >
        {translate(
          "You are an additional parent in {1}{{masterAccountName}}{/1}'s {{shortName}} account:",
          // Unseen, a word of that length holds the room.
          { masterAccountName: masterAccountName || 'Somebody', 1: renderStrong },
        )}
      </InstructionBlock>
      <ContentSeparator spacing="16" />
    </>
  );
}

/** What belongs to the parent, not to a child. */
export function Page() {
  const dispatch = useAppDispatch();
  // Also decides between the two ways of closing an account, so they never show together.
  const isAdditionalParent = useSelector(hasMasterAccount);
  // The selector has to stay on the left of the &&: on the right, the hook would be skipped for
  // some parents, and React needs the same hooks in the same order on every render. With the
  // feature on, an additional parent still gets false.
  const canInvite = useSelector(isMultiparentFeatureEnabled) && !isAdditionalParent;

  return (
    <AccountLevelNarrowContentLayout
      title={translate('Your account')}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
    >
      <Card fullHeight fullWidth className="par-account-card">
        {isAdditionalParent && <AdditionalParentNotice />}
        <AccountFields />
        <section className="par-account-section">
          <StyledHeader type="h4" renderAs="h2">
            {translate('Notifications')}
          </StyledHeader>
          <NotificationsToggles />
        </section>
        {canInvite && <AdditionalParentSection />}
        <section className="par-account-section">
          <StyledHeader type="h3" renderAs="h2">
            {translate('Settings')}
          </StyledHeader>
          <FamilySettings />
          {isAdditionalParent && <CloseAdditionalParentAccount />}
          <SafeNetworksSetting />
        </section>
        {isIos() && !isAdditionalParent && <CloseAccount />}
      </Card>
    </AccountLevelNarrowContentLayout>
  );
}
