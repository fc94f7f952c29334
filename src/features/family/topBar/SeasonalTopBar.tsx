import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './SeasonalTopBar.css';

interface SeasonalTopBarProps {
  readonly bgColor?: string | undefined;
  readonly highlightColor?: string | undefined;
  readonly textColorVariant?: string | undefined;
  readonly title: string;
  readonly description: ReactNode;
  readonly icon?: IconType | undefined;
  readonly testId: string;
  /** Draws what is pressed, around what the bar says. */
  readonly renderHost: (className: string, content: ReactNode) => ReactNode;
}

export function SeasonalTopBar({
  bgColor = '#CEF1FD',
  highlightColor = '#5252CC',
  textColorVariant = 'dark',
  title,
  description,
  icon = IconType.badgePercent,
  testId,
  renderHost,
}: SeasonalTopBarProps) {
  const highlight = { color: highlightColor };
  return (
    <div className="par-seasonal-top-bar" style={{ backgroundColor: bgColor }} data-testid={testId}>
      {renderHost(
        'par-seasonal-top-bar__host',
        <>
          <span style={highlight}>
            <Icon type={icon} family={IconFamily.solid} size={IconSize.lg} />
          </span>
          <span className="par-seasonal-top-bar__texts">
            <span className="par-seasonal-top-bar__title" style={highlight}>
              {title}
            </span>
            <Text
              variant="body-2-regular"
              renderAs="span"
              className={kitClassNames(
                'par-seasonal-top-bar__text',
                `par-seasonal-top-bar__text--${textColorVariant}`,
              )}
            >
              {description}
            </Text>
          </span>
        </>,
      )}
    </div>
  );
}

export function linkLike(text: string) {
  return <span className="par-seasonal-top-bar__text--link-like">{text}</span>;
}
