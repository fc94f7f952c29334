/*
 * Stacks a picture, a heading, a description and a button in one column. Two flex columns are
 * nested: the outer one places the description block and the bottom block, the inner one the
 * picture and the texts. Each takes its own alignment, and both are centred by default.
 */
import type { ReactNode } from 'react';
import { FlexLayout, type FlexLayoutProps } from '~/kit/layout/FlexLayout';
import { Text } from '~/kit/text/Text';
import { LazyImage } from '~/shell/pictures/LazyImage';
import './CenteredFlyoverLayout.css';

type Alignment = FlexLayoutProps['mainaxisAlignment'];

interface CenteredFlyoverLayoutProps {
  /**
   * Becomes the h1, so a description should not bring another one.
   */
  readonly title: string;
  readonly description: ReactNode;
  /**
   * Shown with an empty alt, which marks it as decoration. Whatever matters in the picture has to
   * be said in the title or the description too.
   */
  readonly illustrationSrc: string;
  readonly button: ReactNode;
  /**
   * Comes below the button. When it is empty its wrapper is left out as well, so no empty box
   * remains.
   */
  readonly bottomContent?: ReactNode;
  /** Of the whole column. */
  readonly alignement?: Alignment;
  /** Of the picture and the texts. */
  readonly descriptionAlignement?: Alignment;
}

/** Presents one thing from top to bottom, with its one step at the end. */
export function CenteredFlyoverLayout({
  title,
  description,
  illustrationSrc,
  button,
  bottomContent,
  alignement = 'center',
  descriptionAlignement = 'center',
}: CenteredFlyoverLayoutProps) {
  return (
    <FlexLayout
      mainaxis="column"
      mainaxisAlignment={alignement}
      className="par-centered-flyover"
      data-testid="Flyover__container"
    >
      <FlexLayout
        mainaxis="column"
        mainaxisAlignment={descriptionAlignement}
        className="par-centered-flyover__description"
        data-testid="Flyover__description-container"
      >
        <LazyImage className="par-centered-flyover__illustration" src={illustrationSrc} alt="" />
        <Text variant="title-1-semibold" color="neutral-500" renderAs="h1" align="center">
          {title}
        </Text>
        {description}
      </FlexLayout>
      <div className="par-centered-flyover__bottom" data-testid="Flyover__bottomContent">
        <div className="par-centered-flyover__button">{button}</div>
        {bottomContent && <div className="par-centered-flyover__extra">{bottomContent}</div>}
      </div>
    </FlexLayout>
  );
}
