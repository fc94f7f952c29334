/*
 * Shows page titles, profile headers, openers, a rule menu, side navigation and a scrolling box,
 * wired to a small set of local states. Clicks travel from the kit components through callbacks
 * into that state, and the next render derives the props again from it. Some samples share a state
 * on purpose or by construction: the openers move together, both side menus mark the same place,
 * and title actions and the profile edit button write to one report line.
 */
import { useState } from 'react';
import { Checkbox } from '~/kit/choices/Checkbox';
import { AccountInfoHeader } from '~/kit/chrome/AccountInfoHeader';
import { Menu } from '~/kit/chrome/Menu';
import type { MenuEntry } from '~/kit/chrome/MenuItem';
import { Opener } from '~/kit/chrome/Opener';
import { PageTitle } from '~/kit/chrome/PageTitle';
import { ProfileInfoHeader } from '~/kit/chrome/ProfileInfoHeader';
import { ScrollableContent } from '~/kit/chrome/ScrollableContent';
import { SideNavigationMenu } from '~/kit/chrome/SideNavigationMenu';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Avatar } from '~/kit/icons/Avatar';
import { Badge } from '~/kit/icons/Badge';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Example, Row } from '../Example';

export const title = 'Page and navigation chrome';

/**
 * Built once at module level because it depends on no state. A React element is just an immutable
 * description, so the four profile headers below can use the same one and each still mounts its
 * own avatar.
 */
const avatar = <Avatar emptyBackground>Mila</Avatar>;

/**
 * The entries cover the combinations the menu has to deal with: plain, dependent on data, not to
 * be shown, and a parent with children. The keys are what the selected rule is matched by, so they
 * should stay distinct across both levels. "contact" needs data while its two children do not say
 * so themselves.
 */
const rules: readonly MenuEntry[] = [
  { key: 'limits', translation: 'Daily time limits', showContent: true },
  { key: 'apps', translation: 'Games and apps', needsData: true, showContent: true },
  { key: 'hidden', translation: 'Not to be seen', showContent: false },
  {
    key: 'contact',
    translation: 'Contact',
    showContent: true,
    needsData: true,
    children: [
      { key: 'calls', translation: 'Anrufe und Kurznachrichten', showContent: true },
      { key: 'places', translation: 'Places', showContent: true },
    ],
  },
];

/**
 * Static part of the side navigation. What depends on the current place, such as the icon family
 * and the active flag, is added on each render. Keys must be unique, or two items would be active
 * at once.
 */
const places = [
  { key: 'home', title: 'Home', icon: IconType.home },
  { key: 'devices', title: 'Geräteverwaltung', icon: IconType.laptopMobile },
  { key: 'alerts', title: 'Alerts', icon: IconType.bell },
];

export default function Chrome() {
  // Key of the active side navigation item. The initial value has to be one of the keys in places,
  // otherwise no item starts out active.
  const [place, setPlace] = useState('home');
  // The setter goes to the menu directly as its click handler, so the first argument of that call
  // becomes the new selection.
  const [rule, setRule] = useState('limits');
  // Passed to the menu as its data flag. The checkbox gets the bare setter, so this takes the
  // value the checkbox reports and is not flipped here.
  const [isReady, setReady] = useState(false);
  // One flag for all three openers: pressing any of them turns all three, and aria-expanded on
  // each button follows the same value.
  const [isOpen, setOpen] = useState(false);
  // Name of the last action, shown under the page titles. Editing Mila's profile writes "edit"
  // here too, the same text as the edit action of the routine title.
  const [report, setReport] = useState('nothing yet');
  // Turns four names into action objects that report themselves. "back" occurs twice, so an action
  // name does not identify an entry in this list.
  const actions = ['back', 'edit', 'delete', 'back'].map((actionName) => ({
    actionName,
    // Each closure keeps its own name, so pressing "delete" shows "delete". Pressing the second
    // "back" after the first sets an equal string and leaves the text as it is.
    onClick: () => setReport(actionName),
  }));

  // Recomputed on every render so that icon and active flag cannot drift from the current place.
  // With "home" selected, the home icon is solid and active while the other two are regular. The
  // title is renamed while unpacking to keep it apart from the exported one.
  const items = places.map(({ key, title: itemTitle, icon }) => ({
    key,
    title: itemTitle,
    icon: <Icon type={icon} size="lg" family={key === place ? 'fa-solid' : 'fa-regular'} />,
    isActive: key === place,
    shouldShow: true,
    // Setting the place renders the section again, which rebuilds this list and moves the mark in
    // both side menus, since they receive the same items.
    onClick: () => setPlace(key),
    showAccent: key === 'alerts',
    badge: key === 'devices' ? <Badge type="warning" size="small" text="New" /> : undefined,
  }));
  // The narrow and the expanded menu both receive this element, and each mounts its own copy of
  // the header from it.
  const account = (
    <AccountInfoHeader
      name="Katharina Hohenstein"
      logoImage={<img src="/logo-mark.svg" alt="" height={32} />}
      showGift
    />
  );

  return (
    <>
      <Example title="Page titles">
        <PageTitle title="My family" subtitle="Four children, seven devices" />
        <br />
        <PageTitle title="Edit routine" subtitle="School days" actions={actions} testId="routine" />
        <br />
        <PageTitle
          size="medium"
          title="Geräteübergreifende Zeitlimits"
          subtitle="Eine sehr lange Unterzeile, die nur eine Zeile einnehmen darf"
          subtitleEllipsis
          actions={[{ actionName: 'back' }, { actionName: 'settings' }]}
        />
        <br />
        <PageTitle
          size="small"
          centered
          title="Search"
          subtitle="Not to be seen"
          actions={[{ actionName: 'menu' }, { actionName: 'search', location: '#search' }]}
        />
        <p data-testid="report">{report}</p>
      </Example>

      <Example title="Profile headers">
        <ProfileInfoHeader
          name="Mila"
          avatar={avatar}
          status="active"
          statusMessage="Active now"
          onEdit={() => setReport('edit')}
        />
        <br />
        <ProfileInfoHeader
          name="Maximilian-Alexander Hohenstein"
          avatar={avatar}
          status="tampered-device"
          statusMessage="Protection was tampered with"
          actionElement={<Icon type={IconType.cog} size="lg" />}
        />
        <br />
        <ProfileInfoHeader
          size="small"
          name="Noah"
          avatar={avatar}
          status="offline"
          statusMessage="Offline"
        />
      </Example>

      <Example title="Openers">
        <Row>
          {(['chevron', 'sideChevron', 'more'] as const).map((type) => (
            <TransparentButton
              key={type}
              aria-label={type}
              aria-expanded={isOpen}
              onClick={() => setOpen(!isOpen)}
            >
              <Opener type={type} open={isOpen} size="lg" testId={type} />
            </TransparentButton>
          ))}
        </Row>
      </Example>

      <Example title="Rules of a profile">
        <Checkbox checked={isReady} onClick={setReady} label="Data is ready" />
        <Menu
          items={rules}
          selectedRule={rule}
          isDataReady={isReady}
          onClick={setRule}
          testId="rules"
          profileInfoHeader={<ProfileInfoHeader size="small" name="Mila" avatar={avatar} />}
        />
      </Example>

      <Example title="Side navigation">
        <div style={{ display: 'flex', height: 420, gap: 16 }}>
          <SideNavigationMenu accountInfo={account} items={items} testId="side" />
          <SideNavigationMenu accountInfo={account} items={items} expand className="gallery-wide" />
        </div>
      </Example>

      <Example title="Scrolls without a bar">
        <ScrollableContent height={120} hideScrollbar testId="scroll">
          {Array.from({ length: 12 }, (_, line) => (
            <p key={line}>Line {line + 1}</p>
          ))}
        </ScrollableContent>
      </Example>
    </>
  );
}
