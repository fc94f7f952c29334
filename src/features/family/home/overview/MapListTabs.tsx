import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import type { MapTab } from './mapViewStatus';

interface MapListTabsProps {
  readonly activeTab: MapTab;
  readonly onChange: (tab: MapTab) => void;
}

export function MapListTabs({ activeTab, onChange }: MapListTabsProps) {
  const renderTab = (name: MapTab, type: IconType, label: string) => {
    const active = name === activeTab;
    const family = active ? IconFamily.solid : IconFamily.regular;
    const icon = <Icon type={type} family={family} ariaHidden={false} ariaLabel={label} />;
    return <TabPanel key={name} name={name} active={active} content={icon} />;
  };

  return (
    <Tabs
      className="par-my-family__tabs"
      testId="map-list"
      hugContent
      showSeparator={false}
      onChange={(name) => onChange(name === 'map-view' ? 'map-view' : 'list-view')}
    >
      {renderTab('map-view', IconType.mapMarkedAlt, translate('Map'))}
      {renderTab('list-view', IconType.listUl, translate('List'))}
    </Tabs>
  );
}
