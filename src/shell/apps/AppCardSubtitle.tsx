/*
 * Joins an app's platform and age rating into one line, leaving out what isn't known.
 */
import { translate } from '~/config/translate';
import type { ListedApp } from './listedApp';
import { hasPlatformLabel, PlatformLabel } from './PlatformLabel';
import './AppCardSubtitle.css';

/** "Android | Ages 12+" */
export function AppCardSubtitle({
  app: { platform, ageRating },
}: {
  readonly app: Pick<ListedApp, 'platform' | 'ageRating'>;
}) {
  // A rating of 0 shows no age and no separator. The comparison also matters to React, which would
  // print a bare 0.
  return (
    <span className="par-app-rule-card__item-subtitle">
      <PlatformLabel platform={platform} />
      {hasPlatformLabel(platform) && ageRating > 0 && (
        <span className="par-app-rule-card__item-subtitle--separator" aria-hidden>
          |
        </span>
      )}
      {ageRating > 0 && <span>{translate('Ages {{age}}+', { age: ageRating })}</span>}
    </span>
  );
}
