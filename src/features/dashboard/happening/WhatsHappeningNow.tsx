/*
 * Shows a section with two tabs for one child: the current rules with what comes next, or the
 * child's devices. The name of the active tab is the only state kept here; it decides which
 * content is mounted, how the tab icons look and which attributes the panel gets. As the content
 * of the other tab is unmounted, ProfileDevicesTab sets off its loading again each time its tab is
 * opened.
 */
import { useRef, useState } from 'react';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { getPanelAttributes, TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import { Text } from '~/kit/text/Text';
import { UnifiedNowCard } from '~/features/dashboard/now/UnifiedNowCard';
import { ProfileDevicesTab } from './ProfileDevicesTab';
import { useHeightTransition } from './useHeightTransition';
import { WhatsNext } from './WhatsNext';
import './WhatsHappeningNow.css';

/**
 * A function, so the labels are translated on each render and not once when the module loads.
 */
const getTabs = () => [
  { name: 'now', icon: IconType.clock, label: translate('Current rules') },
  { name: 'devices', icon: IconType.laptopMobile, label: translate('Devices') },
];

/** What holds for a child now and what comes next, or how each of the child's devices is. */
export function WhatsHappeningNow({ profileId }: { readonly profileId: number }) {
  const [activeTab, setActiveTab] = useState('now');
  const panel = useRef<HTMLDivElement>(null);
  const startHeightTransition = useHeightTransition(panel);

  const chooseTab = (name: string) => {
    // Pressing the tab that is already open changes no content, so there is no height to animate.
    if (name === activeTab) return;
    // At this point the panel still holds the content of the old tab; the new one comes with the
    // render that setActiveTab asks for.
    startHeightTransition();
    setActiveTab(name);
  };

  return (
    <section className="par-profile-now-and-devices">
      <div className="par-profile-now-and-devices__header">
        <Text variant="body-2-semibold" renderAs="h2">
          {translate("What's happening now")}
        </Text>
        <Tabs
          hugContent
          showSeparator={false}
          testId="profile-now-devices-tabs"
          onChange={chooseTab}
        >
          {getTabs().map(({ name, icon, label }) => (
            <TabPanel
              key={name}
              name={name}
              active={name === activeTab}
              activeColor={ColorType.secondary}
              activeColorVariant="dark"
              content={
                <Icon
                  type={icon}
                  size={IconSize.lg}
                  family={name === activeTab ? IconFamily.solid : IconFamily.regular}
                  ariaHidden={false}
                  ariaLabel={label}
                />
              }
            />
          ))}
        </Tabs>
      </div>
      <div ref={panel} {...getPanelAttributes(activeTab)}>
        {activeTab === 'now' ? (
          <>
            <UnifiedNowCard profileId={profileId} />
            <WhatsNext profileId={profileId} />
          </>
        ) : (
          <ProfileDevicesTab profileId={profileId} />
        )}
      </div>
    </section>
  );
}
