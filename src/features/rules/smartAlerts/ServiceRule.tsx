import type { ReactNode } from 'react';
import {
  getPlatformDisplayName,
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_UNKNOWN,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Switch } from '~/kit/choices/Switch';
import { ExpandCollapseRowItem } from '~/kit/expand/ExpandCollapseRowItem';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { AppCardSubtitle } from '~/shell/apps/AppCardSubtitle';
import { AppIcon } from '~/shell/apps/AppIcon';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  openPlatformAvailabilityInfo,
  openServiceNotInstalled,
} from '~/state/navigation/openers/smartAlerts';
import { SERVICE_AVAILABILITY } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { findServicePackage } from './servicePackage';
import type { ServiceRow, WatchedPlatform } from './serviceRows';
import {
  openIosCallsHelp,
  openKeyboardSetup,
  openServiceInsights,
  setServiceActive,
} from './smartAlertsThunks';
import './ServiceRule.css';

const NEEDED_DEVICES = {
  [PLATFORM_ANDROID]: { icon: IconType.android, text: () => translate('For Android') },
  [PLATFORM_IOS]: { icon: IconType.apple, text: () => translate('For iOS') },
  [PLATFORM_WINDOWS]: { icon: IconType.windows, text: () => translate('For Windows') },
} as const;

function NeededDevice({ platform }: { readonly platform: WatchedPlatform }) {
  const { icon, text } = NEEDED_DEVICES[platform];
  return (
    <span className="par-service-rule__needed">
      <Icon type={icon} family={IconFamily.brands} size={IconSize.xs} />
      {text()}
    </span>
  );
}

interface ServiceRuleProps {
  readonly profileId: string;
  readonly row: ServiceRow;
  readonly hasInsights: boolean;
}

/** The switch where there is something to switch; else the step that is missing, or why there is none. */
function ServiceControl({ profileId, row }: Omit<ServiceRuleProps, 'hasInsights'>): ReactNode {
  const dispatch = useAppDispatch();
  const { availability, platform, neededPlatform, serviceCode, service } = row;
  const { prettyName: appName = '', active } = service;
  const testId = `social-monitoring-rule__${row.rowId}`;
  // The same app can have a row for each platform.
  const name = [appName, platform && getPlatformDisplayName({ platform })]
    .filter(Boolean)
    .join(', ');

  switch (availability) {
    case SERVICE_AVAILABILITY.available:
      return (
        <Switch
          aria-label={name}
          checked={active}
          onChange={({ target }) =>
            dispatch(setServiceActive(profileId, serviceCode, target.checked))
          }
        />
      );
    case SERVICE_AVAILABILITY.needsCallsAndSmsSetup:
    case SERVICE_AVAILABILITY.needsKeyboardSetup: {
      const isKeyboard = availability === SERVICE_AVAILABILITY.needsKeyboardSetup;
      return (
        <Button
          size={ButtonSize.small}
          buttonType={ButtonType.secondary}
          aria-label={`${translate('Set up')}: ${name}`}
          testId={`${testId}--needs-${isKeyboard ? 'keyboard-' : ''}setup`}
          onClick={() => dispatch(isKeyboard ? openKeyboardSetup(profileId) : openIosCallsHelp())}
        >
          {translate('Set up')}
        </Button>
      );
    }
    case SERVICE_AVAILABILITY.notInstalled:
      return (
        <span className="par-service-rule__missing">
          <TransparentButton
            className="par-service-rule__explain"
            aria-label={`${name}: ${translate('Not installed')}`}
            testId={`${testId}--clickable`}
            onClick={() => dispatch(openServiceNotInstalled(serviceCode))}
          >
            <Tag
              type="secondary"
              variant="rounded"
              size="small"
              text={translate('Not installed')}
            />
          </TransparentButton>
          <Switch aria-label={name} checked={active} disabled />
        </span>
      );
    default:
      return neededPlatform ? (
        <TransparentButton
          className="par-service-rule__info"
          aria-label={`${appName}: ${NEEDED_DEVICES[neededPlatform].text()}`}
          testId={`${testId}--info-icon`}
          onClick={() => dispatch(openPlatformAvailabilityInfo(serviceCode, neededPlatform))}
        >
          <Icon type={IconType.infoCircle} size={IconSize.lg} color={IconColor.secondary} />
        </TransparentButton>
      ) : (
        <Tag type="gray" variant="rounded" size="small" text={translate('Not available')} />
      );
  }
}

/** An app that can be watched for alerts, and what a parent can do about it. */
export function ServiceRule({ profileId, row, hasInsights }: ServiceRuleProps) {
  const dispatch = useAppDispatch();
  const { service, platform, neededPlatform, availability } = row;
  const isUsable =
    availability !== SERVICE_AVAILABILITY.notInstalled &&
    availability !== SERVICE_AVAILABILITY.unsupportedPlatform;
  const canTellMore =
    hasInsights &&
    isUsable &&
    findServicePackage(service.packageNamesByPlatform, platform, []) !== undefined;

  return (
    <ExpandCollapseRowItem
      testId={`social-monitoring-rule__${row.rowId}`}
      className="par-service-rule"
      icon={<AppIcon app={{ thumbnail: service.iconUrl ?? '' }} />}
      title={service.prettyName ?? ''}
      subtitle={
        neededPlatform ? (
          <NeededDevice platform={neededPlatform} />
        ) : (
          <AppCardSubtitle
            app={{ platform: platform ?? PLATFORM_UNKNOWN, ageRating: service.ageRating ?? 0 }}
          />
        )
      }
      {...(canTellMore && {
        onInfoActionClick: () => dispatch(openServiceInsights(profileId, row)),
      })}
      rightElement={<ServiceControl profileId={profileId} row={row} />}
    />
  );
}
