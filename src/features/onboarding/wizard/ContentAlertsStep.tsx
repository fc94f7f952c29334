/*
 * Lets the parents switch kinds of alert on or off, showing only the kinds that the child's
 * devices can give. The switches show the stored rules with the parents' own changes laid on top,
 * and only those changes are kept in local state. On confirming, the changes are laid over the
 * rules as they are then, so a switch that wasn't touched keeps its current value.
 */
import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { changeCurrentRules } from '~/state/wizard/currentRulesThunks';
import {
  applyContentAlertValues,
  type ContentAlertValues,
  getContentAlertValues,
} from '~/state/wizard/proposals/contentAlerts';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import { getProfileContentAlertAvailability } from '~/state/wizard/wizardSelectors';
import { StepFrame, type StepProps } from './StepFrame';
import { StepIntro } from './StepIntro';
import './ContentAlertsStep.css';

/**
 * Stands in while the profile has no rules to read, so that each switch still has a definite
 * value: off.
 */
const NONE: ContentAlertValues = { search: false, messages: false, social: false };

/**
 * A function and not a constant, so the texts are translated when the step renders and not when
 * the module loads. The kinds must stay literal types, as they index both the availability and the
 * values; "as const" sees to that.
 */
function getKinds() {
  return [
    {
      kind: 'social',
      icon: IconType.bell,
      title: translate('Smart alerts'),
      subtitle: translate(
        'Alerts for risky interactions in messaging apps, social media, and games.',
      ),
    },
    {
      kind: 'search',
      icon: IconType.search,
      title: translate('Search alerts'),
      subtitle: translate('Alerts for what your child searches in web browsers.'),
    },
    {
      kind: 'messages',
      icon: IconType.comment,
      title: translate('Message alerts'),
      subtitle: translate('Alerts for sensitive content in SMS & MMS texts.'),
    },
  ] as const;
}

/** Which kinds of alert the parents want, of those that the child's devices can give. */
export function ContentAlertsStep({ drawerState, ...frame }: StepProps) {
  const dispatch = useAppDispatch();
  // The run may be absent; the selectors then look up profile 0 instead of getting undefined.
  const profileId = drawerState?.profileId ?? 0;
  // Compared field by field, so a new object with the same flags doesn't cause another render.
  const available = useSelector(
    (state: RootState) => getProfileContentAlertAvailability(state, profileId),
    shallowEqual,
  );
  const rules = useSelector((state: RootState) => getProfileRules(state, profileId));
  // Holds only the switches that were touched. An empty object means that the parents have changed
  // nothing, which is not the same as all alerts off.
  const [changes, setChanges] = useState<Partial<ContentAlertValues>>({});
  // The order matters, as later spreads win: with search on in the rules and { search: false } in
  // the changes, the switch shows off, while messages and social still follow the rules.
  const values = { ...(rules ? getContentAlertValues(rules) : NONE), ...changes };
  // Leaves the order of getKinds as it is. The result may be empty, and then the intro says that
  // the devices can't send these alerts.
  const kinds = getKinds().filter(({ kind }) => available[kind]);

  // Merges again from the rules passed in instead of using the values on screen, which may be
  // older. If the parents touched only search, a change to messages made elsewhere in the meantime
  // is kept. The availability goes along, so that applyContentAlertValues can take it into
  // account.
  const save = () =>
    dispatch(
      confirmRulesWizardStep('ContentAlerts', () =>
        changeCurrentRules(profileId, (current) =>
          applyContentAlertValues(
            current,
            { ...getContentAlertValues(current), ...changes },
            available,
          ),
        ),
      ),
    );

  // Next stays usable even without a kind to show, so the step can still be confirmed.
  return (
    <StepFrame
      {...frame}
      step="ContentAlerts"
      title={translate('Customize alerts')}
      onNext={() => void save()}
    >
      <StepIntro
        picture={<RoutineIcon icon={IconType.bell} size="xlarge" color="secondary" />}
        title={translate('Activity alerts')}
      >
        {kinds.length > 0
          ? translate('Choose the types of activities you want to be alerted about.')
          : translate("Your child's devices can't send these alerts.")}
      </StepIntro>
      <div className="par-content-alerts-step">
        <SettingList>
          {kinds.map(({ kind, icon, ...texts }) => (
            <SettingRow
              key={kind}
              {...texts}
              icon={<Icon type={icon} size={IconSize.lg} color="secondary" square />}
              isOn={values[kind]}
              onChange={(isOn) => setChanges({ ...changes, [kind]: isOn })}
              switchTestId={`content-alerts-toggle-${kind}`}
            />
          ))}
        </SettingList>
      </div>
    </StepFrame>
  );
}
