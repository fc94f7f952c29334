/*
 * Controls the service behind the app and shows what it currently holds. The family, flags and
 * features are read together on mount and once more after each change made here, so the controls
 * show the service's own answer and not a guess. A change is sent first, then the data is read
 * again, and last the app is made to look: by a restart for the account, features and flags, or by
 * a brief absence for a child.
 */
import { useEffect, useState } from 'react';
import type { FeaturePayload } from '~/api/payloads/account';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { BRIEF_ABSENCE_MS } from '~/config/screens/timings';
import { NOW_CARD_STATES } from '~/state/now/card/nowCardStates';
import { HOUSEHOLDS } from '../service/family/households';
import type { FamilyOverview } from '../service/steering';
import { Action, Choice, Group, Setting } from './PanelParts';
import type { PhoneProps } from './phone';
import { SCHOOL_SCENES } from './schoolScenes';
import { steerService } from './steerService';

type Flags = Readonly<Record<string, boolean | string>>;
type Features = Readonly<Record<string, FeaturePayload['status']>>;

interface Service {
  readonly family: FamilyOverview;
  readonly flags: Flags;
  readonly features: Features;
}

async function readService(): Promise<Service> {
  // The three requests run side by side, and one that fails rejects the whole, so a Service is
  // never half filled.
  const [family, flags, features] = await Promise.all([
    steerService<FamilyOverview>('family'),
    steerService<Flags>('flags'),
    steerService<Features>('features'),
  ]);
  return { family, flags, features };
}

/**
 * Flags without a list of options get an empty one. The panel uses this below to leave out a text
 * flag it could offer no choice for.
 */
const FLAG_OPTIONS: Readonly<Record<string, readonly string[]>> = Object.fromEntries(
  Object.entries(FEATURE_FLAG_REGISTRY).map(([name, flag]) => [
    name,
    'options' in flag ? flag.options : [],
  ]),
);

interface ChildGroupProps {
  readonly names: readonly string[];
  /** Changes the service, and lets the app look again. */
  readonly steer: (path: string, body: object) => void;
}

function ChildGroup({ names, steer }: ChildGroupProps) {
  const [chosen, setChosen] = useState('');
  const [state, setState] = useState<string>(NOW_CARD_STATES[0]);
  const [scene, setScene] = useState(Object.keys(SCHOOL_SCENES)[0] ?? '');
  // The chosen child may vanish when the account changes, so the name is checked against the
  // current list on each render. With "B" chosen and a new list of just "C", the name becomes "C"
  // without any state being reset.
  const name = names.includes(chosen) ? chosen : (names[0] ?? '');
  // The service takes the child as profile under "now", but as name under "school" and "child".
  // The choices of state and school merely fill local state; nothing is sent until the button
  // below them is pressed.
  return (
    <Group title="A child now" hint="The app looks again, as after a while away.">
      <Choice label="Child" value={name} options={names} onChange={setChosen} />
      <Choice label="State" value={state} options={NOW_CARD_STATES} onChange={setState} />
      <Action onClick={() => steer('now', { profile: name, state })}>Set the state</Action>
      <Choice
        label="School"
        value={scene}
        options={Object.keys(SCHOOL_SCENES)}
        onChange={setScene}
      />
      <Action onClick={() => steer('school', { name, ...SCHOOL_SCENES[scene] })}>
        Set the school
      </Action>
      <Action onClick={() => steer('child', { name, asksForExtraTime: true })}>
        Ask for extra time
      </Action>
      <Action onClick={() => steer('child', { name, refusesPause: true })}>Refuse pauses</Action>
    </Group>
  );
}

/** What the service behind the app knows and offers. */
export function ServicePanel({ phone }: PhoneProps) {
  const [service, setService] = useState<Service>();
  // The void makes the effect return undefined; React would otherwise be given a promise where it
  // expects a cleanup function.
  useEffect(() => void readService().then(setService), []);
  // Nothing is drawn until the first read is done. The hooks have to stay above this return, since
  // React needs the same hooks in the same order on each render.
  if (!service) return null;
  const { family, flags, features } = service;

  // The order matters: the service must have the change before it is read again, and the app looks
  // last so that it meets the new data. If a step rejects, the ones after it do not run, so the
  // app is not restarted for a change that failed.
  const steer = async (path: string, body: object, look: () => void) => {
    await steerService(path, body);
    setService(await readService());
    look();
  };
  // For changes the app takes in by starting anew. The body names just what differs, as in {
  // [code]: 'not_available' } for one feature switched off.
  const change = (path: string, body: object) => void steer(path, body, phone.restart);

  return (
    <>
      <Group title="Family" hint="The app starts again.">
        <Choice
          label="Account"
          value={family.account}
          options={Object.keys(HOUSEHOLDS)}
          onChange={(account) => change('reset', { account })}
        />
      </Group>
      {family.children.length > 0 && (
        <ChildGroup
          names={family.children}
          steer={(path, body) =>
            void steer(path, body, () => void phone.stayAway(BRIEF_ABSENCE_MS))
          }
        />
      )}
      <Group title="Beside the family" hint="The app starts again.">
        <Action onClick={() => change('invitation', { status: 'accepted' })}>
          Accept the invitation
        </Action>
        <Action onClick={() => change('campaign', { isShown: true })}>Show a campaign</Action>
      </Group>
      <details className="panel__more">
        <summary>Features of the account</summary>
        {Object.entries(features).map(([code, status]) => (
          <Setting
            key={code}
            id={`feature-${code}`}
            isOn={status === 'available'}
            onChange={(isOn) =>
              change('features', { [code]: isOn ? 'available' : 'not_available' })
            }
          >
            {code}
          </Setting>
        ))}
      </details>
      <details className="panel__more">
        <summary>Remote flags</summary>
        {Object.entries(flags).map(([name, value]) => {
          // The type of the value picks the control: a boolean becomes a switch, a text becomes a
          // choice. The prefix in the id keeps a flag apart from a feature of the same name.
          if (typeof value === 'boolean') {
            return (
              <Setting
                key={name}
                id={`flag-${name}`}
                isOn={value}
                onChange={(isOn) => change('flags', { [name]: isOn })}
              >
                {name}
              </Setting>
            );
          }
          // A flag the service knows but the registry does not has no entry here, and is treated
          // like one without options.
          const options = FLAG_OPTIONS[name] ?? [];
          return (
            options.length > 0 && (
              <Choice
                key={name}
                label={name}
                value={value}
                options={options}
                onChange={(option) => change('flags', { [name]: option })}
              />
            )
          );
        })}
      </details>
    </>
  );
}
