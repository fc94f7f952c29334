/*
 * Checks the cards by drawing them to a string of HTML and searching it for classes, tags and
 * glyph names. No browser is involved: effects do not run and nothing can be clicked, so handlers
 * matter here only for the markup they lead to. Several expectations depend on the exact order of
 * classes or attributes.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { describe, expect, test } from 'vitest';
import { ColorType } from '~/kit/base/colorType';
import { IconType } from '~/kit/icons/iconType';
import { AlertBox } from './AlertBox';
import { BoxGridCard } from './BoxGridCard';
import { Card } from './Card';
import { CardActionTitle } from './CardActionTitle';
import { DomainTrustSeal } from './DomainTrustSeal';

const draw = renderToStaticMarkup;

describe('Card', () => {
  test('draws only the parts it is given', () => {
    const header = draw(<Card header={{ title: 'Title' }} />);
    expect(header).toContain('rck-card--only-header');
    expect(header).toContain('<h4');

    // An empty object still counts as a footer, so its div is drawn, with no button inside.
    const footer = draw(<Card footer={{}} />);
    expect(footer).toContain('<div class="rck-card__footer"></div>');
    expect(footer).not.toMatch(/only-header|rck-card__body/);
  });

  test('the colour classes name the type and the gradient', () => {
    expect(draw(<Card type={ColorType.warning} backgroundGradient />)).toContain(
      'rck-card--warning rck-card--bck-color-warning-gradient',
    );
  });

  test('a header action is a link only when it does something or is a text', () => {
    // The class of its own shows in the markup that the same element was kept.
    const icon = <i className="own" />;
    const withAction = (header: object) => draw(<Card header={{ testId: 'id', ...header }} />);
    // Cloned and not wrapped: the test id sits on the icon itself.
    expect(withAction({ actionElement: icon })).toContain(
      '<i class="own" data-testid="Card__id--CardHeader__action">',
    );
    // The icon's tag ends right after its class, which shows that the test id has moved to the
    // link.
    expect(withAction({ actionElement: icon, onClickAction: () => undefined })).toMatch(
      /<a [^>]*><i class="own">/,
    );
    // No handler here: being a text is enough to become a link.
    expect(withAction({ actionElement: 'Edit' })).toMatch(/<a [^>]*>Edit/);
  });
});

test('a given icon wins over the information icon of an alert box', () => {
  // The glyph and the size class are matched together, so the order of the two counts.
  expect(draw(<AlertBox showInfoIcon />)).toContain(`${IconType.infoCircle} fa-lg`);
  const given = draw(<AlertBox showInfoIcon icon={IconType.bell} />);
  expect(given).toContain(`${IconType.bell} fa-lg`);
  expect(given).not.toContain(IconType.infoCircle);
});

test('a title shows an icon only for the name of a glyph', () => {
  expect(draw(<CardActionTitle icon={IconType.ban} />)).toContain(IconType.ban);
  // The address is a string but not a known glyph name, so no icon is drawn.
  expect(draw(<CardActionTitle icon="https://a.test/icon.png" />)).not.toContain('rck-icon');
});

test('a tile sets a plain text as a paragraph and leaves everything else as it is', () => {
  expect(draw(<BoxGridCard>Text</BoxGridCard>)).toMatch(
    /<p [^>]*rck-box-grid-card__body[^>]*>Text/,
  );
  // The list must not end up in a paragraph, which HTML does not allow to hold one.
  expect(
    draw(
      <BoxGridCard>
        <ul />
      </BoxGridCard>,
    ),
  ).not.toContain('rck-box-grid-card__body');
});

// The third row takes a name that plain objects inherit, the fourth gives no level; both have to
// end at the neutral seal.
test.each([
  ['child-safety', 'excellent', IconType.thumbsUp, 'good'],
  ['trustworthiness', 'very-poor', IconType.sadTear, 'poor'],
  ['trustworthiness', 'constructor', IconType.questionCircle, 'neutral'],
  ['child-safety', undefined, IconType.questionCircle, 'neutral'],
] as const)('the seal of %s for %s', (mode, level, glyph, modifier) => {
  const seal = draw(<DomainTrustSeal mode={mode} level={level} />);
  expect(seal).toContain(glyph);
  expect(seal).toContain(`rck-domain-trust--${modifier}`);
});
