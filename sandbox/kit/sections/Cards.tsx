/*
 * Shows the kit's cards, tiles, instructions and website ratings with sample content. Three small
 * components keep state of their own: one names the part of a card that was pressed, one locks and
 * unlocks content, one repeats what a tile reported. Two of them write into an output element, so
 * the effect of a press can be read from the page. The section itself holds no state and only
 * arranges the examples.
 */
import { useState } from 'react';
import { ColorType } from '~/kit/base/colorType';
import { Button } from '~/kit/buttons/Button';
import { Link } from '~/kit/buttons/Link';
import { BoxGridCard } from '~/kit/cards/BoxGridCard';
import { BoxSelectorItem } from '~/kit/cards/BoxSelectorItem';
import { Card } from '~/kit/cards/Card';
import { CardActionTitle } from '~/kit/cards/CardActionTitle';
import { DeactivableContent } from '~/kit/cards/DeactivableContent';
import { DomainTrustSeal } from '~/kit/cards/DomainTrustSeal';
import { InstructionCard } from '~/kit/cards/InstructionCard';
import { Switch } from '~/kit/choices/Switch';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { CompactStyleListItem } from '~/kit/lists/items/CompactStyleListItem';
import { List } from '~/kit/lists/List';
import { Example, Row } from '../Example';

export const title = 'Cards';

/**
 * Resolved from this file's folder, so it leads to sandbox/service/assets/avatars/girl.svg. Vite
 * finds such assets by this very pattern when it builds, so the path must stay a literal inside
 * `new URL` with `import.meta.url`.
 */
const girl = new URL('../../service/assets/avatars/girl.svg', import.meta.url).href;

/**
 * Used as a card's header action with no words beside it, so it is not hidden from screen readers
 * and carries a title to name it.
 */
const info = <Icon type={IconType.infoCircle} ariaHidden={false} title="What is this?" />;

/**
 * Header and footer each have their own action and handler, while the list between them has none.
 * Both handlers write to the same state, so the output tells which of the two was pressed.
 */
function ActivityCard() {
  // Holds the last press, not a history: header and then footer leaves 'footer'. A second press on
  // the same part changes nothing on the page. Empty means that neither was pressed yet.
  const [presses, setPresses] = useState('');
  return (
    <>
      <Card
        type={ColorType.white}
        testId="activity"
        header={{
          type: ColorType.error,
          title: (
            <CardActionTitle icon={IconType.ban}>
              <span>Blocked websites</span>
            </CardActionTitle>
          ),
          actionElement: info,
          onClickAction: () => setPresses('header'),
          testId: 'activity',
        }}
        footer={{
          actionElement: 'See more',
          // If one click ever reached both handlers, the one called last would decide the text.
          onClickAction: () => setPresses('footer'),
          testId: 'activity',
        }}
      >
        <List showSeparator={false}>
          <CompactStyleListItem
            title="jackpot-palace.example"
            subtitle="Gambling"
            rightTitle="3 times"
          />
          <CompactStyleListItem
            title="free-skins.example"
            subtitle="Malicious"
            rightTitle="1 time"
          />
        </List>
      </Card>
      <output data-testid="card-pressed">{presses}</output>
    </>
  );
}

/**
 * One value drives both parts: the switch shows it and the content is disabled by it, so the two
 * cannot disagree.
 */
function LockedContent() {
  // Starts locked, so the disabled look is there at once and the first change of the switch
  // unlocks the button.
  const [isLocked, setIsLocked] = useState(true);
  return (
    <>
      <Row>
        <Switch
          checked={isLocked}
          onChange={() => setIsLocked(!isLocked)}
          aria-label="Locked"
          testId="lock"
        />
        Locked
      </Row>
      <Row>
        <DeactivableContent disabled={isLocked} testId="content">
          <Button>Press me</Button>
        </DeactivableContent>
      </Row>
    </>
  );
}

/**
 * The selection in the list is fixed; the state only records what a tile reported and is never
 * passed back to the tiles. Handing it 'Games' and true writes 'Games true'.
 */
function Hobbies() {
  const [change, setChange] = useState('');
  // Each label is also key, value and test id, so no two tiles may share one. The props after the
  // spread win over fields of the same name in an item. The last tile is both selected and
  // disabled, a pair that the others don't cover.
  return (
    <>
      <ul className="rck-box-selector">
        {[
          { label: 'Games', icon: IconType.gamepad },
          { label: 'Musik und Unterhaltung', icon: IconType.music, isSelected: true },
          { label: 'Sports', icon: IconType.basketball },
          { label: 'Locked', icon: IconType.lock, isSelected: true, isDisabled: true },
        ].map((item) => (
          <BoxSelectorItem
            key={item.label}
            {...item}
            value={item.label}
            testId={item.label}
            handleChange={(value, checked) => setChange(`${value} ${checked}`)}
          />
        ))}
      </ul>
      <output data-testid="box-change">{change}</output>
    </>
  );
}

/**
 * Read from the kit, so a new colour appears twice below: as a plain card and as one with gradient
 * and shapes. The values serve as keys, so they must differ from one another.
 */
const TYPES = Object.values(ColorType);

/**
 * Most examples are bare, because a card brings its own surface; titles, instructions, ratings and
 * the stateful tiles stay on the usual stage.
 */
export default function CardsSection() {
  // The ratings alternate by position: even ones show trustworthiness, odd ones child safety. So
  // 'excellent' (0) and 'very-poor' (2) get the first kind, 'unsatisfactory' (1) and 'unknown' (3)
  // the second. Moving or inserting a level changes the kind of those after it.
  return (
    <>
      <Example title="Header, body and footer" bare>
        <ActivityCard />
      </Example>
      <Example title="Full colour with shapes" bare>
        {[ColorType.default, ColorType.warning].map((type) => (
          <Row key={type}>
            <Card type={type} backgroundGradient backgroundShapes fullWidth height={156}>
              <b>{type === ColorType.warning ? 'Internet is paused' : 'Brevanta is active'}</b>
              <br />
              On all devices
            </Card>
          </Row>
        ))}
      </Example>
      <Example title="Only a header" bare>
        <Card
          header={{
            title: 'Bildschirmzeit nach Stunden',
            actionElement: 'Edit',
            // Does nothing on purpose: this card has neither body nor footer, and only the look of
            // its header is shown.
            onClickAction: () => undefined,
          }}
        />
      </Example>
      <Example title="Colours" wide bare>
        <Row>
          {TYPES.map((type) => (
            <Card key={type} type={type} width={152}>
              {type}
            </Card>
          ))}
        </Row>
        <Row>
          {TYPES.map((type) => (
            <Card
              key={type}
              type={type}
              backgroundGradient
              backgroundShapes
              width={152}
              height={120}
            >
              {type}
            </Card>
          ))}
        </Row>
      </Example>
      <Example title="Card titles">
        {(['error', 'gray', 'primary', 'secondary'] as const).map((color) => (
          <CardActionTitle key={color} color={color} icon={IconType.shieldCheck}>
            {color}
          </CardActionTitle>
        ))}
      </Example>
      <Example title="Vertical tile" bare>
        <BoxGridCard
          orientation="vertical"
          imageSrc={girl}
          title="Protect another device"
          button={<Button>Add device</Button>}
          link={<Link>More info</Link>}
        >
          Children often use more than one. The same rules hold everywhere.
        </BoxGridCard>
      </Example>
      <Example title="Horizontal tile" bare>
        <BoxGridCard
          orientation="horizontal"
          backgroundColor="marketing-green-200"
          imageSrc={girl}
          title="Familienfreigabe einrichten"
          button={<Button>Start</Button>}
        >
          Zwei Eltern sehen mehr als einer.
        </BoxGridCard>
      </Example>
      <Example title="Instructions">
        <InstructionCard
          iconType={IconType.locationUnavailable}
          iconColor={IconColor.warning}
          title="Location is unavailable"
          description="The permission is missing on Mila's phone."
          instructions="How to allow it"
          url="#instructions"
          iconAsLink
        />
      </Example>
      <Example title="Compact instructions">
        <InstructionCard
          compact
          iconType={IconType.wifiSlash}
          iconColor={IconColor.neutral}
          title="Mila's phone is offline"
        />
      </Example>
      <Example title="Ratings of a website">
        {['excellent', 'unsatisfactory', 'very-poor', 'unknown'].map((level, index) => (
          <Row key={level}>
            <DomainTrustSeal
              mode={index % 2 === 0 ? 'trustworthiness' : 'child-safety'}
              level={level}
              title={index % 2 === 0 ? 'Trustworthiness' : 'Child safety'}
              description={level}
            />
          </Row>
        ))}
      </Example>
      <Example title="Tiles to choose">
        <Hobbies />
      </Example>
      <Example title="Locked content">
        <LockedContent />
      </Example>
    </>
  );
}
