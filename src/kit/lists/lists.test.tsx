/*
 * Renders list components to static markup and matches the resulting strings, so no browser page
 * is needed and effects do not run. The cases cover which children a list admits, how a list
 * passes its disabled state and test id down to rows, how a text given as an element merges with
 * its slot, and what separators, split rows and menu entries put out. Components go through draw,
 * while the image address cases call cssUrl directly.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { describe, expect, test } from 'vitest';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { CloudList } from './CloudList';
import { cssUrl } from './thumbnails/cssUrl';
import { FreeStyleListItem } from './items/FreeStyleListItem';
import { List } from './List';
import { ListSubtitle } from './texts/ListSubtitle';
import { ListTitle } from './texts/ListTitle';
import { ListV2 } from './ListV2';
import { MenuListItem } from './items/MenuListItem';
import { RegularStyleListItem } from './items/RegularStyleListItem';
import { SelectableListItem } from './items/SelectableListItem';
import { SplitListItem } from './items/SplitListItem';

const draw = renderToStaticMarkup;
/**
 * Splitting leaves one piece more than there are matches: 'a-b-c' split at '-' gives 3 pieces, so
 * the count is 2.
 */
const count = (markup: string, part: string) => markup.split(part).length - 1;

describe('lists admit only their own rows', () => {
  const foreignInList = () => (
    <List>
      <div />
    </List>
  );
  // Naming one type narrows the list to it, so even a row of the kit is refused here.
  const kitRowBesideNamedType = () => (
    <List allowCustomListItemStyle={SelectableListItem}>
      <RegularStyleListItem title="Row" />
    </List>
  );
  const foreignInCloud = () => (
    <CloudList allowedListItemType={Icon}>
      <b>x</b>
    </CloudList>
  );

  test.each([
    [foreignInList, 'List children have an invalid type: div'],
    [kitRowBesideNamedType, 'List children have an invalid type: '],
    [foreignInCloud, 'CloudList children have an invalid type: b'],
  ])('%o', (render, message) => {
    // The elements are built and drawn inside the callback, so that a throw at either step reaches
    // the matcher. A string given to toThrow need only be part of the message, which is why one
    // case can stop before the type's name.
    expect(() => draw(render())).toThrow(message);
  });

  test('empty children are skipped', () => {
    expect(
      draw(
        <List>
          {null}
          {false}
          <FreeStyleListItem>Row</FreeStyleListItem>
        </List>,
      ),
    ).toContain('>Row</li></ul>');
  });
});

describe('disabled rows', () => {
  const disabledClass = 'rck-list-item--disabled';

  test('the list decides for its rows, except where a row is a control itself', () => {
    // One element is drawn in three settings: alone it keeps its own disabled state, in an enabled
    // list it loses it, and in a disabled list the li becomes inert.
    const row = <RegularStyleListItem title="Row" disabled />;
    expect(draw(row)).toContain(disabledClass);
    expect(draw(<List>{row}</List>)).not.toContain(disabledClass);
    expect(draw(<List disabled>{row}</List>)).toMatch(/<li [^>]*inert/);

    // The list is enabled here, yet the row stays disabled. It says so with aria-disabled and not
    // with inert.
    const control = draw(
      <List>
        <SelectableListItem id="a" title="A" isDisabled />
      </List>,
    );
    expect(control).toContain(disabledClass);
    expect(control).toContain('aria-disabled="true"');
    expect(control).not.toContain('inert');
  });
});

test('rows join the test id of their list with their own', () => {
  // The row's id comes first in the arguments but last in the result: 'row' and 'apps' give
  // ListItem__apps__row. With neither, the attribute is left out altogether.
  const listed = (testId?: string, listTestId?: string) =>
    draw(
      <List testId={listTestId}>
        <FreeStyleListItem testId={testId}>Row</FreeStyleListItem>
      </List>,
    );
  expect(listed('row', 'apps')).toContain('data-testid="ListItem__apps__row"');
  expect(listed(undefined, 'apps')).toContain('data-testid="ListItem__apps"');
  expect(listed()).not.toContain('data-testid');
});

test('a text given as an element keeps its own look and takes the place of the row’s', () => {
  const markup = draw(
    <RegularStyleListItem
      title={<ListTitle align="center">Title</ListTitle>}
      upperSubtitle={<i />}
      lowerSubtitle={
        <ListTitle isBold className="own">
          Lower
        </ListTitle>
      }
    />,
  );
  expect(markup).toContain(
    'rck-list-title--align-center rck-regular-list-item__middle-left__title',
  );
  // ListTitle is bold unless told otherwise, so the absent strong tag shows that the slot's
  // property reached the element. The lower text sets isBold itself, and an element's own property
  // wins over the slot's.
  expect(markup).not.toContain('<strong>Title');
  expect(markup).toContain('rck-regular-list-item__middle-left__subtitle own"><strong>Lower');
  expect(markup).toContain('<i class="rck-regular-list-item__middle-left__subtitle">');
});

test('a subtitle without properties has its default modifiers in order', () => {
  // The whole string is compared, so changing the order of the classes fails this test even if the
  // look stays the same.
  expect(draw(<ListSubtitle>Text</ListSubtitle>)).toBe(
    '<p class="rck-list-subtitle rck-list-subtitle--align-left rck-list-subtitle--fsize-s rck-list-subtitle--neutral">Text</p>',
  );
});

describe('ListV2', () => {
  test('a separator follows every child that is not empty', () => {
    // Four entries with one null leave three children and so three separators, the last of them
    // after the final child.
    const children = [<li key="a">A</li>, null, <li key="b">B</li>, <li key="c">C</li>];
    const list = draw(
      <ListV2 separator testId="list">
        {children}
      </ListV2>,
    );
    expect(count(list, '<li role="separator"')).toBe(3);
    expect(list).toMatch(/separator[^>]*><\/li><\/ul>/);
    // React would write it onto a tag.
    expect(list).not.toContain('parenttestid');

    // The separator takes the tag of the list's rendering, here div, and a spacing of 0 when its
    // options give only a colour.
    const blocks = draw(
      <ListV2 renderAs="div" separator={{ color: 'dark' }}>
        <p>A</p>
      </ListV2>,
    );
    expect(blocks).toContain(
      '<div role="separator" class="rck-content-separator rck-content-separator--color-dark rck-content-separator--spacing-0">',
    );
  });
});

test('a split row makes one button of its left and title, and leaves the rest outside', () => {
  const markup = draw(
    <SplitListItem onClick={() => undefined}>
      <SplitListItem.Right>right</SplitListItem.Right>
      <SplitListItem.Left>left</SplitListItem.Left>
      <SplitListItem.Title>title</SplitListItem.Title>
    </SplitListItem>,
  );
  // The pieces are the markup before the button, its inside and what follows. The parts are passed
  // with Right first, so their places in the output do not depend on the order of the children.
  const [, inside = '', after = ''] = markup.split(/<button|<\/button>/);
  expect(inside).toMatch(/left.*title/);
  expect(inside).not.toContain('>right<');
  expect(after).toContain('>right<');
});

test('a menu entry is a button only when it can be pressed', () => {
  const entry = draw(
    <MenuListItem title="Rules" iconType={IconType.grid2} testId="rules" isSelected />,
  );
  expect(entry).not.toContain('<button');
  expect(entry).toContain('data-testid="BaseListItem__MenuListItem__rules"');
  expect(entry).toContain('rck-base-list-item--bg-color-brand-200');

  // A disabled entry with a handler is still a button and is marked by aria-disabled. No iconType
  // is given, so no icon is drawn.
  const disabled = draw(<MenuListItem title="Rules" onClick={() => undefined} disabled />);
  expect(disabled).toMatch(/<button[^>]*aria-disabled="true"/);
  expect(disabled).not.toContain('rck-menu-list-item__icon');
});

// Spaces and parentheses are harmless inside the quotes and stay as they are. A quote becomes %22,
// a backslash %5C and a line feed %0A.
test.each([
  ['https://a.test/x y(1).png', 'url("https://a.test/x y(1).png")'],
  ['https://a.test/");color:red;("', 'url("https://a.test/%22);color:red;(%22")'],
  ['a\\\nb', 'url("a%5C%0Ab")'],
])('an image address cannot end the style: %j', (address, style) => {
  expect(cssUrl(address)).toBe(style);
});
