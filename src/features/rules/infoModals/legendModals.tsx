import type { ReactElement } from 'react';
import { useSelector } from 'react-redux';
import { WEBFILTER_CATEGORIES_SECTION } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { AlertMeIcon, AllowIcon, BlockIcon, IgnoreIcon } from '~/shell/icons/RuleIcons';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ListV2 } from '~/kit/lists/ListV2';
import { Text } from '~/kit/text/Text';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';

type LegendRow = readonly [icon: ReactElement, text: string];

function Legend({ rows, gap }: { readonly rows: readonly LegendRow[]; readonly gap: '8' | '16' }) {
  return (
    <ListV2 gap={gap} marginBottom="16">
      {rows.map(([icon, text]) => (
        <BaseListItem key={text} variant="single-row" alignItems={{ y: 'start' }}>
          <BaseListItem.Left marginRight="16">{icon}</BaseListItem.Left>
          <BaseListItem.Middle>
            <Text align="left">{text}</Text>
          </BaseListItem.Middle>
        </BaseListItem>
      ))}
    </ListV2>
  );
}

function isCategoriesSectionOpen(state: RootState): boolean {
  return state.profileRules.webFiltersActiveSection === WEBFILTER_CATEGORIES_SECTION;
}

function getCategoryOptions(): readonly LegendRow[] {
  return [
    [<AllowIcon key="allow" />, translate('Allow: Allows access to all websites in a category')],
    [
      <AlertMeIcon key="alert" />,
      translate('Alert me: Allows access, but sends you a notification'),
    ],
    [<BlockIcon key="block" />, translate('Block: Blocks all websites in a category')],
  ];
}

function getExceptionOptions(): readonly LegendRow[] {
  return [
    [<AllowIcon key="allow" />, translate('Allow: Always allows the website to be visited')],
    [
      <AlertMeIcon key="alert" />,
      translate('Alert me: Allows access, but sends you a notification'),
    ],
    [<BlockIcon key="block" />, translate('Block: Always blocks the website')],
    [
      <IgnoreIcon key="ignore" />,
      translate("Ignore: Doesn't report any activity when the website is visited"),
    ],
  ];
}

export function WebFiltersLegendModal() {
  return useSelector(isCategoriesSectionOpen) ? (
    <InfoModal title={translate('Web category options')}>
      <Legend rows={getCategoryOptions()} gap="8" />
    </InfoModal>
  ) : (
    <InfoModal title={translate('Web exception options')}>
      <Legend rows={getExceptionOptions()} gap="16" />
    </InfoModal>
  );
}

export function TrustedContactsLegendModal() {
  return (
    <InfoModal title={translate('Trusted contacts')} icon={IconType.userGroup}>
      <Legend
        gap="16"
        rows={[
          [
            <AllowIcon key="confirmed" />,
            translate('Trusted contact is confirmed and will receive panic alerts'),
          ],
          [
            <AllowIcon key="invited" color={IconColor.warning} />,
            translate('Trusted contact is invited, but will not receive alerts until confirmed'),
          ],
          [
            <AllowIcon key="not-selected" color={IconColor.neutral} />,
            translate('Trusted contact is not selected and will not receive alerts'),
          ],
        ]}
      />
    </InfoModal>
  );
}
