/*
 * Turns clicks and a typed link into calls on the phone object, and shows the phone's state next
 * to the controls. The controls read the state handed in as a prop and call a method of the phone;
 * what changed then comes back down through the same prop. The typed link is the one value held in
 * this code, until the form is submitted. The live activity panel is drawn for iOS alone, and the
 * service panel gets no phone state because it loads its own data.
 */
import { useState, type SubmitEvent } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { LiveActivityPanel } from './LiveActivityPanel';
import { Action, Group, Setting } from './PanelParts';
import type { PhoneProps, PhoneViewProps } from './phone';
import type { PhonePlatform } from './phoneState';
import { SAMPLE_MESSAGES } from './samples';
import { ServicePanel } from './ServicePanel';
import './ControlPanel.css';

/**
 * The Record type demands a label for each PhonePlatform, so a platform added to that type does
 * not compile until it is named here. The order of the keys is the order of the radio buttons.
 */
const PLATFORMS: Readonly<Record<PhonePlatform, string>> = { android: 'Android', ios: 'iPhone' };

const MINUTE = 60_000;
/** After this long, a locked app asks who is there. */
const HALF_A_MINUTE = 31_000;
/**
 * Milliseconds away, with the key as the button's label: "An hour" is 60 * 60,000 = 3,600,000 and
 * "A day" is 86,400,000. "A while" stays below HALF_A_MINUTE, so "An hour" is the shortest absence
 * here that goes past it.
 */
const ABSENCES = {
  'A moment': 5000,
  'A while': 25_000,
  'An hour': 60 * MINUTE,
  'A day': 24 * 60 * MINUTE,
};

function PlatformChoice({ phone, state }: PhoneViewProps) {
  // The checked button follows state.platform and not the click itself, so a choice shows once the
  // phone has taken it over. Object.keys is typed as string[], hence the cast back to the platform
  // names.
  return (
    <div className="panel__choice">
      {(Object.keys(PLATFORMS) as PhonePlatform[]).map((platform) => (
        <label key={platform}>
          <input
            type="radio"
            name="platform"
            checked={state.platform === platform}
            onChange={() => phone.setPlatform(platform)}
          />
          {PLATFORMS[platform]}
        </label>
      ))}
    </div>
  );
}

function LinkForm({ phone }: PhoneProps) {
  const [link, setLink] = useState('brevanta://familyLocator');
  const open = (event: SubmitEvent) => {
    // Without this the browser would submit the form and load the page anew, which would throw
    // away the running phone with its state.
    event.preventDefault();
    phone.openLink(link);
  };
  return (
    <form className="panel__link" onSubmit={open}>
      <input
        aria-label="Link"
        value={link}
        spellCheck={false}
        autoCapitalize="none"
        onChange={(event) => setLink(event.currentTarget.value)}
      />
      <Button htmlType="submit" buttonType={ButtonType.secondary} size={ButtonSize.small}>
        Open
      </Button>
    </form>
  );
}

export function ControlPanel({ phone, state }: PhoneViewProps) {
  // Methods such as phone.restart are passed on bare, so they have to work without being called on
  // the phone object. Where an argument is needed, an arrow function supplies it, and void drops
  // the result.
  return (
    <section className="panel" aria-label="What happens to the phone">
      <Group title="Phone">
        <PlatformChoice phone={phone} state={state} />
        <Setting id="biometrics" isOn={state.hasBiometrics} onChange={phone.setBiometrics}>
          Knows the parent's face or finger
        </Setting>
        <Setting
          id="notifications"
          isOn={state.allowsNotifications}
          onChange={phone.setNotifications}
        >
          Allows notifications
        </Setting>
      </Group>
      <Group title="App">
        <Action onClick={phone.restart}>Start again</Action>
        <Action onClick={phone.closeApp}>Close for good</Action>
        <Action onClick={phone.reinstall}>Install anew</Action>
      </Group>
      <Group title="Leave the app and return after" hint="The service's clock moves along.">
        {Object.entries(ABSENCES).map(([name, ms]) => (
          <Action key={name} onClick={() => void phone.stayAway(ms)}>
            {name}
          </Action>
        ))}
        <Action onClick={() => void phone.passTime(HALF_A_MINUTE)}>Only wait half a minute</Action>
      </Group>
      <Group
        title="Push message"
        hint="On the home screen it waits as a notification; in the app it arrives silently."
      >
        {Object.entries(SAMPLE_MESSAGES).map(([name, message]) => (
          <Action key={name} onClick={() => phone.receive(message)}>
            {name}
          </Action>
        ))}
      </Group>
      <Group title="Link from another app">
        <LinkForm phone={phone} />
      </Group>
      {state.platform === 'ios' && <LiveActivityPanel phone={phone} state={state} />}
      <ServicePanel phone={phone} />
      <Group title="What the app asked of the phone">
        <ol className="panel__log" aria-live="polite">
          {state.log.map(({ id, plugin, text }) => (
            <li key={id}>
              <strong>{plugin}</strong> {text}
            </li>
          ))}
        </ol>
      </Group>
    </section>
  );
}
