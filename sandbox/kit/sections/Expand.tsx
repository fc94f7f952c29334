/*
 * Demonstrates content that opens and closes: sections with rows, clamped texts, a menu and
 * accordions. State that belongs to one example lives in a small component of its own, so a click
 * there renders that example again and not the whole section. The accordions draw on one shared
 * list of questions and differ in their props and in how many entries they take.
 */
import { useState } from 'react';
import { Button } from '~/kit/buttons/Button';
import { Accordion, type AccordionEntry } from '~/kit/expand/Accordion';
import { AccordionMenu } from '~/kit/expand/AccordionMenu';
import { ExpandableText } from '~/kit/expand/ExpandableText';
import { ExpandCollapse } from '~/kit/expand/ExpandCollapse';
import { ExpandCollapseRowItem } from '~/kit/expand/ExpandCollapseRowItem';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Link } from '~/kit/buttons/Link';
import { Layout } from '~/kit/layout/Layout';
import { Example } from '../Example';

export const title = 'Expandable content';

/**
 * Shared by three accordions: the first takes all five entries, the other two take slice(0, 3),
 * which is "time", "pause" and "apps". Order therefore matters, since moving an entry past third
 * place drops it from the shorter ones. "pause" is marked open and lies within the first three, so
 * every accordion receives an entry with that flag. The entry test ids are passed along each time,
 * so a lookup by them should start from one accordion.
 */
const QUESTIONS: readonly AccordionEntry[] = [
  {
    key: 'time',
    title: 'How do daily limits work?',
    content: 'All devices of a child share one allowance. It starts again at midnight.',
    icon: IconType.clock,
    testId: 'time',
  },
  {
    key: 'pause',
    title: 'Was geschieht, wenn ich das Internet pausiere?',
    content:
      'Spiele, Videos und Webseiten halten an. Anrufe bleiben möglich. Die Pause endet zur gewählten Zeit von selbst, oder sobald du sie aufhebst.',
    icon: IconType.ban,
    isOpen: true,
    testId: 'pause',
  },
  {
    key: 'apps',
    title: 'Can I allow one app for longer?',
    content: 'Yes: open its rule and choose "Always allow".',
    icon: IconType.check,
    testId: 'apps',
  },
  {
    key: 'place',
    title: 'Why is the location old?',
    content: 'The phone reports its place when it is switched on and has a connection.',
    icon: IconType.bell,
    testId: 'place',
  },
  {
    key: 'school',
    title: 'What does the school see?',
    content: 'Only what happens on its own devices, during school hours.',
    icon: IconType.backpack,
    testId: 'school',
  },
];

/**
 * Counterpart to the short sentence in the next example. Both go through the same component with
 * the same button texts, so the length of the text is the difference to look at.
 */
const LONG_TEXT =
  'A drawing game for the whole family. Players take turns to draw a word while the others guess. Rooms may be private, with friends only, or open to anybody, where strangers can write to your child. The game shows advertising between rounds and offers colours and brushes for sale.';

/**
 * Three sections that cover a filled, a shorter and a disabled case. The number at the right is
 * plain text and not counted from the children: "2" stands over two rows and "1" over one, so
 * adding or removing a row means changing it by hand. The disabled section says "0" and has text
 * in place of rows.
 */
function Categories() {
  // Label of the row whose info action ran last. All three rows write here, so a new one replaces
  // the previous; the long simulator and song book titles report a shorter name. The disabled row
  // is given a handler as well.
  const [info, setInfo] = useState('');
  // The result appears in an output element, which assistive technology treats as a live status,
  // so a change can be announced without moving the focus.
  return (
    <>
      <ExpandCollapse title="Games" leftIcon={IconType.bullseye} rightText="2" testId="games">
        <ExpandCollapseRowItem
          title="Draw & Guess"
          subtitle="Android | Ages 12+"
          icon={<Icon type={IconType.android} size="lg" />}
          onInfoActionClick={() => setInfo('Draw & Guess')}
          rightElement={<Link href="#allow">Allow</Link>}
          testId="draw"
        />
        <ExpandCollapseRowItem
          title="Donaudampfschifffahrtssimulator"
          subtitle="Android | Ages 6+"
          icon={<Icon type={IconType.android} size="lg" />}
          onInfoActionClick={() => setInfo('Simulator')}
          isDisabled
          rightElement="Blocked"
        />
      </ExpandCollapse>
      <ExpandCollapse title="Music" leftImgSrc="/logo-mark.svg" rightText="1">
        <ExpandCollapseRowItem
          title="Das große Liederbuch für Kinder"
          subtitle="Windows | Ages 6+"
          icon={<Icon type={IconType.windows} family="fa-brands" size="lg" />}
          onInfoActionClick={() => setInfo('Liederbuch')}
          rightElement={<Link href="#allow">Allow</Link>}
        />
      </ExpandCollapse>
      <ExpandCollapse
        title="Rechtschreibung und Grammatik"
        leftIcon={IconType.book}
        rightText="0"
        isDisabled
        testId="books"
      >
        Nothing
      </ExpandCollapse>
      <output data-testid="info">{info}</output>
    </>
  );
}

/**
 * Owns the visibility and passes it down, because the menu takes it as a prop. Its entries are
 * rendered as li elements.
 */
function MenuExample() {
  // Starts hidden. Each press stores the opposite of the value from the current render, so it goes
  // false, true, false.
  const [isVisible, setIsVisible] = useState(false);
  // The button sits next to the menu, not inside it, so it stays available to bring a hidden menu
  // back.
  return (
    <>
      <Button buttonType="secondary" onClick={() => setIsVisible(!isVisible)}>
        Show the menu
      </Button>
      <AccordionMenu isVisible={isVisible}>
        <Layout renderAs="li" paddingY="12">
          <Link>Web filters</Link>
        </Layout>
        <Layout renderAs="li" paddingY="12">
          <Link>Time limits</Link>
        </Layout>
      </AccordionMenu>
    </>
  );
}

/**
 * Keeps no state itself; Categories and MenuExample look after theirs. The accordions get no open
 * state from here beyond the isOpen flag in the questions.
 */
export default function ExpandSection() {
  // The two slices create a new array on each render, but the entry objects inside are the shared
  // ones, so editing a question changes it in every accordion that includes it.
  return (
    <>
      <Example title="Sections">
        <Categories />
      </Example>
      <Example title="Long text">
        <ExpandableText expandText="Read more" collapseText="Read less" testId="long">
          {LONG_TEXT}
        </ExpandableText>
      </Example>
      <Example title="Short text">
        <ExpandableText expandText="Read more" collapseText="Read less" testId="short">
          Fits in its lines.
        </ExpandableText>
      </Example>
      <Example title="Menu">
        <MenuExample />
      </Example>
      <Example title="Accordion in up to three columns" wide bare>
        <Accordion items={QUESTIONS} maxColumns={3} testId="columns" />
      </Example>
      <Example title="Lines, highlighted">
        <Accordion
          items={QUESTIONS.slice(0, 3)}
          separator="line"
          color="mint"
          highlightOnOpen
          testId="single"
        />
      </Example>
      <Example title="Another colour">
        <Accordion items={QUESTIONS.slice(0, 3)} color="cherry" highlightOnOpen />
      </Example>
    </>
  );
}
