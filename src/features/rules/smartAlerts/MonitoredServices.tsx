import { useState } from 'react';
import { useSelector } from 'react-redux';
import { toDateLocale } from '~/config/dates/dateLocale';
import { getLocale, translate } from '~/config/translate';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Chip } from '~/kit/chips/Chip';
import { ChipGroup } from '~/kit/chips/ChipGroup';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import { isVoiceMonitoringGamingFeatureEnabled } from '~/state/alerts/alertFeatureSelectors';
import type { SocialMonitoringRulesRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import {
  type CategoryFilter,
  filterServiceRows,
  getCategoryName,
  getConnectDeviceText,
  getRepresentedCategories,
} from './serviceCategories';
import { listServiceRows } from './serviceRows';
import { ServiceRule } from './ServiceRule';
import './MonitoredServices.css';

interface MonitoredServicesProps {
  readonly profileId: string;
  readonly services: SocialMonitoringRulesRecord['services'];
}

/** The apps that can be watched, by what they are for. */
export function MonitoredServices({ profileId, services }: MonitoredServicesProps) {
  const hasGaming = useSelector(isVoiceMonitoringGamingFeatureEnabled);
  const hasInsights = useSelector(canShowAppInsights);
  const [filter, setFilter] = useState<CategoryFilter>('all');

  const { compare: compareTexts } = new Intl.Collator(toDateLocale(getLocale()));
  const rows = listServiceRows(services, { hasGaming, compareTexts });
  const categories = getRepresentedCategories(rows);
  // The last app of a category may go while the parent looks at it.
  if (filter !== 'all' && !categories.includes(filter)) setFilter('all');

  const shownRows = filterServiceRows(rows, filter);
  const connectDeviceText = getConnectDeviceText(shownRows, filter);
  const filters: readonly CategoryFilter[] = ['all', ...categories];

  return (
    <>
      <ChipGroup
        // The chips keep their own selection: new ones start from what is left of it.
        key={categories.join()}
        size="medium"
        scrollable
        isRequired
        selectedIds={[filter]}
        onSelectionChange={(_ids, id) => setFilter(filters.find((known) => known === id) ?? 'all')}
      >
        {filters.map((id) => (
          <Chip
            key={id}
            id={id}
            label={id === 'all' ? translate('All') : getCategoryName(id)}
            testId={`Filter__${id}`}
          />
        ))}
      </ChipGroup>
      {connectDeviceText && (
        <AlertBox type={AlertBoxType.info} showInfoIcon fullWidth className="par-services__hint">
          {connectDeviceText}
        </AlertBox>
      )}
      <ul className="par-services__list" data-testid="social-monitoring-rule">
        {shownRows.map((row) => (
          <li key={row.rowId}>
            <ServiceRule profileId={profileId} row={row} hasInsights={hasInsights} />
          </li>
        ))}
      </ul>
    </>
  );
}
