import { translate } from '~/config/translate';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { AppSummary } from '~/shell/appInsights/AppSummary';
import { RecommendationIcon } from '~/shell/icons/RecommendationIcon';
import type { SignatureInfo } from './getSignatureInfo';
import './SignatureInfoCard.css';

interface SignatureInfoCardProps extends SignatureInfo {
  /** The age comes with the review. */
  readonly isAgeAwaited: boolean;
}

export function SignatureInfoCard({
  name,
  iconUrl,
  categoryName,
  recommendation,
  ageRating,
  isAgeAwaited,
}: SignatureInfoCardProps) {
  return (
    <div className="par-signature-info">
      <AppSummary name={name} iconUrl={iconUrl}>
        <div>{categoryName}</div>
        {(isAgeAwaited || ageRating) && (
          <div className="par-signature-info__age">
            {ageRating ? (
              <Badge
                type={BadgeType.neutral}
                text={translate('Ages {{age}}+', { age: ageRating })}
              />
            ) : null}
          </div>
        )}
      </AppSummary>
      <span className="par-signature-info__rating">
        <RecommendationIcon recommendation={recommendation} hasText />
      </span>
    </div>
  );
}
