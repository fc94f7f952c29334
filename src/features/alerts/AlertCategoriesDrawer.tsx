import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { Text } from '~/kit/text/Text';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { ScrolledDrawerHeader } from '~/shell/scroll/ScrolledDrawerHeader';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { isHighSeverity } from '~/state/alerts/severity';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getSocialMonitoringCategories } from '~/state/rules/smartAlerts/smartAlertRuleSelectors';
import { explainHighRiskCategory, toggleAlertCategory } from './alertCategoriesThunks';
import './AlertCategoriesDrawer.css';

function AlertCategories({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const categories = useSelector((state: RootState) =>
    getSocialMonitoringCategories(state, profileId),
  );
  return (
    <SettingList showSeparator={false}>
      {categories.map(({ name, label, severity, isNotificationsEnabled }) =>
        isHighSeverity(severity) ? (
          <SettingRow
            key={name}
            title={label}
            action={
              <TransparentButton
                className="par-alert-categories__info"
                aria-label={`${translate('More information')}: ${label}`}
                onClick={() => dispatch(explainHighRiskCategory(profileId, { name, label }))}
              >
                <Icon type={IconType.infoCircle} size={IconSize.lg} color={IconColor.secondary} />
              </TransparentButton>
            }
          />
        ) : (
          <SettingRow
            key={name}
            title={label}
            switchId={name}
            isOn={isNotificationsEnabled}
            onChange={(isOn) => dispatch(toggleAlertCategory(profileId, name, isOn))}
          />
        ),
      )}
    </SettingList>
  );
}

/** Of which kinds of danger the parents want to hear. */
export function AlertCategoriesDrawer({
  params,
  onDrawerClose,
  onDrawerGoBack,
}: DrawerProps<{ readonly profileId: string | number }>) {
  const titleRef = useRef<HTMLDivElement>(null);
  const { rules, frame } = useDrawerRules(params.profileId);
  const title = translate('Alert categories');
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <ScrolledDrawerHeader title={title} titleRef={titleRef} onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <div ref={titleRef}>
          <DrawerTitle title={title} titleRenderAs="h1" marginBottom="8" />
        </div>
        <Text renderAs="p" marginBottom="24">
          {translate(
            'Turn off the alert categories to stop receiving alerts and timeline events for monitored apps.',
          )}
        </Text>
        <AlertBox type={AlertBoxType.info} showInfoIcon fullWidth>
          {translate(
            "Keeping all categories on helps you stay informed and better support your child's digital safety.",
          )}
        </AlertBox>
        <RulesFrame {...frame} placeholder={<PlaceholderRows discSize={0} />}>
          {rules && <AlertCategories profileId={rules.profile} />}
        </RulesFrame>
      </DrawerBody>
    </DrawerContainer>
  );
}
