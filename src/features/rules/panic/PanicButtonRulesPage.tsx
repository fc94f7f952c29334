import { useSelector } from 'react-redux';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { RulePage } from '~/features/rules/page/RulePage';
import { RuleSwitch } from '~/features/rules/page/RuleSwitch';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { trackGaEvent } from '~/observers/webAnalytics';
import { isIos } from '~/platform/platformId';
import { RouterLink } from '~/shell/chrome/RouterLink';
import type { PageProps } from '~/shell/router/routeTypes';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isPanicEnabled } from '~/state/rules/contacts/callRuleSelectors';
import { fetchContactsIfNeeded } from '~/state/rules/contacts/contactsThunks';
import type { PanicRulesRecord } from '~/state/rules/profileRulesRecord';
import {
  openTrustedContactInvitation,
  receiveOnPanicPage,
  togglePanicButton,
} from './panicRulesThunks';
import { TrustedContacts } from './TrustedContacts';
import './PanicButtonRulesPage.css';

const { public_site } = tenant.tenant.marketing;

function PanicRulesHelp() {
  const dispatch = useAppDispatch();
  if (isIos()) return null;
  return (
    <TransparentButton
      className="par-panic-rules__more-info"
      testId="panic-button-rules__android__more-info"
      aria-label={translate('More information')}
      onClick={() => {
        const src = public_site.how_to_setup_brevanta_panic_button_mobile_devices;
        dispatch(navigate()({ type: 'external:public:site', src }));
        trackGaEvent('panic-button', 'click', 'more-info');
      }}
    >
      <Icon type={IconType.questionCircle} color={IconColor.secondary} />
    </TransparentButton>
  );
}

interface PanicRulesProps {
  readonly profileId: string;
  readonly rules: PanicRulesRecord;
}

function PanicRules({ profileId, rules }: PanicRulesProps) {
  const dispatch = useAppDispatch();
  const { name: profileName } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, profileId),
  );
  return (
    <>
      <RuleSwitch
        id="SwitchPanicButton"
        label={translate('Enable Panic Button')}
        isOn={rules.enabled}
        onChange={(isOn) => dispatch(togglePanicButton(profileId, isOn))}
      />
      <InstructionBlock>
        {translate(
          "Shows a Panic Button inside the {{shortName}} app on {{profileName}}'s Android phone that can send alerts to Trusted Contacts.",
          { profileName },
        )}
        <PanicRulesHelp />
      </InstructionBlock>
      <div className="par-panic-rules__contacts">
        <GroupHeader
          helpUrl={`/profiles/${profileId}/rules/panicButtonRules/modal/TrustedContactsLegendModal`}
          useAsLink={RouterLink}
        >
          {translate("{{profileName}}'s Trusted Contacts", { profileName })}
        </GroupHeader>
        <TrustedContacts profileId={profileId} rules={rules} />
      </div>
    </>
  );
}

/** The alarm that a child can raise, and who hears it. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  const isEnabled = useSelector((state: RootState) => isPanicEnabled(state, profileId));
  return (
    <RulePage
      title={translate('Panic Button')}
      profileId={profileId}
      footer={
        <Button
          size={ButtonSize.medium}
          disabled={!isEnabled}
          onClick={() => dispatch(openTrustedContactInvitation(profileId))}
        >
          {translate('invite trusted contact')}
        </Button>
      }
    >
      {({ panic }) => <PanicRules profileId={profileId} rules={panic} />}
    </RulePage>
  );
}

export function load() {
  return fetchContactsIfNeeded();
}

export function redirect({ profileId = '' }: RouteParams) {
  return receiveOnPanicPage(profileId);
}
