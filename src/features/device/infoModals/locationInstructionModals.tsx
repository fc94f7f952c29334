/*
 * Four modals that guide a parent through location settings on a child's phone, one for each
 * pairing of problem and system. The problem is either a missing app permission or location
 * services that are switched off; the system is iOS or Android. Each modal only supplies texts,
 * and Instructions lays them out as an opening line and an ordered list.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import './locationInstructionModals.css';

/**
 * The steps show in array order, and each text serves as its React key, so one list must not
 * repeat a step.
 */
interface InstructionsProps {
  readonly title: string;
  readonly where: string;
  readonly steps: readonly string[];
}

/** What to press on the child's phone, one step after the other. */
function Instructions({ title, where, steps }: InstructionsProps) {
  return (
    <InfoModal title={title} icon={IconType.mapMarkerAlt}>
      <>
        <ModalText textAlign="left" marginBottom="8">
          {where}
        </ModalText>
        <ol className="par-location-instructions">
          {steps.map((step) => (
            <li key={step}>{step}</li>
          ))}
        </ol>
      </>
    </InfoModal>
  );
}

/**
 * Ends at the app's own entry, where "Always" has to be chosen.
 */
export function MissingPermissionsInstructionsIosModal() {
  return (
    <Instructions
      title={translate('Allow permissions')}
      where={translate("On your child's iPhone:")}
      steps={[
        translate('Go to Settings'),
        translate('Tap on Privacy > Location Services'),
        translate('Scroll down to find {{shortName}}'),
        translate('Tap on {{shortName}} and select "Always"'),
      ]}
    />
  );
}

export function MissingPermissionsInstructionsAndroidModal() {
  return (
    <Instructions
      title={translate('Allow permissions')}
      where={translate("On your child's Android:")}
      steps={[
        translate('Go to Settings > Location'),
        translate('Select App permissions'),
        translate('Tap {{shortName}} and select "Allow all the time"'),
      ]}
    />
  );
}

/**
 * Shares its first two steps with the iOS permission modal, then turns on the switch for the whole
 * phone instead of opening the app's entry.
 */
export function LocationServicesDisabledInstructionsIosModal() {
  return (
    <Instructions
      title={translate('Turn Location Services ON')}
      where={translate("On your child's iPhone:")}
      steps={[
        translate('Go to Settings'),
        translate('Tap on Privacy > Location Services'),
        translate('Turn Location Services ON'),
      ]}
    />
  );
}

/**
 * Concerns the phone's location switch, not the permission of the app.
 */
export function LocationServicesDisabledInstructionsAndroidModal() {
  return (
    <Instructions
      title={translate('Turn Location Services ON')}
      where={translate("On your child's Android:")}
      steps={[
        translate('Go to Settings /Android/'),
        translate('Tap Location'),
        translate('Turn Use Location ON'),
      ]}
    />
  );
}
