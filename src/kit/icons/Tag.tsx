/*
 * Renders a label with an optional picture on either side, and wraps it in a button when it can be
 * clicked. The hook decides on the picture first, trying the image, then the icon, then nothing.
 * `Tag` then puts picture and text in order.
 */
import { useState, type MouseEventHandler, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon, type IconProps } from './Icon';
import { IconFamily, type IconType } from './iconType';
import './Tag.css';

export interface TagProps {
  text?: ReactNode;
  type?: ColorType | 'report';
  variant?: 'squared' | 'rounded';
  size?: 'regular' | 'small' | 'large';
  invertColor?: boolean;
  iconType?: IconType;
  iconProps?: Partial<Omit<IconProps, 'type'>>;
  iconPosition?: 'left' | 'right';
  /** Shown in place of the icon, which steps in again should the image not load. */
  imageSrc?: string;
  onClick?: MouseEventHandler<HTMLButtonElement>;
  testId?: string;
  className?: string;
}

/** The picture of the tag, or nothing when it has none that can be shown. */
function useTagPicture({ text, iconType, iconProps, imageSrc }: TagProps) {
  // Keeps the address that failed rather than a flag, so a new one gets its own try: after `a.png`
  // fails the icon shows, and changing `imageSrc` to `b.png` brings the image back.
  const [failedSrc, setFailedSrc] = useState<string>();

  if (imageSrc && imageSrc !== failedSrc) {
    const giveUp = () => setFailedSrc(imageSrc);
    return <img className="rck-tag__image" src={imageSrc} alt="" onError={giveUp} />;
  }
  if (!iconType) return null;
  // Order matters here: `iconProps` may override the family and the accessibility defaults, but
  // not the type, and its class is merged. Without text the icon is exposed to screen readers, and
  // its label has to come from `iconProps`.
  return (
    <Icon
      {...(iconProps?.source !== 'custom' && { family: IconFamily.solid })}
      {...(!text && { ariaHidden: false, role: 'img' })}
      {...iconProps}
      type={iconType}
      className={kitClassNames('rck-tag__icon', iconProps?.className)}
    />
  );
}

export function Tag(props: TagProps) {
  const {
    text,
    type = ColorType.primary,
    variant = 'squared',
    size = 'regular',
    invertColor = false,
    iconPosition = 'left',
    onClick,
    testId,
    className = '',
  } = props;
  const picture = useTagPicture(props);

  // `className` belongs on the outermost element, so a clickable tag leaves it to the button. The
  // test id stays on this span either way.
  const tag = (
    <span
      className={kitClassNames(
        'rck-tag',
        `rck-tag--variant-${variant}`,
        `rck-tag--size-${size}`,
        `rck-tag--type-${type}`,
        invertColor && 'rck-tag--invert-color',
        onClick ? 'rck-tag--clickable' : className,
      )}
      data-testid={kitTestId('Tag', testId)}
    >
      {iconPosition === 'left' ? picture : text}
      {picture && text && <span className="rck-tag__spacer" />}
      {iconPosition === 'left' ? text : picture}
    </span>
  );

  if (!onClick) return tag;
  return (
    <TransparentButton
      inline
      className={kitClassNames('rck-tag-button', className)}
      onClick={onClick}
    >
      {tag}
    </TransparentButton>
  );
}
