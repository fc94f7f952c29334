/*
 * Shows a saved routine with its style, its time slots and a list of parts that can be changed.
 * Pressing a part reports the click, if the part has a button name, and then moves the wizard
 * along that part's transition. The kind of block decides which rule parts are listed and whether
 * the note on daily limits appears. Done closes, and deleting goes through a confirmation.
 */
import { translate } from '~/config/translate';
import { EditRoutineNavigationOption } from '~/features/routines/steps/EditRoutineNavigationOption';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import type { WizardTransition } from '~/features/routines/wizard/wizardMoves';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { ButtonNames } from '~/observers/names/buttons';
import { StepTitle } from '~/shell/steps/StepTitle';
import { IconTitleSubtitle } from '~/shell/widgets/IconTitleSubtitle';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { confirmDeleteRoutine, openRoutineStepInfo } from '~/state/navigation/openers/routines';
import { toRoutineColor } from '~/state/routines/colours';
import { EditedTimeSlots } from './EditedTimeSlots';
import { trackRoutineEdit } from './editorTracking';
import { RoutineTimeLimitInfo } from './RoutineTimeLimitInfo';
import './EditRoutineStep.css';

const TEST_ID = 'routine-edit-step';

interface Part {
  readonly title: string;
  readonly icon: IconType;
  readonly transition: WizardTransition;
  /**
   * Name under which the press is tracked; a part without one opens untracked.
   */
  readonly button?: ButtonNames;
  /**
   * Doubles as React key and as the end of the option's test id, so it must be unique within the
   * list from getParts.
   */
  readonly testId: string;
}

/**
 * With a filter, apps and websites have separate rule steps, which gives three parts along with
 * the style. Otherwise there is a single rules step, which gives two.
 */
function getParts(isFilter: boolean): readonly Part[] {
  const rules: readonly Part[] = isFilter
    ? [
        {
          title: translate('Edit app rules'),
          icon: IconType.icons,
          transition: 'EDIT_APP_RULES',
          button: ButtonNames.EditAppRules,
          testId: 'edit-app-rules',
        },
        {
          title: translate('Edit website rules'),
          icon: IconType.globe,
          transition: 'EDIT_WEB_RULES',
          button: ButtonNames.EditWebsiteRules,
          testId: 'edit-web-rules',
        },
      ]
    : [
        {
          title: translate('Edit rules'),
          icon: IconType.cog,
          transition: 'EDIT_RULES',
          testId: 'edit-rules',
        },
      ];
  return [
    ...rules,
    {
      title: translate('Change style'),
      icon: IconType.palette,
      transition: 'STYLE',
      button: ButtonNames.ChangeStyle,
      testId: 'edit-style',
    },
  ];
}

/** All of a saved routine, from where each part of it is changed. */
export function EditRoutineStep() {
  // Kept whole as well as taken apart, because trackRoutineEdit reads source, profile and data
  // from it.
  const step = useRoutineStep();
  const { data, next, close } = step;
  const { uid = '', style, block, contentFilter } = data;
  const dispatch = useAppDispatch();
  // Block type NONE means that the routine is governed by app and website rules, so this flag
  // selects both the parts and the time limit note.
  const isFilter = block === 'POLICY_BLOCK_TYPE_NONE';
  const timeLimitApply = contentFilter.timeLimitType === 'APPLY_DAILY_TIME_LIMITS';

  // Tracks before moving on, while the step still describes this screen. The empty first argument
  // changes no data; the transition alone picks the target. For "Edit rules" there is no button,
  // so the press goes straight to next({}, 'EDIT_RULES').
  const open = ({ button, transition }: Part) => {
    if (button) trackRoutineEdit(button, step);
    next({}, transition);
  };
  // The press is counted even if the parent then backs out, because tracking comes before the
  // confirmation is opened.
  const remove = () => {
    trackRoutineEdit(ButtonNames.RemoveRoutine, step);
    dispatch(confirmDeleteRoutine(uid));
  };

  // The layout's next is bound to close, so Done saves nothing itself. A routine without an icon
  // passes undefined rather than asking getRoutineIconType for one.
  return (
    <RoutineStepLayout
      next={close}
      footerText={translate('Done')}
      footerContent={
        <Button
          block
          buttonType={ButtonType.plain}
          color={ButtonColor.error}
          size={ButtonSize.medium}
          onClick={remove}
          testId={`${TEST_ID}-delete-routine`}
        >
          {translate('Delete routine')}
        </Button>
      }
      testId={TEST_ID}
    >
      <StepTitle>
        <IconTitleSubtitle
          icon={style.icon ? getRoutineIconType(style.icon) : undefined}
          iconColor={toRoutineColor(style.color)}
          invertColor
          showBadge={timeLimitApply}
          title={style.name}
          titleSize="large"
          subtitle={style.description}
        />
      </StepTitle>
      <div className="par-edit-routine">
        <EditedTimeSlots testId={TEST_ID} />
        {getParts(isFilter).map((part) => (
          <EditRoutineNavigationOption
            key={part.testId}
            title={part.title}
            icon={part.icon}
            onClick={() => open(part)}
            testId={`${TEST_ID}-${part.testId}`}
          />
        ))}
        {isFilter && (
          <RoutineTimeLimitInfo
            timeLimitApply={timeLimitApply}
            onClick={() => dispatch(openRoutineStepInfo('editRoutine'))}
            testId={`${TEST_ID}-time-limit-info`}
          />
        )}
      </div>
    </RoutineStepLayout>
  );
}
