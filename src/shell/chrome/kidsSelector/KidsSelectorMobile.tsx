/*
 * Draws the phone's strip of children, with the family entry first and the button for adding a
 * child last, and carries its scroll position from page to page. The stored position comes in
 * through the props, is applied before the first paint, and goes back through a debounced
 * onScrollChange as the strip moves. The entries are marked by the id that usePromptChoice
 * returns, while the scrolling follows activeItemId from the props.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef } from 'react';
import { mergeRefs } from 'react-aria/mergeRefs';
import { debounce } from '~/config/async/timers';
import { getSectionHref } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { menuKeys } from '~/shell/chrome/menuKeys';
import { CircleButton } from '~/shell/chrome/CircleButton';
import { Placeholders } from '~/shell/widgets/loading/Placeholders';
import { KidsSelectorMobileItem } from './KidsSelectorMobileItem';
import { KidsSelectorMobileProfileItem } from './KidsSelectorMobileProfileItem';
import type { KidsSelectorMobileProps } from './kidsSelectorBinding';
import { revealCurrentItem } from './revealCurrentItem';
import { useFocusScrollIntoView } from './useFocusScrollIntoView';
import { usePromptChoice } from '~/shell/chrome/usePromptChoice';
import './KidsSelectorMobile.css';

const SCROLL_PAUSE_MS = 100;
const layout = 'mobile';

type StripProps = Pick<
  KidsSelectorMobileProps,
  'activeItemId' | 'isActiveItemNew' | 'kidSelectorScrollPosition' | 'onScrollChange'
>;

/** Every page draws a strip of its own, which goes on where the one before it stood. */
function useKeptScroll(props: StripProps) {
  const { activeItemId, isActiveItemNew, kidSelectorScrollPosition, onScrollChange } = props;
  const strip = useRef<HTMLElement>(null);
  // Tells the first placement, which restores the stored position, from the later ones, which at
  // most scroll to the current item. As a ref it can change without causing a render.
  const hasBegun = useRef(false);

  // An effect event reads the newest props without making them dependencies. Were the stored
  // position a dependency, each save after a scroll would run the placement again and could pull
  // the strip back to the current item.
  const place = useEffectEvent((element: HTMLElement) => {
    if (hasBegun.current) {
      // The effect also runs when isActiveItemNew merely falls back to false; the strip then stays
      // where the parent has left it.
      if (!activeItemId || isActiveItemNew) revealCurrentItem(element);
    } else if (activeItemId) {
      // With 240 stored and a child who is not new, the strip goes to 240 and nothing is revealed.
      // A stored 0 needs no write, yet it is not null, so it still counts as a known position and
      // keeps the item from being revealed.
      if (kidSelectorScrollPosition) element.scrollLeft = kidSelectorScrollPosition;
      // WebKit drops a smooth scroll that follows another in the same frame.
      if (isActiveItemNew || kidSelectorScrollPosition === null)
        revealCurrentItem(element, 'instant');
    } else if (kidSelectorScrollPosition) {
      // The home's own item is the first, so there the strip stays at its start.
      onScrollChange(0);
    }
    hasBegun.current = true;
  });
  // A layout effect runs before the browser paints, so the strip is not seen at its start first
  // and then jumping.
  useLayoutEffect(() => {
    if (strip.current) place(strip.current);
  }, [activeItemId, isActiveItemNew]);

  // A turned phone may have had room for all of them, which puts the strip back to its start.
  useEffect(() => {
    const element = strip.current;
    if (!element) return undefined;
    // Stays undefined until the observer's first report, which follows soon after observe;
    // revealing the item then could undo the position just restored.
    let width: number | undefined;
    const observer = new ResizeObserver(() => {
      // The observer reports a change of height as well; comparing widths lets only a change such
      // as 390 to 844 move the strip.
      const { clientWidth } = element;
      // The first call only tells how wide it is.
      if (width !== undefined && width !== clientWidth) revealCurrentItem(element, 'instant');
      width = clientWidth;
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, []);

  // Each debounced function waits on a timer of its own, so the same one has to last across
  // renders for a run of scroll events to end in a single save.
  const keepPosition = useMemo(() => debounce(onScrollChange, SCROLL_PAUSE_MS), [onScrollChange]);
  return { strip, keepPosition };
}

export function KidsSelectorMobile(props: KidsSelectorMobileProps) {
  const { profiles, isHomeActive, activeItemId, onClickHome, onClickProfile, onAddProfile } = props;
  // Placeholders show only while there is nothing to list; if children are already known during
  // loading, they and the add button stay.
  const isWaiting = props.isLoading && profiles.length === 0;
  const { strip, keepPosition } = useKeptScroll(props);
  // Undefined stands for the family entry, which is why that entry compares chosenId with
  // undefined.
  const [chosenId, choose] = usePromptChoice(isHomeActive ? undefined : activeItemId);
  useFocusScrollIntoView(strip, '[role="menuitem"]');

  // The strip's ref and menuKeys both need this same element, one for scrolling and one for its
  // key listener, hence mergeRefs.
  return (
    <nav
      ref={mergeRefs(strip, menuKeys)}
      className={kitClassNames('par-kids-selector-mobile', props.className)}
      aria-label={translate('Kids profiles')}
      // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-to-interactive-role -- HTML allows it here
      role="menubar"
      aria-orientation="vertical"
      onScroll={({ currentTarget }) => keepPosition(currentTarget.scrollLeft)}
    >
      <KidsSelectorMobileItem
        isActive={chosenId === undefined}
        label={translate('My family')}
        href="#/"
        onClick={() => choose(undefined, () => onClickHome({ layout }))}
      />
      {profiles.map((profile) => (
        <KidsSelectorMobileProfileItem
          key={profile.id}
          profile={profile}
          isActive={chosenId === profile.id}
          href={getSectionHref(props.section, profile.id)}
          onClick={() => choose(profile.id, () => onClickProfile({ profile, layout }))}
        />
      ))}
      {isWaiting ? (
        <Placeholders className="par-kids-selector-mobile__waiting">
          <span />
          <span />
        </Placeholders>
      ) : (
        <CircleButton
          icon={<Icon type={IconType.plus} />}
          size="small"
          role="menuitem"
          aria-label={translate('Add a child')}
          onClick={() => onAddProfile({ layout })}
        >
          {translate('Add a child')}
        </CircleButton>
      )}
    </nav>
  );
}
