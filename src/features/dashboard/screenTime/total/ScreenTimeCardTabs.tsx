/*
 * Draws the two icon tabs that switch a card between its chart and its details. The selected tab
 * is held by the parent: a click goes out through onChange, and the choice comes back as
 * selectedTab, which also makes that icon solid.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';

export type ScreenTimeCardTab = 'chart' | 'details';

/**
 * A function, so that the labels are translated at each render and not once when the module loads.
 */
const getTabs = () =>
  [
    { name: 'chart', icon: IconType.chartPieSimple, label: translate('Total screen time') },
    { name: 'details', icon: IconType.listUl, label: translate('Screen time details') },
  ] as const;

interface ScreenTimeCardTabsProps {
  readonly selectedTab: ScreenTimeCardTab;
  readonly onChange: (name: ScreenTimeCardTab) => void;
}

/**
 * Any name from Tabs other than 'details' is passed on as 'chart', so the parent gets a valid tab.
 */
export function ScreenTimeCardTabs({ selectedTab, onChange }: ScreenTimeCardTabsProps) {
  return (
    <Tabs
      hugContent
      showSeparator={false}
      testId="par-screen-time-card__tabs"
      onChange={(name) => onChange(name === 'details' ? name : 'chart')}
    >
      {getTabs().map(({ name, icon, label }) => (
        <TabPanel
          key={name}
          name={name}
          active={name === selectedTab}
          content={
            <Icon
              type={icon}
              size={IconSize.lg}
              family={name === selectedTab ? IconFamily.solid : IconFamily.regular}
              ariaHidden={false}
              ariaLabel={label}
            />
          }
        />
      ))}
    </Tabs>
  );
}
