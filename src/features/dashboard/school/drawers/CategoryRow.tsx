/*
 * Draws one category as a row with its icon on the left, its name in the middle and its share on
 * the right.
 */
import { formatPercent } from '~/config/text/languageForms';
import { ThreeColumnLayout } from '~/kit/lists/items/ThreeColumnLayout';
import { Text } from '~/kit/text/Text';
import { ImageWithFallback } from '~/shell/pictures/ImageWithFallback';
import defaultIcon from './categoryIcon.svg';
import './CategoryRow.css';

interface CategoryRowProps {
  readonly name: string;
  /**
   * The bundled category icon is the fallback for this picture. Its alternative text is empty
   * because the name stands beside it, and its host is sent no referrer.
   */
  readonly iconUrl: string;
  /**
   * Undefined leaves the right column empty, whereas 0 is a known share and is still written out
   * as a percentage.
   */
  readonly usagePercentage: number | undefined;
}

/** A category of apps and websites, and its share of what a child did. */
export function CategoryRow({ name, iconUrl, usagePercentage }: CategoryRowProps) {
  return (
    <ThreeColumnLayout variant="single-row" columnGap="12" className="par-school-category">
      <ThreeColumnLayout.Left>
        <ImageWithFallback
          className="par-school-category__icon"
          src={iconUrl}
          fallbackSrc={defaultIcon}
          alt=""
          referrerPolicy="no-referrer"
        />
      </ThreeColumnLayout.Left>
      <ThreeColumnLayout.Middle>
        <Text variant="body-1-semibold" color="neutral-500">
          {name}
        </Text>
      </ThreeColumnLayout.Middle>
      <ThreeColumnLayout.Right>
        {usagePercentage !== undefined && (
          <Text variant="title-2-semibold-responsive">{formatPercent(usagePercentage)}</Text>
        )}
      </ThreeColumnLayout.Right>
    </ThreeColumnLayout>
  );
}
