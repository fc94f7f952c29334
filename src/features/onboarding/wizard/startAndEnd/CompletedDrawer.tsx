/*
 * Closes the wizard for one child with a summary of what is now set up. On opening it dispatches
 * the check for a next child, and the run from useWizardRun then decides which buttons appear. The
 * groups in the list follow from the steps in the child's eligibility. Clicking outside does the
 * same as the last button: both dispatch finish.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { StepIntro } from '~/features/onboarding/wizard/StepIntro';
import { useWizardRun } from '~/features/onboarding/wizard/useWizardRun';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { LazyImage } from '~/shell/pictures/LazyImage';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty, hasProfileDevices } from '~/state/profiles/profileSelectors';
import { checkNextRulesWizardProfile } from '~/state/wizard/finishThunks';
import type { RulesWizardRun } from '~/state/wizard/run';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { getRulesWizardEligibility } from '~/state/wizard/wizardSelectors';
import { finish, protectPersonalDevice, setUpNextChild } from './completedButtonsThunks';
import { type RuleGroup, RuleGroupList } from './RuleGroupList';

/**
 * A group counts as active as soon as one of its steps is in the list, and the others are left out
 * entirely. Steps of only "SleepRoutine" give the single group for screen time limits.
 */
function getActiveGroups(steps: readonly RulesWizardStep[]): readonly RuleGroup[] {
  // Each entry is an icon, a title and then any number of steps, which the filter below collects
  // by skipping the first two. The titles are translated on each call, not once when the module
  // loads.
  const groups: readonly (readonly [IconType, string, ...RulesWizardStep[]])[] = [
    [IconType.ban, translate('Block inappropriate content'), 'BlockedApps', 'BlockedWebCategories'],
    [IconType.hourglassHalf, translate('Screen time limits'), 'DailyTimeLimit', 'SleepRoutine'],
    [IconType.bell, translate('Customize alerts'), 'ContentAlerts'],
  ];
  return groups
    .filter(([, , ...ofGroup]) => ofGroup.some((step) => steps.includes(step)))
    .map(([icon, title]) => ({ icon, title, isActive: true }));
}

/**
 * With a next child there is a button to set that child up, and the last one reads "Continue
 * later" and steps back to secondary. Without one it reads "Finish" and is primary. Its action is
 * the same either way.
 */
function Buttons({ profileId, nextProfileId }: RulesWizardRun) {
  const dispatch = useAppDispatch();
  // Hooks can't be called conditionally, so without a next child this looks up id 0; the name is
  // used only when there is one.
  const next = useSelector((state: RootState) => getProfileOrEmpty(state, nextProfileId ?? 0));
  // Offered for a linked profile that has no devices yet. The test for null further down is
  // strict, so an undefined nextProfileId shows neither this button nor the one for the next
  // child.
  const canAddDevice = useSelector(
    (state: RootState) =>
      getProfileOrEmpty(state, profileId).isCorvadelstudentLinked &&
      !hasProfileDevices(state, profileId),
  );
  // What else can be done may come later, so it stands above the button that ends it all.
  return (
    <>
      {nextProfileId && (
        <Button block onClick={() => dispatch(setUpNextChild())}>
          {translate('Set up {{profileName}}', { profileName: next.name })}
        </Button>
      )}
      {nextProfileId === null && canAddDevice && (
        <Button
          block
          buttonType={ButtonType.secondary}
          onClick={() => dispatch(protectPersonalDevice())}
        >
          {translate('Protect personal device')}
        </Button>
      )}
      <Button
        block
        buttonType={nextProfileId ? ButtonType.secondary : ButtonType.primary}
        onClick={() => dispatch(finish())}
      >
        {nextProfileId ? translate('Continue later') : translate('Finish')}
      </Button>
    </>
  );
}

/** Ends the wizard for a child, and leads to the next one who needs it. */
export function CompletedDrawer() {
  const dispatch = useAppDispatch();
  const { run, isOpen } = useWizardRun();
  // The hooks below have to run on every render, also without a run, so the early return comes
  // after them and 0 stands in for the id until then.
  const profileId = run?.profileId ?? 0;
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const { steps } = useSelector((state: RootState) => getRulesWizardEligibility(state, profileId));
  const end = () => dispatch(finish());
  useOpenLayer(isOpen, end);
  useEffect(() => void dispatch(checkNextRulesWizardProfile()), [dispatch]);
  if (!run) return null;

  return (
    <DrawerContainer onClickOutside={end}>
      <DrawerBody>
        <StepIntro
          picture={
            <LazyImage src="/illustrations/protected-child.svg" alt="" width={300} height={190} />
          }
          title={translate('{{childName}} is protected', { childName: name })}
        >
          {translate('You can customize rules and alerts anytime in the {1}Rules{/1} page.', {
            1: renderStrong,
          })}
        </StepIntro>
        <RuleGroupList groups={getActiveGroups(steps)} />
      </DrawerBody>
      <DrawerFooter gap="12">
        <Buttons {...run} />
      </DrawerFooter>
    </DrawerContainer>
  );
}
