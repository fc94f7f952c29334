/*
 * Lists each paused child with the end of the pause, above a button that finishes the pauses
 * through the caller. It draws nothing when no child is paused.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { describeEnd } from '~/shell/time/untilText';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { getPausedChildren } from '~/state/now/familyPause/familyPauseSelectors';
import './RunningPauses.css';

function describePauses(state: RootState) {
  // A pause without a known end is listed simply as "Paused". The texts are made inside the
  // selector, so the component renders again when a text changes.
  return getPausedChildren(state).map(({ id, name, end }) => ({
    id,
    name,
    until: end ? describeEnd(state, end) : translate('Paused'),
  }));
}

interface RunningPausesProps {
  readonly onFinish: () => void;
}

/** Who is paused until when, where that is not the same for the whole family. */
export function RunningPauses({ onFinish }: RunningPausesProps) {
  // The selector builds a new array each time; sameValue compares in place of the reference, so
  // that equal lists don't cause a render.
  const pauses = useSelector(describePauses, sameValue);
  // This hides the finish button together with the list.
  if (pauses.length === 0) return null;
  return (
    <section aria-label={translate('Pause is active')} className="par-running-pauses">
      <ul className="par-running-pauses__list">
        {pauses.map(({ id, name, until }) => (
          <li key={id} className="par-running-pauses__child">
            <span className="par-running-pauses__name">{name}</span>
            <span>{until}</span>
          </li>
        ))}
      </ul>
      <Button
        block
        size={ButtonSize.medium}
        buttonType={ButtonType.secondary}
        testId="family-pause-finish-button"
        onClick={onFinish}
      >
        {translate('Finish family pause')}
      </Button>
    </section>
  );
}
