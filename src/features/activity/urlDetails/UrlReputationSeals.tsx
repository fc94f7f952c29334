import { translate } from '~/config/translate';
import { DomainTrustSeal } from '~/kit/cards/DomainTrustSeal';
import {
  REPUTATION_LEVEL,
  type ReputationLevel,
  type UrlReputationRecord,
} from '~/state/activity/urlDetails/urlDetailsRecord';
import providerLogo from './provider-logo.svg';

function getReputationDisplay(level: ReputationLevel): { level: string; description: string } {
  switch (level) {
    case REPUTATION_LEVEL.LEVEL_1:
      return { level: 'very-poor', description: translate('Very poor') };
    case REPUTATION_LEVEL.LEVEL_2:
      return { level: 'poor', description: translate('Poor') };
    case REPUTATION_LEVEL.LEVEL_3:
      return { level: 'unsatisfactory', description: translate('Unsatisfactory') };
    case REPUTATION_LEVEL.LEVEL_4:
      return { level: 'good', description: translate('Good') };
    case REPUTATION_LEVEL.LEVEL_5:
      return { level: 'excellent', description: translate('Excellent') };
    default:
      return { level: 'unknown', description: translate('Unknown /reputation/') };
  }
}

/** What a rating service thinks of a website. */
export function UrlReputationSeals({
  reputation: { trustworthiness, childSafety },
}: {
  readonly reputation: UrlReputationRecord;
}) {
  return (
    <div className="par-url-details__reputation">
      <DomainTrustSeal
        mode="trustworthiness"
        title={translate('Trustworthiness')}
        {...getReputationDisplay(trustworthiness.level)}
      />
      <DomainTrustSeal
        mode="child-safety"
        title={translate('Child safety')}
        {...getReputationDisplay(childSafety.level)}
      />
      <p className="par-url-details__provider">
        <img src={providerLogo} alt="" width="24" height="24" />
        {translate('Site reputation')}
      </p>
    </div>
  );
}

export function ReputationPlaceholder() {
  return (
    <div className="par-url-details__reputation">
      <span className="par-url-details__seal-placeholder" />
      <span className="par-url-details__seal-placeholder" />
    </div>
  );
}
