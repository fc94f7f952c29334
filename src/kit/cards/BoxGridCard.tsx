/*
 * Lays out a tile on a Surface: the image comes first, then title, text, link and button from
 * BoxGridCardParts. The orientation decides the padding and is handed on to the parts, which
 * choose their sizes by it. The link and the button come in as elements, and their parts are drawn
 * only when they are given. Aria props go to the Surface, the outermost element.
 */
import type { AriaAttributes, CSSProperties, ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { Surface } from '~/kit/layout/Surface';
import { cssUrl } from '~/kit/lists/thumbnails/cssUrl';
import type { TextProps } from '~/kit/text/Text';
import {
  BoxGridCardBody,
  BoxGridCardButton,
  BoxGridCardLink,
  BoxGridCardTitle,
  type BoxGridButton,
  type BoxGridLink,
  type BoxGridOrientation,
} from './BoxGridCardParts';
import './BoxGridCard.css';

interface BoxGridCardProps extends AriaAttributes {
  imageSrc?: string;
  imageAlt?: string;
  backgroundImage?: string;
  /**
   * Picks a class of the card; the Surface itself is told to be transparent, so the colour has to
   * come from the styles.
   */
  backgroundColor?:
    | 'brand-neutral-white'
    | 'brand-primary-200'
    | 'brand-primary-700'
    | 'marketing-green-200'
    | 'marketing-grey-300';
  title?: ReactNode;
  titleColor?: TextProps['color'];
  bodyColor?: TextProps['color'];
  /**
   * When it is missing, the padding and the text sizes are those of a vertical card.
   */
  orientation?: BoxGridOrientation;
  /**
   * Counts only while the card isn't horizontal.
   */
  textAlignment?: TextProps['align'];
  children?: ReactNode;
  link?: BoxGridLink;
  button?: BoxGridButton;
  style?: CSSProperties;
  id?: string;
  role?: string;
  tabIndex?: number;
  className?: string;
  testId?: string;
}

/**
 * Spread straight into Surface, so the keys have to be the names of its padding props.
 */
const SPACING = {
  horizontal: { paddingLeft: '0', paddingRight: '24', paddingTop: '24', paddingBottom: '24' },
  vertical: { paddingLeft: '48', paddingRight: '48', paddingTop: '0', paddingBottom: '40' },
} as const;

/** A tile of a box grid: image, title, text, link and button. */
export function BoxGridCard({
  imageSrc,
  imageAlt = '',
  backgroundImage,
  backgroundColor = 'brand-neutral-white',
  title,
  titleColor = 'neutral-500',
  bodyColor = 'neutral-500',
  orientation,
  textAlignment = 'left',
  children,
  link,
  button,
  style,
  id,
  role,
  tabIndex,
  className,
  testId,
  ...others
}: BoxGridCardProps) {
  // A horizontal card keeps its text at the left whatever is asked: 'horizontal' with 'center'
  // gives 'left', while 'vertical' with 'center' stays 'center'. Title, text and link all take
  // this value, not `textAlignment`.
  const align = orientation === 'horizontal' ? 'left' : textAlignment;

  // In `style` the background image comes last, so `backgroundImage` wins over one in `style`. It
  // is spread only when it is set; a plain undefined would wipe out the one that `style` brings.
  return (
    <Surface
      {...pickAriaProps(others)}
      {...SPACING[orientation ?? 'vertical']}
      id={id}
      role={role}
      tabIndex={tabIndex}
      testId={testId}
      radius={200}
      shadow={50}
      backgroundColor="transparent"
      style={{ ...style, ...(backgroundImage && { backgroundImage: cssUrl(backgroundImage) }) }}
      className={kitClassNames(
        'rck-box-grid-card',
        `rck-box-grid-card--orientation-${orientation}`,
        `rck-box-grid-card--bg-color-${backgroundColor}`,
        className,
      )}
    >
      <div className="rck-box-grid-card__image-wrapper">
        <img src={imageSrc} alt={imageAlt} className="rck-box-grid-card__image" />
      </div>
      <div className="rck-box-grid-card__content-wrapper">
        <BoxGridCardTitle orientation={orientation} align={align} color={titleColor}>
          {title}
        </BoxGridCardTitle>
        <BoxGridCardBody align={align} color={bodyColor}>
          {children}
        </BoxGridCardBody>
        {link && <BoxGridCardLink orientation={orientation} align={align} link={link} />}
        {button && <BoxGridCardButton orientation={orientation} button={button} />}
      </div>
    </Surface>
  );
}
