/*
 * Draws the card with which parents take over or give back the rules on school devices, in three
 * forms: the working switch, a placeholder of the same size and a retry card. The switch keeps no
 * state of its own; it shows the value it is given, and its events lead to a thunk or to a
 * question. Which form appears is up to the code that renders them.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconButton } from '~/kit/buttons/IconButton';
import { Card } from '~/kit/cards/Card';
import { Switch } from '~/kit/choices/Switch';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Placeholders } from '~/shell/widgets/loading/Placeholders';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDelegationOptOut, openDelegationRuleInfo } from '~/state/navigation/openers/school';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { isFetchingStudentPolicies } from '~/state/school/policies/policySelectors';
import { changeDelegation } from './rulesAccessThunks';
import './DelegationSwitch.css';

/**
 * Ties the label to the switch, so that a tap on the text toggles it too. As it is a fixed id, two
 * of these switches on one page would clash.
 */
const SWITCH_ID = 'SwitchEnableDelegation';

interface DelegationSwitchProps {
  readonly profileId: number;
  readonly isOn: boolean;
}

/** Lets the parents' rules hold on the devices that a child has from school, outside school hours. */
export function DelegationSwitch({ profileId, isOn }: DelegationSwitchProps) {
  const dispatch = useAppDispatch();
  const isLoading = useSelector(isFetchingStudentPolicies);

  return (
    <Card
      fullWidth
      className="par-profile-rules-list__delegation-wrapper"
      testId="delegation-wrapper"
    >
      <div className="par-delegation-switch">
        <label htmlFor={SWITCH_ID}>{translate('Apply rules on school devices')}</label>
        <IconButton
          aria-label={translate('Information')}
          testId="delegation-info-button"
          onClick={() => dispatch(openDelegationRuleInfo())}
        >
          <Icon type={IconType.infoCircle} size={IconSize.lg} color={IconColor.secondary} />
        </IconButton>
        <Switch
          id={SWITCH_ID}
          testId="enable-delegation"
          checked={isOn}
          // One that is really disabled would lose the focus.
          aria-disabled={isLoading || undefined}
          onChange={(event) => {
            // The switch is disabled for assistive technology alone and still fires events, so a
            // change during loading has to be dropped here.
            if (isLoading) return;
            // Switching on takes effect at once, while switching off first opens a question. Since
            // the shown state comes from isOn, the switch stays on if the parents cancel.
            if (event.target.checked) void dispatch(changeDelegation(profileId, true));
            else dispatch(openDelegationOptOut());
          }}
        />
      </div>
    </Card>
  );
}

/** Keeps the room of the switch, however long its label is, until the school has answered. */
export function AwaitedDelegationSwitch({ profileId }: Pick<DelegationSwitchProps, 'profileId'>) {
  // Renders the real switch inside the placeholder, so both take the same room; its off state says
  // nothing about the child.
  return (
    <Placeholders className="par-delegation-switch-awaited">
      <DelegationSwitch profileId={profileId} isOn={false} />
    </Placeholders>
  );
}

/** Stands in for the switch when the school did not say whether there is one. */
export function FailedDelegationSwitch({ profileId }: Pick<DelegationSwitchProps, 'profileId'>) {
  // The retry goes through the same store as the first request, so its outcome reaches this card
  // by way of its parent, not through a local state.
  const dispatch = useAppDispatch();
  return (
    <Card fullWidth className="par-profile-rules-list__delegation-wrapper">
      <div className="par-delegation-switch">
        <output>{translate("School device isn't available")}</output>
        <Button
          buttonType={ButtonType.secondary}
          size={ButtonSize.small}
          className="par-delegation-switch__retry"
          onClick={() => {
            // A failure shows here again.
            dispatch(fetchStudentPolicies(profileId, true)).catch(() => undefined);
          }}
        >
          {translate('Try again')}
        </Button>
      </div>
    </Card>
  );
}
