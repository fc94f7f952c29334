import { useSelector } from 'react-redux';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { SelectField } from '~/shell/forms/SelectField';
import { ExperimentRecord } from '~/state/account/features/experimentRecord';
import { EXPERIMENT_ELIGIBILITY } from '~/state/account/features/experimentsSelectors';
import { receiveExperiments } from '~/state/account/features/flagsSlice';
import { getAppRateScenario, setCurrentScenario } from '~/state/account/rating/appRatingSlice';
import { RULES_SET_SCENARIOS } from '~/state/account/rating/ratingScenarioThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { DiagnosticsField, DiagnosticsSection } from './DiagnosticsSection';

const EXPERIMENTS = Object.keys(EXPERIMENT_ELIGIBILITY);

export function ExperimentsSection() {
  const dispatch = useAppDispatch();
  const known = useSelector((state: RootState) => state.experiments);
  const experiments = EXPERIMENTS.map((name) =>
    ExperimentRecord.create({ name, result: known[name]?.result ?? 'a' }),
  );
  const change = (changed: string, result: string) => {
    const all = experiments.map((experiment) => [
      experiment.name,
      experiment.name === changed ? { ...experiment, result } : experiment,
    ]);
    dispatch(receiveExperiments(Object.fromEntries(all)));
  };
  return (
    <DiagnosticsSection title="🔬 Experiments">
      {experiments.map(({ name, result }) => (
        <DiagnosticsField
          key={name}
          id={`experiment-${name}`}
          label={name}
          value={result}
          autoCapitalize="none"
          spellCheck={false}
          onChange={(text) => change(name, text)}
        />
      ))}
    </DiagnosticsSection>
  );
}

const NO_SCENARIO = 'None';

export function RatingSection() {
  const dispatch = useAppDispatch();
  const current = useSelector(getAppRateScenario) ?? NO_SCENARIO;
  const names = [NO_SCENARIO, ...RULES_SET_SCENARIOS.map(({ name }) => name)];
  const choose = (name: string) =>
    dispatch(setCurrentScenario(name === NO_SCENARIO ? undefined : name));
  return (
    <DiagnosticsSection title="🤩 App Rating Popup">
      <SelectField
        label="Select Scenario to show popup"
        text={current}
        testId="rating-scenario"
        onChange={choose}
      >
        {names.map((name) => (
          <DropdownOption key={name} value={name} text={name} selected={name === current} />
        ))}
      </SelectField>
    </DiagnosticsSection>
  );
}
