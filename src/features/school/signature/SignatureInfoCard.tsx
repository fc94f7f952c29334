import { translate } from '~/config/translate';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { AppSummary } from '~/shell/appInsights/AppSummary';
import { RecommendationIcon } from '~/shell/icons/RecommendationIcon';
import type { SignatureInfo } from './getSignatureInfo';
import './SignatureInfoCard.css';

export function SignatureInfoCard({
  name,
  iconUrl,
  categoryName,
  recommendation,
  ageRating,
}: SignatureInfo) {
  return (
    <div className="par-signature-info">
      <AppSummary name={name} iconUrl={iconUrl}>
        <div>{categoryName}</div>
        {ageRating ? (
          <Badge
            type={BadgeType.neutral}
            text={translate('Ages {{age}}+', { age: ageRating })}
            className="par-signature-info__age"
          />
        ) : null}
      </AppSummary>
      <span className="par-signature-info__rating">
        <RecommendationIcon recommendation={recommendation} hasText />
      </span>
    </div>
  );
}
