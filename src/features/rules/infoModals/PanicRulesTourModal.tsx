import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import './PanicRulesTourModal.css';

const bold = { 1: renderStrong };

export function PanicRulesTourModal({ params: { profileId = '' } }: HostedModalProps) {
  const dispatch = useAppDispatch();
  const { name: profileName } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, profileId),
  );
  const rulesPath = `/profiles/${profileId}/rules/panicButtonRules`;
  const steps = [
    translate('{1}Turn on the switch{/1} to enable the Panic Button feature', bold),
    translate('{1}Invite some trusted contacts{/1} for {{profileName}}', { ...bold, profileName }),
    translate(
      "{1}Open the app on {{profileName}}'s phone{/1} to show your child the Panic Button",
      {
        ...bold,
        profileName,
      },
    ),
  ];

  return (
    <InfoModal
      title={translate('Instructions')}
      icon={IconType.sirenOn}
      onClose={() => dispatch(navigate()({ type: 'inner:replace', src: rulesPath }))}
      testId="PanicRulesTourModal"
    >
      <ol className="par-panic-tour">
        {steps.map((step, index) => (
          <li key={index}>
            <Text align="left">{step}</Text>
          </li>
        ))}
      </ol>
    </InfoModal>
  );
}
