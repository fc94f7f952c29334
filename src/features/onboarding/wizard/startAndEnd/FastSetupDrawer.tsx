/*
 * Shows the recommended rules for the child of the current wizard run, with two ways on: confirm
 * them as they are, or customize them. The run supplies the profile id and the steps, the child's
 * profile supplies the name and age, and getRecommendedGroups turns steps and child into the list
 * on screen. The buttons only dispatch thunks. The busy flag, read back from the run in the store,
 * locks both buttons and the closing handlers while it is set.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { StepIntro } from '~/features/onboarding/wizard/StepIntro';
import { useWizardRun } from '~/features/onboarding/wizard/useWizardRun';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getAgeForRules, getAgeGroup } from '~/state/wizard/proposals/ageDefaults';
import { confirm, customize, dismiss } from './fastSetupButtonsThunks';
import { getRecommendedGroups } from './recommendedGroups';
import { RuleGroupList } from './RuleGroupList';

/** All recommended rules for a child who has none yet, set with one button. */
export function FastSetupDrawer() {
  const dispatch = useAppDispatch();
  const { run, isOpen } = useWizardRun();
  const child = useSelector((state: RootState) => getProfileOrEmpty(state, run?.profileId));
  const isBusy = run?.isActionOngoing ?? false;
  // While an action is ongoing there is no close handler at all, so the header, the click outside
  // and the open layer get nothing to call.
  const close = isBusy ? undefined : () => dispatch(dismiss());
  useOpenLayer(isOpen, close);
  // Has to stay below the hooks, since React needs the same hooks in the same order on every
  // render. Until then a missing run is covered by an undefined profile id.
  if (!run) return null;

  return (
    <DrawerContainer onClickOutside={() => close?.()}>
      <DrawerHeader title={translate('Set up protection!')} onClose={close} />
      <DrawerBody>
        <StepIntro
          picture={
            <LazyImage src="/illustrations/protect-child.svg" alt="" width={190} height={129} />
          }
          title={translate('Protect {{childName}}', { childName: child.name })}
        >
          {translate('Expert-designed rules for ages {{ageGroup}}.', {
            ageGroup: getAgeGroup(getAgeForRules(child)),
          })}
        </StepIntro>
        <RuleGroupList groups={getRecommendedGroups(run.steps, child)} />
      </DrawerBody>
      <DrawerFooter>
        <Button block loading={isBusy} onClick={isBusy ? undefined : () => dispatch(confirm())}>
          {translate('Confirm rules')}
        </Button>
        <Button
          block
          buttonType={ButtonType.plain}
          disabled={isBusy}
          onClick={() => dispatch(customize())}
        >
          {translate('Customize set up')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
