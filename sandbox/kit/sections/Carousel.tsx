/*
 * Shows one set of questions in five carousels that differ in arrows, looping and the number of
 * cards in view. The cards are built once when the module loads, in three forms, and handed to the
 * carousels as children. Two of the forms are used by two carousels each; React still mounts
 * separate copies.
 */
import { Carousel } from '~/kit/carousel/Carousel';
import { CarouselItem } from '~/kit/carousel/CarouselItem';
import { Surface } from '~/kit/layout/Surface';
import { Text } from '~/kit/text/Text';
import { Example } from '../Example';

export const title = 'Carousel';

/**
 * The text is also the React key of its card, so no question may appear twice.
 */
const QUESTIONS = [
  'What do you like most about this game?',
  'Mit wem spielst du am liebsten, und woher kennt ihr euch?',
  'Has anybody there ever been unkind to you?',
  'What would you do if a stranger wrote to you?',
];

/**
 * Only the side padding varies, and the type limits it to the two values in use. The full height
 * lets a card fill its slide, so that short and long questions can make cards of equal height.
 */
const makeCards = (paddingX: '24' | '56') =>
  QUESTIONS.map((question) => (
    <CarouselItem key={question}>
      <Surface
        backgroundColor="secondary"
        radius={500}
        paddingX={paddingX}
        paddingY="32"
        height="100%"
      >
        <Text renderAs="p" variant="title-3-semibold" color="neutral-500" align="center">
          {question}
        </Text>
      </Surface>
    </CarouselItem>
  ));

/**
 * For the carousels whose arrows stand outside or are switched off, so the text may run closer to
 * the edge.
 */
const cards = makeCards('24');
/**
 * For the carousels that keep the default arrow position. Against the other set, the padding takes
 * 56 - 24 = 32 more on each side, which keeps the text clear of the arrows.
 */
const cardsUnderArrows = makeCards('56');
/**
 * These have a width of their own, 240, and go with `slidesPerView="auto"` in the last example,
 * where no number of cards is given.
 */
const narrowSlides = QUESTIONS.map((question) => (
  <CarouselItem key={question}>
    <Surface withBorder radius={500} padding="24" width="240" height="100%">
      {question}
    </Surface>
  </CarouselItem>
));

export default function CarouselSection() {
  // Each carousel has its own test id, so one can be addressed while all five are on the page. The
  // first sets nothing else and thus shows the defaults.
  return (
    <>
      <Example title="One card">
        <Carousel testId="single">{cardsUnderArrows}</Carousel>
      </Example>
      <Example title="Arrows outside, without background, small indicators">
        <Carousel
          arrowPosition="outside"
          arrowVariant="withoutBackground"
          indicatorSize="small"
          spaceBetween={100}
          testId="outside"
        >
          {cards}
        </Carousel>
      </Example>
      <Example title="Endless">
        <Carousel loop testId="loop">
          {cardsUnderArrows}
        </Carousel>
      </Example>
      <Example title="Neighbours peek in" wide>
        <Carousel layout="multipleCards" showArrows={false} testId="peek">
          {cards}
        </Carousel>
      </Example>
      <Example title="Several cards, with offsets" wide>
        <Carousel
          layout="multipleCards"
          slidesPerView="auto"
          slidesOffsetBefore={24}
          slidesOffsetAfter={24}
          testId="several"
        >
          {narrowSlides}
        </Carousel>
      </Example>
    </>
  );
}
