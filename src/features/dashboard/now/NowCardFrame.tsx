/*
 * Holds the two building blocks that the loaded, loading and error cards share: a coloured frame
 * and a block of title and subtitle. The frame knows nothing of what stands in it, and the texts
 * are placed inside it by each card. Changes to class names or layout here therefore show in all
 * of those cards.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { Card } from '~/kit/cards/Card';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, type IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import './NowCardFrame.css';

interface NowCardFrameProps {
  /**
   * Sets the colour even when the card is plain; isPlain only decides about the decoration.
   */
  readonly type?: ColorType;
  /** Dark text on a pale ground. */
  readonly isPlain?: boolean;
  readonly className?: string | undefined;
  readonly testId?: string;
  readonly children: ReactNode;
}

/** The coloured ground that all states of the card share. */
export function NowCardFrame({
  type = ColorType.default,
  isPlain = false,
  className,
  testId,
  children,
}: NowCardFrameProps) {
  // Being plain takes away both gradient and shapes and adds a class, so these three cannot drift
  // apart. The class from the caller comes last in the list.
  return (
    <Card
      type={type}
      backgroundGradient={!isPlain}
      backgroundShapes={!isPlain}
      className={kitClassNames(
        'par-unified-now-card',
        isPlain && 'par-unified-now-card--plain',
        className,
      )}
      testId={testId}
    >
      <div className="par-unified-now-card__wrapper">{children}</div>
    </Card>
  );
}

interface NowCardTextsProps {
  readonly icon?: IconType | undefined;
  readonly title: string;
  /**
   * Undefined may be passed outright, as the error card does when it offers a button instead.
   * Without a subtitle the second paragraph is not rendered.
   */
  readonly subtitle?: string | undefined;
  /** What changes is read out. */
  readonly isLive?: boolean;
  /** Explains the title. */
  readonly info?: ReactNode;
}

/** One line that says what is going on, and one that says more. */
export function NowCardTexts({ icon, title, subtitle, isLive = true, info }: NowCardTextsProps) {
  // The icon is left out on a phone. Where it does appear it stands outside the live region, so
  // only the title row and subtitle are announced. A caller that already sits in a live region
  // passes isLive as false, and the attribute is then omitted.
  const { isMobile } = useScreenSize();
  return (
    <>
      {!isMobile && icon && (
        <Icon
          type={icon}
          size={IconSize.x2}
          className="par-unified-now-card__icon"
          testId="unified-now-card-icon"
        />
      )}
      <div aria-live={isLive ? 'polite' : undefined} className="par-unified-now-card__texts">
        <div className="par-unified-now-card__title-row">
          <Text
            variant="title-3-semibold"
            renderAs="p"
            className="par-unified-now-card__title"
            testId="unified-now-card-title"
          >
            {title}
          </Text>
          {info}
        </div>
        {subtitle && (
          <Text
            variant="body-1-regular"
            renderAs="p"
            className="par-unified-now-card__subtitle"
            testId="unified-now-card-subtitle"
          >
            {subtitle}
          </Text>
        )}
      </div>
    </>
  );
}
