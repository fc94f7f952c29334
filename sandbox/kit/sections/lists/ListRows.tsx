/*
 * Renders the newer list container with menu rows, pressable rows and split rows, followed by the
 * column layout and separators on their own. Menu, Activities and SplitRows hold local state that
 * their rows change through onClick; here the rows carry the handlers, not the list. Rows that are
 * composed from parts take them as child components such as Left, Middle and Right. Counters in
 * output elements make row presses visible.
 */
import { useState } from 'react';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { ListV2 } from '~/kit/lists/ListV2';
import { MenuListItem } from '~/kit/lists/items/MenuListItem';
import { SplitListItem } from '~/kit/lists/items/SplitListItem';
import { ThreeColumnLayout } from '~/kit/lists/items/ThreeColumnLayout';
import { Text } from '~/kit/text/Text';
import { Switch } from '~/kit/choices/Switch';
import { Example } from '../../Example';

export const title = 'List rows';

/**
 * The ids are keys, test ids and selection values, so they must be unique. A tag is optional, and
 * title and iconType are spread onto the row under exactly these names.
 */
const ENTRIES = [
  { id: 'account', title: 'Your Account', iconType: IconType.circleUser },
  { id: 'security', title: 'Security', iconType: IconType.lockAlt, tag: 'Set up 2FA' },
  { id: 'devices', title: 'Your Devices', iconType: IconType.laptopMobile },
  {
    id: 'german',
    title: 'Benachrichtigungs- und Datenschutzeinstellungen',
    iconType: IconType.bell,
  },
];

/**
 * The tag is taken out before the spread, because the row expects an element in rightArea and not
 * a tag prop. For entries without one, tag && … gives undefined and the area gets nothing.
 */
function Menu() {
  // Holds the id of the selected entry. Logout stores '', which equals no id in ENTRIES, so every
  // entry loses its selection.
  const [selected, setSelected] = useState('account');
  return (
    <ListV2 testId="menu">
      {ENTRIES.map(({ id, tag, ...entry }) => (
        <MenuListItem
          key={id}
          {...entry}
          testId={id}
          rightArea={tag && <Tag text={tag} type="warning" />}
          isSelected={selected === id}
          onClick={() => setSelected(id)}
        />
      ))}
      <MenuListItem title="Disabled" iconType={IconType.ban} disabled onClick={() => undefined} />
      <MenuListItem
        title="Logout"
        iconType={IconType.signOut}
        color="red"
        onClick={() => setSelected('')}
      />
    </ListV2>
  );
}

/**
 * Names are used as keys and test ids, so they must not repeat. The long domain name has no spaces
 * and tries out the noWrap title in the middle column.
 */
const ACTIVITIES = [
  { name: 'Blockhaven', kind: 'Android app', time: '42m', icon: IconType.gamepad },
  {
    name: 'naturkundemuseum-und-planetarium-berlin.example',
    kind: 'Web',
    time: '9m',
    icon: IconType.globe,
  },
  { name: 'Tunebird', kind: 'Windows app', time: '6m', icon: IconType.music },
];

/**
 * All rows raise the same counter, so the output tells how many presses arrived but not which row
 * they came from.
 */
function Activities() {
  const [opened, setOpened] = useState(0);
  return (
    <>
      <ListV2 separator>
        {ACTIVITIES.map(({ name, kind, time, icon }) => (
          <BaseListItem
            key={name}
            columnGap={12}
            paddingY="12"
            onClick={() => setOpened(opened + 1)}
            testId={name}
          >
            <BaseListItem.Left>
              <Icon type={icon} color={IconColor.secondary} size={IconSize.lg} square />
            </BaseListItem.Left>
            <BaseListItem.Middle>
              <Text variant="body-2-semibold" color="neutral-500" noWrap>
                {name}
              </Text>
              <Text variant="caption-1-regular" color="neutral-300">
                {kind}
              </Text>
            </BaseListItem.Middle>
            <BaseListItem.Right>
              <Text variant="body-2-semibold" color="neutral-500">
                {time}
              </Text>
            </BaseListItem.Right>
          </BaseListItem>
        ))}
      </ListV2>
      <output data-testid="opened">{opened}</output>
    </>
  );
}

/**
 * Puts a control inside a pressable row, so there are two targets with separate states: the row
 * raises opened, the switch flips isOn. The output shows whether a press on the switch also counts
 * as a press on the row.
 */
function SplitRows() {
  // Shared by both rows, so flipping one switch flips the other as well.
  const [isOn, setIsOn] = useState(false);
  const [opened, setOpened] = useState(0);
  return (
    <>
      <ListV2 gap="8">
        {['Bedtime', 'Hausaufgabenzeit am Nachmittag'].map((name, index) => (
          <SplitListItem
            key={name}
            gap={12}
            onClick={() => setOpened(opened + 1)}
            testId={`split-${index}`}
          >
            <SplitListItem.Left>
              <Icon
                type={IconType.moonStars}
                color={IconColor.secondary}
                size={IconSize.lg}
                square
              />
            </SplitListItem.Left>
            <SplitListItem.Title>
              <Text color="neutral-500">{name}</Text>
            </SplitListItem.Title>
            <SplitListItem.Right>
              <Switch
                checked={isOn}
                onChange={() => setIsOn(!isOn)}
                aria-label={name}
                testId={`split-${index}`}
              />
            </SplitListItem.Right>
          </SplitListItem>
        ))}
      </ListV2>
      <output data-testid="split-opened">{opened}</output>
    </>
  );
}

/**
 * The as const keeps the literal names. Without it each variant would be a plain string, which a
 * prop limited to certain names would not accept.
 */
const VARIANTS = ['base', 'single-row', 'left-expanded', 'right-expanded'] as const;

/**
 * The areas example draws the same content once per variant, so only the layout differs. The part
 * under the middle is left out for 'single-row', which means that three of the four variants have
 * it. The separator belongs to the keyed div, so one also follows the last variant. The colour
 * list further down uses as const for the same reason as VARIANTS.
 */
export default function ListRowsSection() {
  return (
    <>
      <Example title="Menu">
        <Menu />
      </Example>
      <Example title="Pressable rows with separators">
        <Activities />
      </Example>
      <Example title="Rows with a control of their own">
        <SplitRows />
      </Example>
      <Example title="Areas">
        {VARIANTS.map((variant) => (
          <div key={variant}>
            <ThreeColumnLayout variant={variant} gap={12}>
              <ThreeColumnLayout.Left>
                <Icon type={IconType.star} color={IconColor.secondary} size={IconSize.x2} />
              </ThreeColumnLayout.Left>
              <ThreeColumnLayout.Middle>{variant}</ThreeColumnLayout.Middle>
              <ThreeColumnLayout.Right>
                <Icon type={IconType.angleRight} size={IconSize.x2} />
              </ThreeColumnLayout.Right>
              {variant !== 'single-row' && (
                <ThreeColumnLayout.Bottom>
                  <Text variant="body-2-regular">Under the middle</Text>
                </ThreeColumnLayout.Bottom>
              )}
            </ThreeColumnLayout>
            <ContentSeparator color="light" spacing="12" />
          </div>
        ))}
      </Example>
      <Example title="Separators">
        {(['lightest', 'light', 'dark'] as const).map((color) => (
          <ContentSeparator key={color} color={color} spacing="16" />
        ))}
      </Example>
    </>
  );
}
