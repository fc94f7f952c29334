import { type ReactElement, useState } from 'react';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { trackMyFamilyShortcut } from '~/observers/helpers/menus';
import { reportError } from '~/platform/report';
import { useAwaitedLayer } from '~/shell/hosts/useAwaitedLayer';
import { useLoaded } from '~/shell/hosts/useLoaded';
import { useMediaQuery } from '~/shell/screen/useMediaQuery';
import { EntryCard } from '~/shell/widgets/EntryCard';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openProtectADevice } from '~/state/navigation/openers/profiles';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { openParentingTips, pauseFamily } from './shortcutThunks';
import './Shortcuts.css';

/** The least, as in the style sheet: a row shares out what it has. */
const SHORTCUT_CARD_WIDTH = 160;
const SHORTCUT_GAP = 16;

const loadCarousel = async () => (await import('./ShortcutsCarousel')).ShortcutsCarousel;
const loadFamilyPause = async () =>
  (await import('~/features/family/pause/FamilyPauseSheet')).FamilyPauseSheet;
const loadInvitation = async () => (await import('./InviteFriendShortcut')).InviteFriendShortcut;

const CARD = { compact: true, width: '100%' };

function useInvitation(): ReactElement | undefined {
  const isEnabled = FEATURE_FLAG_REGISTRY.tmpReferralProgram.isEnabled();
  const { value: InviteFriendShortcut } = useLoaded(
    isEnabled ? loadInvitation : undefined,
    reportError,
  );
  return (
    InviteFriendShortcut && (
      <InviteFriendShortcut
        key="invite-friend"
        onClick={() => trackMyFamilyShortcut({ item: 'invite_friend' })}
      />
    )
  );
}

function useShortcuts(onFamilyPause: () => void): readonly ReactElement[] {
  const dispatch = useAppDispatch();
  const invitation = useInvitation();
  return [
    <EntryCard
      {...CARD}
      key="family-pause"
      testId="family-pause-shortcut"
      isLead
      icon={IconType.pauseCircle}
      title={translate('Family pause')}
      onClick={() => {
        trackMyFamilyShortcut({ item: 'family_pause' });
        dispatch(pauseFamily(onFamilyPause));
      }}
    />,
    ...(invitation ? [invitation] : []),
    <EntryCard
      {...CARD}
      key="add-device"
      icon={IconType.phoneLaptop}
      title={translate('Add a device')}
      onClick={() => {
        trackMyFamilyShortcut({ item: 'add_device' });
        dispatch(openProtectADevice());
      }}
    />,
    <EntryCard
      {...CARD}
      key="parenting-tips"
      icon={IconType.lightbulb}
      title={translate('Parenting Tips')}
      onClick={() => {
        trackMyFamilyShortcut({ item: 'parenting_tips' });
        dispatch(openParentingTips());
      }}
    />,
  ];
}

function ShortcutsRow({ shortcuts }: { readonly shortcuts: readonly ReactElement[] }) {
  const width = shortcuts.length * (SHORTCUT_CARD_WIDTH + SHORTCUT_GAP) + SHORTCUT_GAP;
  const hasRoom = useMediaQuery(`(min-width: ${width}px)`);
  const { value: ShortcutsCarousel } = useLoaded(hasRoom ? undefined : loadCarousel, reportError);

  const row = (
    <div className="par-my-family__shortcuts" data-testid="par-my-family-shortcuts--grid">
      {shortcuts}
    </div>
  );
  if (hasRoom) return row;
  return (
    <div
      className={kitClassNames(
        'par-my-family-shortcuts-swiper',
        !ShortcutsCarousel && 'par-my-family-shortcuts-swiper--waiting',
      )}
      data-testid="par-my-family-shortcuts--swiper"
    >
      {ShortcutsCarousel ? <ShortcutsCarousel shortcuts={shortcuts} /> : row}
    </div>
  );
}

export function Shortcuts() {
  const dispatch = useAppDispatch();
  const [isPauseOpen, setIsPauseOpen] = useState(false);
  const shortcuts = useShortcuts(() => setIsPauseOpen(true));
  const { value: FamilyPauseSheet } = useLoaded(
    isPauseOpen ? loadFamilyPause : undefined,
    (error) => {
      setIsPauseOpen(false);
      dispatch(showApiErrorToast(error));
    },
  );
  useAwaitedLayer(isPauseOpen && !FamilyPauseSheet, () => setIsPauseOpen(false));

  return (
    <section className="par-my-family-shortcuts">
      <Text
        variant="body-2-semibold"
        renderAs="h2"
        color="neutral-500"
        className="par-my-family-shortcuts__title"
      >
        {translate('Shortcuts')}
      </Text>
      <ShortcutsRow shortcuts={shortcuts} />
      {FamilyPauseSheet && <FamilyPauseSheet onClose={() => setIsPauseOpen(false)} />}
    </section>
  );
}
