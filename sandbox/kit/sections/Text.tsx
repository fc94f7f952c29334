/*
 * Shows the kit's text components: type scale, colours, headers, wrapping, quotes, labels and
 * tinted drawings. The type scale is read from the kit's own variant table and split by name into
 * two examples, while the colours are a list kept here. One long German sentence is reused
 * wherever cutting or wrapping matters, so the results can be compared. The section holds no
 * state.
 */
import { FreeText } from '~/kit/text/FreeText';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { Label } from '~/kit/text/Label';
import { Quote } from '~/kit/text/Quote';
import { StyledHeader } from '~/kit/text/StyledHeader';
import { Svgs } from '~/kit/text/Svgs';
import { Text } from '~/kit/text/Text';
import type { TextColor } from '~/kit/text/textColor';
import { TextVariantElement, type TextVariant } from '~/kit/text/textVariant';
import { Example, Row } from '../Example';

export const title = 'Text';

/**
 * Read from the table at run time, so a variant added there shows up without a change here.
 * Object.keys is typed as string[], hence the cast.
 */
const VARIANTS = Object.keys(TextVariantElement) as TextVariant[];
/**
 * The two filters are exact opposites, so a variant lands in one list and not in both. A name such
 * as body-1-semibold lacks the ending and belongs here.
 */
const FIXED = VARIANTS.filter((variant) => !variant.endsWith('-responsive'));
/**
 * Relies on the ending alone: a variant that changes size by screen but is named otherwise would
 * be shown with the fixed ones.
 */
const RESPONSIVE = VARIANTS.filter((variant) => variant.endsWith('-responsive'));

/**
 * Picked by hand. The type rejects a misspelt colour, but a colour newly added to TextColor is not
 * shown until it is listed here too.
 */
const COLORS: readonly TextColor[] = [
  'neutral-500',
  'neutral-400',
  'neutral-300',
  'neutral-200',
  'error-500',
  'error-600',
  'warning',
  'success',
  'brand-primary-500',
  'brand-primary-600',
];

/**
 * Long enough to overflow a narrow line, and it holds a very long compound word, which shows how
 * breaking inside or around a word behaves.
 */
const LONG_TEXT =
  'Charlotte-Sophies Bildschirmzeitbeschränkung wurde vorübergehend aufgehoben, weil die Hausaufgaben erledigt sind.';

/**
 * Filled with currentColor, so the drawing takes the text colour of whatever surrounds it; a fixed
 * fill would make the colour examples look alike. The arc spans 56 units with a radius of 28,
 * which is exactly a half circle, and Z closes it along the base.
 */
const Dome = () => (
  <svg viewBox="0 0 64 64" aria-hidden="true">
    <path d="M4 48a28 28 0 0 1 56 0Z" fill="currentColor" />
  </svg>
);

/**
 * Variants and colours serve as key, prop and visible text in one, so a sample is labelled with
 * the very name to use in code.
 */
export default function TextSection() {
  return (
    <>
      <Example title="Type scale" wide>
        {FIXED.map((variant) => (
          <Text key={variant} variant={variant} renderAs="div" color="neutral-500" marginBottom="8">
            {variant}
          </Text>
        ))}
      </Example>
      <Example title="One step smaller on a phone" wide>
        {RESPONSIVE.map((variant) => (
          <Text key={variant} variant={variant} renderAs="div" color="neutral-500" marginBottom="8">
            {variant}
          </Text>
        ))}
      </Example>
      <Example title="Colours">
        {COLORS.map((color) => (
          <Text key={color} color={color} variant="body-1-semibold">
            {color}
          </Text>
        ))}
      </Example>
      <Example title="Headers">
        {(['h1', 'h2', 'h3', 'h4', 'h5'] as const).map((type) => (
          <StyledHeader key={type} type={type}>
            Familie Hohenstein
          </StyledHeader>
        ))}
      </Example>
      <Example title="One line, alignment">
        <Text noWrap testId="one-line">
          {LONG_TEXT}
        </Text>
        <Text align="left">Left</Text>
        <Text align="center">Center</Text>
        <Text align="right">Right</Text>
      </Example>
      <Example title="Quotes">
        <Quote testId="one">{LONG_TEXT}</Quote>
        <br />
        <Quote maxLines="two" testId="two">
          {LONG_TEXT}
        </Quote>
        <br />
        <Quote maxLines="none">{LONG_TEXT}</Quote>
      </Example>
      <Example title="Instruction and label">
        <InstructionBlock block>
          Allow <strong>location access</strong> on Mila's phone, then{' '}
          <a href="#instruction">open the guide</a>.
        </InstructionBlock>
        <br />
        <Label ellipsis>{LONG_TEXT}</Label>
      </Example>
      <Example title="Free text">
        <Row>
          <FreeText fontSize="36px" fontWeight="semi-bold" color="gray-dark">
            42
          </FreeText>
          <FreeText fontSize="14px" fontWeight="normal" color="gray-semi">
            minutes left
          </FreeText>
          <FreeText fontSize="12px" fontWeight="semi-bold" color="error-dark">
            Time's up
          </FreeText>
        </Row>
      </Example>
      <Example title="Drawings">
        <Row>
          {(['primary', 'secondary', 'warning', 'error', 'neutral', 'gray-light'] as const).map(
            (color) => (
              <Svgs key={color} width="48" height="48" color={color}>
                <Dome />
              </Svgs>
            ),
          )}
        </Row>
      </Example>
    </>
  );
}
