/*
 * Renders lists built from the various row types, in states such as disabled, selected, overlong
 * and side by side. Each interactive list is its own component with local state, and the default
 * component arranges them and adds a few static lists inline. Selection is held outside the rows:
 * the list or a row reports a press, the state changes, and the rows get their selected or
 * showActions props from it. Some lists also print a state value in an output element with a test
 * id, which makes a callback's effect visible.
 */
import { useState } from 'react';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Switch } from '~/kit/choices/Switch';
import { Badge } from '~/kit/icons/Badge';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { CloudList } from '~/kit/lists/CloudList';
import { CompactStyleListItem } from '~/kit/lists/items/CompactStyleListItem';
import { CustomStyleListItem } from '~/kit/lists/items/CustomStyleListItem';
import { FreeStyleListItem } from '~/kit/lists/items/FreeStyleListItem';
import { List } from '~/kit/lists/List';
import { ListItemVerticalAlign } from '~/kit/lists/items/listItemType';
import { ListLink } from '~/kit/lists/texts/ListLink';
import { ListSubtitle } from '~/kit/lists/texts/ListSubtitle';
import { LocationStyleListItem } from '~/kit/lists/items/LocationStyleListItem';
import { RegularStyleListItem } from '~/kit/lists/items/RegularStyleListItem';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { Quote } from '~/kit/text/Quote';
import { Example, Row } from '../../Example';

export const title = 'Classic lists';

/**
 * Resolved against this module's own URL, so the relative path has to be adapted if the file
 * moves. The result is a plain string, which the row's icon prop accepts as well as an element.
 */
const girl = new URL('../../../service/assets/avatars/girl.svg', import.meta.url).href;

/**
 * Gives app rows one size and shape of icon. Only the colour varies, and it falls back to
 * secondary when left out.
 */
const appIcon = (type: IconType, color: IconColor = IconColor.secondary) => (
  <Icon type={type} color={color} size={IconSize.lg} square />
);

/**
 * The three rows differ in what they pass as icon: a square app icon, an image address with
 * alternative text, and a bare icon aligned to the top beside a long subtitle. Only the first row
 * has state. Its switch ignores the event and flips the value of the current render.
 */
function RegularRows() {
  const [isOn, setIsOn] = useState(true);
  return (
    <List testId="regular">
      <RegularStyleListItem
        testId="alerts"
        icon={appIcon(IconType.bell)}
        title="Alert me"
        upperSubtitle="Receive an alert when your child uses an app for the first time."
        actionElement={
          <Switch checked={isOn} onChange={() => setIsOn(!isOn)} aria-label="Alert me" />
        }
      />
      <RegularStyleListItem
        icon={girl}
        iconAltText="Charlotte-Sophie"
        title="Smartphone von Charlotte-Sophie Hohenstein-Wiesengrund"
        upperSubtitle="Assigned to: Charlotte-Sophie"
        lowerSubtitle={<ListSubtitle color="error">Tampering detected</ListSubtitle>}
        actionElement={<Icon type={IconType.angleRight} />}
      />
      <RegularStyleListItem
        icon={<Icon type={IconType.lightbulb} color={IconColor.black} />}
        iconVerticalAlign={ListItemVerticalAlign.top}
        title="Datenschutzeinstellungen"
        upperSubtitle="Geschwindigkeitsbegrenzungen und Benachrichtigungseinstellungen gelten für alle Geräte in der Familie, auch für die neuen."
      />
    </List>
  );
}

/**
 * Only the first row has an info action. Pressing it writes the app's name to the output below,
 * which is empty until then; pressing it again stores the same name and changes nothing visible.
 * The other rows cover a long title with a second right-hand line, and a row without an icon.
 */
function CompactRows() {
  const [asked, setAsked] = useState('');
  return (
    <>
      <List showSeparator={false}>
        <CompactStyleListItem
          icon={appIcon(IconType.gamepad, IconColor.success)}
          title="Blockhaven"
          subtitle="Android app"
          rightTitle="42m"
          onInfoActionClick={() => setAsked('Blockhaven')}
          testId="blockhaven"
        />
        <CompactStyleListItem
          icon={appIcon(IconType.globe, IconColor.error)}
          title="naturkundemuseum-und-planetarium-berlin.example"
          subtitle="Bildung und Wissenschaft"
          rightTitle="3 times"
          rightSubtitle="1h 20m"
        />
        <CompactStyleListItem title="Without an icon" subtitle="Web" rightTitle="6m" />
      </List>
      <output data-testid="asked">{asked}</output>
    </>
  );
}

/**
 * The switch stands outside the list that it controls, so it does not come under the list's
 * disabled state and can turn the list back on.
 */
function AppRules() {
  // Starts as false, so the list is first shown disabled: its disabled prop is the negation of
  // this value.
  const [isEnabled, setIsEnabled] = useState(false);
  return (
    <>
      <Row>
        <Switch
          checked={isEnabled}
          onChange={() => setIsEnabled(!isEnabled)}
          testId="rules-switch"
          aria-label="App rules"
        />
        App rules
      </Row>
      <List disabled={!isEnabled} testId="app-rules">
        <CustomStyleListItem
          showSeparator
          testId="pingo"
          icon={appIcon(IconType.comments)}
          title="Pingo Chat"
          rightContent={<ActionInput compact text="Allowed" backgroundColor="success" />}
          onInfoActionClick={() => undefined}
        >
          <ListSubtitle fontSize="small">Android</ListSubtitle>
        </CustomStyleListItem>
        <CustomStyleListItem
          icon={appIcon(IconType.music)}
          title="Tunebird"
          rightContent={<Tag text="30m" type="warning" />}
          footerContent="Five minutes are left for today."
        >
          <ListSubtitle fontSize="small">Windows, iOS</ListSubtitle>
        </CustomStyleListItem>
      </List>
    </>
  );
}

/**
 * The ids serve as React key, row id, test id and selection value at once, so they have to be
 * unique. Title and description reach the row through a spread, so a field added here is passed on
 * as a prop too.
 */
const LIMITS = [
  {
    id: 'ignore',
    title: 'Recommended',
    description: 'Routine will ignore any daily time limits',
    icon: IconType.star,
  },
  {
    id: 'apply',
    title: 'Tägliche Bildschirmzeitbegrenzungen anwenden',
    description: 'Devices will be blocked when daily time limit is reached',
    icon: IconType.hourglassHalf,
  },
];

/**
 * The list, not the single row, handles presses: onClickItem delivers a row's id and the setter
 * stores it. As one id is held, at most one row is selected. After 'apply' is reported, selected
 * === id is true for the second row only.
 */
function RadioRows() {
  // Has to match an id in LIMITS, or no row would start selected.
  const [selected, setSelected] = useState('ignore');
  return (
    <List
      listItemMarginBottom="16"
      ariaRole="radiogroup"
      onClickItem={setSelected}
      testId="time-limits"
    >
      {LIMITS.map(({ id, icon, ...texts }) => (
        <SelectableListItem
          key={id}
          id={id}
          type="radio"
          {...texts}
          icon={<Icon type={icon} color={IconColor.secondary} />}
          selected={selected === id}
          testId={id}
        />
      ))}
    </List>
  );
}

/**
 * Keeps two independent states: the chosen ids, changed through the list's onClickItem, and a
 * count of info presses, changed only by the first row's info action. Having separate outputs for
 * them shows whether an info press also toggles the row.
 */
function CheckRows() {
  // Holds ids without duplicates, since toggle appends an id only when it is absent. The order is
  // that of choosing.
  const [chosen, setChosen] = useState<readonly string[]>(['blockhaven']);
  const [asked, setAsked] = useState(0);
  // Builds a new array both ways, because React skips the update when it is given the same
  // reference. From ['blockhaven'], toggling 'web' gives ['blockhaven', 'web'], and toggling
  // 'blockhaven' then gives ['web'].
  const toggle = (id: string) =>
    setChosen(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);

  // The "locked" row has a constant selected prop and does not look at chosen, so it stays
  // selected whatever the state holds.
  return (
    <>
      <List listItemMarginBottom="8" onClickItem={toggle}>
        <SelectableListItem
          id="blockhaven"
          testId="blockhaven"
          title="Blockhaven"
          subtitle="Android app"
          icon={appIcon(IconType.gamepad)}
          selected={chosen.includes('blockhaven')}
          onInfoActionClick={() => setAsked(asked + 1)}
        />
        <SelectableListItem
          id="web"
          title="Glücksspiel und Wetten im Internet"
          selected={chosen.includes('web')}
          boldTitleOnSelected
        />
        <SelectableListItem
          id="locked"
          testId="locked"
          title="Always allowed"
          selected
          isDisabled
        />
      </List>
      <output data-testid="info-presses">{asked}</output>
    </>
  );
}

/**
 * One index decides which stop shows its link. Pressing the link in row 0 stores 1, so the actions
 * move to the next stop; from row 2 it stores 3, which matches no row, and no link is shown any
 * more.
 */
function Stops() {
  const [selected, setSelected] = useState(0);
  // The times double as React keys and must differ from one another. With as const each entry is a
  // fixed pair, so destructuring gives a time and a place rather than items of an open-ended
  // array.
  const stops = [
    ['8:05 AM', 'Left Home'],
    ['8:21 AM', 'Arrived to Grundschule am Rheinufer-Hohenstaufenring'],
    ['12:40 PM', 'Bahnhofstraße 12, Köln'],
  ] as const;
  return (
    <List showSeparator={false}>
      {stops.map(([time, place], index) => (
        <LocationStyleListItem
          key={time}
          leftSubtitle={time}
          wideLeftSubtitle
          upperTitle={place}
          showActions={index === selected}
          actions={<ListLink onClick={() => setSelected(index + 1)}>View on map</ListLink>}
        />
      ))}
    </List>
  );
}

/**
 * The static lists use their texts as keys, so a repeated name, day or search would clash.
 * CloudList is told the permitted item type as a component, and its children are all Quote
 * elements to match. Column count and padding are given as strings.
 */
export default function ClassicListsSection() {
  return (
    <>
      <Example title="Regular rows">
        <RegularRows />
      </Example>
      <Example title="Compact rows">
        <CompactRows />
      </Example>
      <Example title="Rows with content, and a disabled list">
        <AppRules />
      </Example>
      <Example title="Radio rows">
        <RadioRows />
      </Example>
      <Example title="Checkbox rows">
        <CheckRows />
      </Example>
      <Example title="Stops of a day">
        <Stops />
      </Example>
      <Example title="Free rows, side by side">
        <List horizontalOrientation allowWrapping listItemPaddingRight="8">
          {['Games', 'Soziale Netzwerke', 'Music', 'Education'].map((name) => (
            <FreeStyleListItem key={name} noBorder>
              <Badge type="neutral" text={name} />
            </FreeStyleListItem>
          ))}
        </List>
      </Example>
      <Example title="Two columns">
        <List columns="2">
          {['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'].map((day) => (
            <FreeStyleListItem key={day}>{day}</FreeStyleListItem>
          ))}
        </List>
      </Example>
      <Example title="Cloud">
        <CloudList allowedListItemType={Quote} listItemMaxWidth="45%">
          {[
            'how to build a treehouse without nails',
            'volcano',
            'cat videos',
            'Donaudampfschifffahrt',
          ].map((search) => (
            <Quote key={search}>{search}</Quote>
          ))}
        </CloudList>
      </Example>
    </>
  );
}
