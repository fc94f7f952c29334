import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { findAppRuleByKey } from '~/state/rules/apps/appRuleSelectors';

function useAppName({ profileId = '', appKey = '' }: HostedModalProps['params']): string {
  return useSelector((state: RootState) => findAppRuleByKey(state, profileId, appKey)?.name) ?? '';
}

/** Some apps of a child's iPhone can only be watched. */
export function NonBlockableAppModal({ params }: HostedModalProps) {
  const appName = useAppName(params);
  return (
    <InfoModal
      title={translate("{{appName}} can't be restricted", { appName })}
      testId="non-blockable-app-modal"
    >
      {translate(
        "{{shortName}} can report {{appName}}'s activity but can't block it or apply time limits on iOS devices.",
        { appName },
      )}
    </InfoModal>
  );
}

export function NonTimeRestrictableAppModal({ params }: HostedModalProps) {
  return (
    <InfoModal
      title={translate('Time limits not available')}
      testId="non-time-restrictable-app-modal"
    >
      {translate("Time limits can't be applied to {{appName}} on iOS devices.", {
        appName: useAppName(params),
      })}
    </InfoModal>
  );
}
