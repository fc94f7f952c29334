/*
 * Renders the small text, link and picture parts that list rows are made of, outside any list.
 * There is no state and no handler, so even the links only show their looks. Short samples present
 * the colours, sizes and weights, and one long sentence shows how line limits act.
 */
import { ListBckImageIcon } from '~/kit/lists/thumbnails/ListBckImageIcon';
import { ListColoredText } from '~/kit/lists/texts/ListColoredText';
import { ListCompactRightTitle } from '~/kit/lists/texts/ListCompactRightTitle';
import { ListCompactSubtitle } from '~/kit/lists/texts/ListCompactSubtitle';
import { ListCompactTitle } from '~/kit/lists/texts/ListCompactTitle';
import { ListLink } from '~/kit/lists/texts/ListLink';
import { ListSecondaryText } from '~/kit/lists/texts/ListSecondaryText';
import { ListSubtitle } from '~/kit/lists/texts/ListSubtitle';
import { ListThumbnail } from '~/kit/lists/thumbnails/ListThumbnail';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import { Example, Row } from '../../Example';

export const title = 'List texts';

/**
 * Resolved relative to this module, so the path depends on where the file lies. Both picture
 * samples use this one address, which lets their handling of the same image be compared.
 */
const boy = new URL('../../../service/assets/avatars/boy.svg', import.meta.url).href;

/**
 * Has to stay longer than two lines at the usual width. It is shown with allowLines of 1 as a
 * title and of 2 as a subtitle, and a shorter text would fit without reaching the limit.
 */
const LONG =
  'Die Bildschirmzeitbegrenzung gilt für alle Geräte, die in der Familie benutzt werden, und endet jeden Tag um Mitternacht.';

/**
 * Samples without optional props show the defaults, and those next to them change one or two props
 * at a time, so a difference can be traced to its cause. In the coloured row the colour name is
 * key, prop and visible text at once.
 */
export default function ListTextsSection() {
  return (
    <>
      <Example title="Titles">
        <ListTitle>Bold title</ListTitle>
        <ListTitle isBold={false}>Plain title</ListTitle>
        <ListTitle allowLines={1}>{LONG}</ListTitle>
        <ListCompactTitle>Compact title</ListCompactTitle>
        <ListCompactSubtitle>Compact subtitle</ListCompactSubtitle>
        <ListCompactRightTitle>Compact title, at the right</ListCompactRightTitle>
      </Example>
      <Example title="Subtitles">
        <ListSubtitle>Neutral</ListSubtitle>
        <ListSubtitle color="success">In order</ListSubtitle>
        <ListSubtitle color="warning">Limit reached</ListSubtitle>
        <ListSubtitle color="error">Permission missing</ListSubtitle>
        <ListSubtitle fontSize="small">Small</ListSubtitle>
        <ListSubtitle fontSize="medium">Medium</ListSubtitle>
        <ListSubtitle allowLines={2}>{LONG}</ListSubtitle>
        <ListSecondaryText align="right">Secondary, at the right</ListSecondaryText>
      </Example>
      <Example title="Coloured texts and links">
        <Row>
          {(['error', 'secondary', 'success', 'warning'] as const).map((color) => (
            <ListColoredText key={color} color={color}>
              {color}
            </ListColoredText>
          ))}
        </Row>
        <Row>
          <ListLink>Small link</ListLink>
          <ListLink fontSize="medium" isBold>
            Bold link
          </ListLink>
          <ListLink color="danger">Remove</ListLink>
        </Row>
      </Example>
      <Example title="Pictures">
        <Row>
          <ListThumbnail thumbnailUrl={boy} imageMinWidth="150" imageMinHeight="100" />
          <ListBckImageIcon url={boy} />
        </Row>
      </Example>
    </>
  );
}
