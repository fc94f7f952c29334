/*
 * Shows icons by size, box, custom source and colour, followed by a searchable list of glyphs. The
 * list is prepared once when the module loads, by taking the icon types and leaving out those with
 * a custom name. Typing in the search field updates the one state, which narrows the list and the
 * count in its heading. The stylesheet is imported for its effect alone and goes with the gallery
 * class names used here.
 */
import { useMemo, useState } from 'react';
import { Icon } from '~/kit/icons/Icon';
import { CustomIconName, IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Example, Row } from '../Example';
import './Icons.css';

export const title = 'Icons';

/**
 * Widened to plain strings because includes on an array of the narrower custom names would not
 * accept an arbitrary icon type as its argument.
 */
const CUSTOM: readonly string[] = Object.values(CustomIconName);
/**
 * Filters by value but keeps the name with it, since the name is what gets searched, shown and
 * used as key. Two names for one glyph would both stay.
 */
const glyphs = Object.entries(IconType).filter(([, type]) => !CUSTOM.includes(type));

export default function Icons() {
  // Keeps the text exactly as typed, spaces included, because the input is controlled: trimming
  // here would swallow a space while the user is still typing.
  const [search, setSearch] = useState('');
  // Search is the sole dependency, as glyphs never changes after loading. Both sides are
  // lowercased and the query is trimmed, so " HourglassH " finds hourglassHalf, while "hourglass
  // half" does not, because the inner space remains. A blank query trims to nothing, which every
  // name includes, so the full list returns.
  const found = useMemo(
    () => glyphs.filter(([name]) => name.toLowerCase().includes(search.trim().toLowerCase())),
    [search],
  );

  // Several rows map the same sizes twice. That is fine for React, as keys have to be unique
  // within one mapped array and not across neighbouring ones. In the colours, "contrast" alone
  // gets a dark ground behind its stars. Each found glyph is drawn twice, first in the default
  // family and then solid.
  return (
    <>
      <Example title="Sizes">
        <Row>
          {Object.values(IconSize).map((size) => (
            <Icon key={size} type={IconType.hourglassHalf} size={size} color="secondary" />
          ))}
        </Row>
      </Example>

      <Example title="Boxes">
        <Row>
          {(['xs', 'regular', 'sm', 'lg', 'x2', 'x3'] as const).map((size) => (
            <Icon key={size} type={IconType.bell} size={size} color="secondary" square />
          ))}
        </Row>
        <Row>
          {(['xs', 'regular', 'sm', 'lg', 'x2', 'x3'] as const).map((size) => (
            <Icon key={size} type={IconType.bell} size={size} color="primary" square circle />
          ))}
        </Row>
      </Example>

      <Example title="Own set">
        <Row>
          {(['regular', 'lg', 'x2', 'x3'] as const).map((size) => (
            <Icon
              key={size}
              source="custom"
              type={IconType.outgoingCall}
              size={size}
              testId={`outgoing-${size}`}
            />
          ))}
          {(['regular', 'lg', 'x2', 'x3'] as const).map((size) => (
            <Icon
              key={size}
              source="custom"
              type={IconType.incomingCall}
              size={size}
              color="secondary"
            />
          ))}
        </Row>
      </Example>

      <Example title="Colours" wide>
        <ul className="gallery-icons gallery-icons--colors">
          {Object.values(IconColor).map((color) => (
            <li key={color} className="gallery-icons__item">
              <span className={color === 'contrast' ? 'gallery-icons__dark' : undefined}>
                <Icon type={IconType.star} color={color} size="lg" />
                <Icon type={IconType.star} family="fa-solid" color={color} size="lg" />
                <Icon type={IconType.star} color={color} size="lg" square />
              </span>
              {color}
            </li>
          ))}
        </ul>
      </Example>

      <Example title={`All glyphs: regular and solid (${found.length})`} wide>
        <input
          className="gallery-icons__search"
          type="search"
          aria-label="Find an icon"
          placeholder="Find an icon"
          value={search}
          onChange={(event) => setSearch(event.target.value)}
        />
        <ul className="gallery-icons" data-testid="all-glyphs">
          {found.map(([name, type]) => (
            <li key={name} className="gallery-icons__item">
              <span>
                <Icon type={type} size="lg" color="black" />
                <Icon type={type} size="lg" color="black" family={IconFamily.solid} />
              </span>
              {name}
            </li>
          ))}
        </ul>
      </Example>
    </>
  );
}
