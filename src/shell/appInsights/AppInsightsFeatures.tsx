/*
 * Shows an app's features under a heading, or a short note in their place when there are too few
 * for a list. The list puts the features that the app has before those it lacks, and starts with a
 * first portion of them. A button below switches between that portion and the whole list, and
 * every press of it is reported to analytics.
 */
import { useMemo, useState } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import type { AppFeature } from '~/state/activity/appInsights/appDetailsRecord';
import { type AppInsightsTrackingData, trackToggleFeatures } from './appInsightsTracking';

/** Fewer say too little about an app. */
const MIN_FEATURES = 4;
/**
 * With 4 to 6 features the whole list is in view and no button is drawn; from 7 on the button
 * appears.
 */
const SHOWN_AT_FIRST = 6;

function AppInsightsNoFeatures({ appName }: { readonly appName: string }) {
  return (
    <div className="par-app-insights__no-features">
      <Icon type={IconType.exclamationCircle} size={IconSize.x2} />
      <strong>{translate('No features to show yet')}</strong>
      <p>
        {translate('Key features for {{appName}} will appear here when identified.', { appName })}
      </p>
    </div>
  );
}

/**
 * Besides the styling, the icon is what tells whether the app has the feature, so it is kept
 * visible to screen readers and labelled Yes or No.
 */
function Feature({ text, isFeature }: AppFeature) {
  return (
    <li className={kitClassNames(!isFeature && 'par-app-insights__feature--lacking')}>
      <Icon
        type={isFeature ? IconType.check : IconType.xmark}
        family={IconFamily.solid}
        color={isFeature ? IconColor.secondary : IconColor.disabled}
        ariaHidden={false}
        ariaLabel={isFeature ? translate('Yes') : translate('No')}
      />
      {text}
    </li>
  );
}

interface FeaturesProps {
  readonly features: readonly AppFeature[];
  readonly trackingData: AppInsightsTrackingData;
}

/**
 * The text of a feature serves as its React key, so it has to be unique within the list.
 */
function AppInsightsFeatureList({ features, trackingData }: FeaturesProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  // Copies first, since sort works in place and the prop must not change. The comparison gives 1
  // when b is there and a is lacking, which moves b ahead; equal ones keep the order they came in.
  const sorted = useMemo(
    () => [...features].sort((a, b) => Number(b.isFeature) - Number(a.isFeature)),
    [features],
  );
  // Reports the state that the press leads to: from a collapsed list, true is tracked and the list
  // opens.
  const toggle = () => {
    trackToggleFeatures(trackingData, !isExpanded);
    setIsExpanded(!isExpanded);
  };

  return (
    <>
      <ul>
        {sorted.slice(0, isExpanded ? undefined : SHOWN_AT_FIRST).map((feature) => (
          <Feature key={feature.text} {...feature} />
        ))}
      </ul>
      {sorted.length > SHOWN_AT_FIRST && (
        <Button
          block
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          aria-expanded={isExpanded}
          onClick={toggle}
        >
          {isExpanded ? translate('See less') : translate('See all')}
        </Button>
      )}
    </>
  );
}

/** What an app can do, and what it lacks. */
export function AppInsightsFeatures({
  appName,
  ...list
}: FeaturesProps & { readonly appName: string }) {
  return (
    <>
      <h2>{translate('Features')}</h2>
      {list.features.length < MIN_FEATURES ? (
        <AppInsightsNoFeatures appName={appName} />
      ) : (
        <AppInsightsFeatureList {...list} />
      )}
    </>
  );
}
