/*
 * Picks one of two notes, depending on whether daily limits apply to the routine. Only the note
 * for limits that apply carries a link, so onClick is never called while timeLimitApply is false.
 */
import { translate } from '~/config/translate';
import { StepInfoNote } from '~/features/routines/steps/StepInfoNote';
import { Link } from '~/kit/buttons/Link';
import { IconType } from '~/kit/icons/iconType';

interface RoutineTimeLimitInfoProps {
  readonly timeLimitApply: boolean;
  /** Tells more of what it means. */
  readonly onClick: () => void;
  readonly testId?: string;
}

/** Whether time in a routine counts towards the daily limit. */
export function RoutineTimeLimitInfo({
  timeLimitApply,
  onClick,
  testId,
}: RoutineTimeLimitInfoProps) {
  // Given to translate to render the text between {1} and {/1}, so translators can place the link
  // freely. The inner arrow keeps the click event from reaching onClick.
  const asLink = (text: string) => (
    <Link onClick={() => onClick()}>
      <strong>{text}</strong>
    </Link>
  );
  return timeLimitApply ? (
    <StepInfoNote
      icon={IconType.hourglassHalf}
      text={translate('Daily time limits apply to this routine. {1}Read more{/1}', { 1: asLink })}
      testId={testId}
    />
  ) : (
    <StepInfoNote
      icon={IconType.infoCircle}
      text={translate('This routine ignores daily time limits')}
      testId={testId}
    />
  );
}
