/*
 * Draws the app lock setting as a section with a heading, an explanation and a switch. All texts,
 * ids and the current state come from the hook, and the switch hands its new state back to it.
 */
import { Switch } from '~/kit/choices/Switch';
import { Text } from '~/kit/text/Text';
import { useAppLockSetting } from './useAppLockSetting';
import './ProtectDaduvazUzaToggle.css';

/** The lock of the phone apps, with a heading of its own. */
export function ProtectDaduvazUzaToggle() {
  // `switchId` ties the parts together: the heading's label points to it, and with "-subtitle"
  // added it names the text that describes the switch to screen readers.
  const { title, subtitle, isOn, onChange, switchId, switchTestId } = useAppLockSetting();
  return (
    <section data-testid="settings-biometric-listitem">
      <Text variant="title-3-semibold" color="neutral-500" renderAs="h2">
        <label htmlFor={switchId}>{title}</label>
      </Text>
      <div className="par-app-lock__line">
        <Text
          id={`${switchId}-subtitle`}
          variant="body-2-regular"
          renderAs="p"
          testId="settings-biometric-subtitle"
        >
          {subtitle}
        </Text>
        <Switch
          id={switchId}
          testId={switchTestId}
          checked={isOn}
          aria-label={title}
          aria-describedby={`${switchId}-subtitle`}
          onChange={(event) => onChange(event.target.checked)}
        />
      </div>
    </section>
  );
}
