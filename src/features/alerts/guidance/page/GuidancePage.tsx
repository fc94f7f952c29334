/*
 * Puts the guidance for an alert category on one page with a tab for each section. The content
 * hook supplies a status, the content and a retry; the tabs hook joins the header, the section
 * elements and the active tab. The sections are drawn once there is content. After a failure the
 * tabs go and the help card stands alone, as it takes the category and no loaded texts.
 */
import { useEffect } from 'react';
import { translate } from '~/config/translate';
import { getAlertResourceLabel } from '~/features/alerts/guidance/alertResourceLabel';
import {
  trackAlertResourceView,
  type GuidanceOrigin,
} from '~/features/alerts/guidance/alertResourceTracking';
import { getLifestyleIllustration } from '~/features/alerts/guidance/illustrations';
import { useAlertResourceContent } from '~/features/alerts/guidance/useAlertResourceContent';
import { getPanelAttributes, TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import { useSectionTabs } from '~/shell/scroll/useSectionTabs';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderCard, PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import { GuidanceHelp } from './GuidanceHelp';
import { GuidanceIntro } from './GuidanceIntro';
import { GuidanceSupport } from './GuidanceSupport';
import './GuidancePage.css';

/**
 * Sets the order of the tabs and is the source of the type below. The same names serve as tab
 * names, as keys of the section refs and as arguments for the panel attributes, so a new entry
 * also needs a section in the page and a label.
 */
const ALERT_RESOURCE_SECTIONS = ['intro', 'support', 'resources'] as const;
type AlertResourceSection = (typeof ALERT_RESOURCE_SECTIONS)[number];

/**
 * Narrows the plain string that a tab reports. On this readonly tuple, includes would accept just
 * the three literals and refuse a string, hence the comparison with some.
 */
function isAlertResourceSection(value: string): value is AlertResourceSection {
  return ALERT_RESOURCE_SECTIONS.some((section) => section === value);
}

function getTabLabel(section: AlertResourceSection): string {
  switch (section) {
    case 'intro':
      return translate('Intro');
    case 'support':
      return translate('Support');
    // Stands for 'resources'. A further section would get this label too until it has a case of
    // its own.
    default:
      return translate('Resources');
  }
}

/** One page, whose tabs lead to its sections. */
export function GuidancePage({ category, severity }: GuidanceOrigin) {
  // Depends on the two values and not on an object that holds them, so a re-render with the same
  // category and severity doesn't count as another view.
  useEffect(() => trackAlertResourceView({ category, severity }), [category, severity]);
  const { status, content, retry } = useAlertResourceContent(category);
  // The sections mount together with the content and their refs are empty before that, so isReady
  // follows the content.
  const { headerRef, sectionRefs, activeId, chooseSection } = useSectionTabs({
    sectionIds: ALERT_RESOURCE_SECTIONS,
    isReady: content !== undefined,
    gap: 32,
  });
  // Made once for two places: the resources section of the loaded page and the card that is left
  // after a failure.
  const help = <GuidanceHelp category={category} />;

  return (
    <>
      <div ref={headerRef} className="par-guidance__header">
        <h1>{getAlertResourceLabel(category)}</h1>
        {status !== 'error' && (
          <Tabs
            showSeparator={false}
            onChange={(name) => {
              if (isAlertResourceSection(name)) chooseSection(name);
            }}
          >
            {ALERT_RESOURCE_SECTIONS.map((section) => (
              <TabPanel
                key={section}
                name={section}
                content={getTabLabel(section)}
                active={section === activeId}
              />
            ))}
          </Tabs>
        )}
      </div>
      <LoadFrame
        size="card"
        status={status}
        hasData={content !== undefined}
        placeholder={
          <div className="par-guidance__page">
            <PlaceholderCard>
              <PlaceholderText type="title" />
              <PlaceholderText lines={5} />
            </PlaceholderCard>
          </div>
        }
        errorText={translate('This guidance could not be loaded.')}
        onRetry={retry}
      >
        {content && (
          <div className="par-guidance__page">
            <section
              ref={sectionRefs.intro}
              {...getPanelAttributes('intro')}
              className="par-guidance__card"
            >
              <GuidanceIntro content={content} />
            </section>
            <img
              className="par-guidance__picture"
              src={getLifestyleIllustration(content.lifestyleVariant)}
              alt=""
            />
            <section
              ref={sectionRefs.support}
              {...getPanelAttributes('support')}
              className="par-guidance__card"
            >
              <GuidanceSupport content={content} origin={{ category, severity }} />
            </section>
            <section
              ref={sectionRefs.resources}
              {...getPanelAttributes('resources')}
              className="par-guidance__card"
            >
              {help}
            </section>
          </div>
        )}
      </LoadFrame>
      {status === 'error' && (
        <div className="par-guidance__page">
          <section className="par-guidance__card">{help}</section>
        </div>
      )}
    </>
  );
}
