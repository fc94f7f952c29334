import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { getSeverityLevel, type AlertSeverityLevel } from '~/state/alerts/severity';
import './AlertGuidanceBanner.css';

interface BannerTexts {
  readonly title: string;
  readonly description: string;
}

function getTexts(level: AlertSeverityLevel): BannerTexts {
  switch (level) {
    case 'low':
      return {
        title: translate('See how to spot the pattern'),
        description: translate('Get guidance from wellbeing experts.'),
      };
    case 'medium':
      return {
        title: translate('See how to start the conversation'),
        description: translate('Get advice from wellbeing experts.'),
      };
    case 'high':
      return {
        title: translate('See how to support your child'),
        description: translate('Get resources from wellbeing experts.'),
      };
  }
}

interface AlertGuidanceBannerProps {
  readonly severity: number | undefined;
  readonly onClick: () => void;
}

/** The way to help. It grows stronger with the risk, but is never red. */
export function AlertGuidanceBanner({ severity, onClick }: AlertGuidanceBannerProps) {
  const level = getSeverityLevel(severity);
  if (!level) return null;
  const { title, description } = getTexts(level);
  return (
    <TransparentButton
      fillAvailableSpace
      className={`par-alert-resources__resource-banner par-alert-resources__resource-banner--${level}`}
      onClick={onClick}
    >
      <Icon type={IconType.shieldHeart} family={IconFamily.solid} size={IconSize.lg} square />
      <span>
        <Text renderAs="span" variant="body-1-semibold">
          {title}
        </Text>
        <Text renderAs="span" variant="body-2-regular">
          {description}
        </Text>
      </span>
      <Icon type={IconType.chevronRight} />
    </TransparentButton>
  );
}
