import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RuleDescription } from '~/features/rules/page/RuleDescription';
import { requireDevice } from '~/features/rules/addDevice/addDeviceThunks';
import { RulePage } from '~/features/rules/page/RulePage';
import { RuleSwitch } from '~/features/rules/page/RuleSwitch';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import trackingActive from '~/shell/illustrations/tracking-active.svg';
import type { PageProps } from '~/shell/router/routeTypes';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileIosDevices, profileHasMobileDevices } from '~/state/devices/deviceSelectors';
import { openLocationInfo } from '~/state/navigation/openers/rules';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { explainIosFrequency, setLocationTracking } from './locationRulesThunks';
import './LocationRulesPage.css';

/** How often an iPhone reports is up to the phone. */
function IosFrequency({ isDisabled }: { readonly isDisabled: boolean }) {
  return (
    <>
      <div className="par-location-rules__ios">
        <strong>{translate('iOS:')}</strong>
        {translate('Every {1}Auto{/1} hours', {
          1: (interval) => (
            <ActionInput
              text={interval}
              ariaLabel={translate('How often iPhones report the location: {{interval}}', {
                interval,
              })}
              icon={<Icon type={IconType.clock} size={IconSize.lg} color={IconColor.primary} />}
              disabled={isDisabled}
              onClick={explainIosFrequency}
            />
          ),
        })}
      </div>
      <ContentSeparator color="light" spacing="16" />
    </>
  );
}

interface LocationRulesProps {
  readonly profileId: string;
  readonly isOn: boolean;
}

function LocationRules({ profileId, isOn }: LocationRulesProps) {
  const dispatch = useAppDispatch();
  const hasMobileDevice = useSelector((state: RootState) =>
    profileHasMobileDevices(state, profileId),
  );
  const hasIphone = useSelector(
    (state: RootState) => getProfileIosDevices(state, profileId).length > 0,
  );
  // The page is about to give way to what such a child needs first.
  if (!hasMobileDevice) return <PlaceholderRows discSize={0} />;

  return (
    <>
      <RuleSwitch
        id="SwitchIsDailyLimit"
        label={translate('Enable location tracking')}
        isOn={isOn}
        onChange={(enabled) => dispatch(setLocationTracking(profileId, enabled))}
      />
      <DeactivableContent disabled={!isOn}>
        {hasIphone && <IosFrequency isDisabled={!isOn} />}
        {isOn && (
          <div className="par-location-rules__active">
            <img src={trackingActive} alt={translate('location')} width={240} height={193} />
            <p>{translate('Location tracking is active')}</p>
          </div>
        )}
      </DeactivableContent>
    </>
  );
}

/** Whether a child's devices tell where they are. */
export function Page({ params: { profileId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  return (
    <RulePage
      title={translate('Location')}
      profileId={profileId}
      description={
        <RuleDescription
          text={translate("See your child's latest location and history on a map.")}
          infoLabel={translate('How location works')}
          infoTestId="location-rules-info-icon"
          onOpenInfo={() => dispatch(openLocationInfo())}
        />
      }
    >
      {({ location }) => <LocationRules profileId={profileId} isOn={location.enabled} />}
    </RulePage>
  );
}

export function redirect({ profileId = '' }: RouteParams) {
  const page = `/profiles/${profileId}/rules/locationRules`;
  return requireDevice(profileId, {
    page,
    path: `${page}/mobileFlyover`,
    hasDevice: profileHasMobileDevices,
  });
}
