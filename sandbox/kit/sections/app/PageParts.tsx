/*
 * Puts the app's page-level widgets on display: endless and pull-to-refresh lists, loading frames,
 * setting rows, entry cards and layout by screen size. No service is called; timers stand for its
 * answers in the lists, and buttons choose the status in the loading examples. The small
 * components hold the state that a real page would get from elsewhere, and they write counters or
 * messages into the page so that a callback can be seen to have fired. Rows is the shared filler
 * content.
 */
import { useRef, useState } from 'react';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { EntryCard } from '~/shell/widgets/EntryCard';
import { FadedScroll } from '~/shell/scroll/FadedScroll';
import { ImageWithFallback } from '~/shell/pictures/ImageWithFallback';
import { InfiniteScroll } from '~/shell/scroll/InfiniteScroll';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import { PullRefresh } from '~/shell/scroll/PullRefresh';
import { Tag } from '~/kit/icons/Tag';
import { IconType } from '~/kit/icons/iconType';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import {
  PlaceholderCard,
  PlaceholderRows,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { Example, Row } from '../../Example';

export const title = 'Parts of pages';

/**
 * How long a pretended request takes, for the endless list as well as for the refresh.
 */
const ANSWER_MS = 200;
/**
 * The list stops asking here. It starts at 5 and grows by 5, so 15 loads bring it to 80, and 80 <
 * 80 turns hasMore off.
 */
const LAST_ROW = 80;

interface RowsProps {
  count: number;
}

/**
 * The index is good enough as a key because rows are only added at the end and never change
 * places.
 */
function Rows({ count }: RowsProps) {
  return Array.from({ length: count }, (_, index) => <p key={index}>Event {index + 1}</p>);
}

/**
 * Wrapped once, outside any component. Wrapping during a render would make a new component type
 * each time, and React would then throw away the list with its state and build it again.
 */
const EndlessRows = InfiniteScroll(Rows);

/**
 * With isBroken the count stays at 10, so hasMore stays true for good: the list remains able to
 * ask, and the request counter shows how often it does.
 */
function Timeline({ isBroken = false }: { isBroken?: boolean }) {
  const box = useRef<HTMLDivElement>(null);
  useScrollTabStop(box);
  const [count, setCount] = useState(isBroken ? 10 : 5);
  const [requests, setRequests] = useState(0);
  const [isFetching, setIsFetching] = useState(false);

  // One pretended request: the fetching flag goes up at once and comes down when the timer fires,
  // whether or not rows arrived.
  const load = () => {
    setIsFetching(true);
    // Counted when sent, not when answered, so requests that bring nothing are included.
    setRequests((sent) => sent + 1);
    setTimeout(() => {
      // The timer runs after later renders may have happened, so the new count is built from the
      // current value and not from the one this closure saw. Five shown rows become ten.
      if (!isBroken) setCount((shown) => shown + 5);
      setIsFetching(false);
    }, ANSWER_MS);
  };

  // Both versions stand on the same page, so their test ids need different prefixes.
  const name = isBroken ? 'broken' : 'timeline';
  // The first strip scrolls sideways, 600 pixels of content in 120, and holds a link that can take
  // focus. The box below scrolls downwards, holds plain text, and is the one given to
  // useScrollTabStop.
  return (
    <>
      <p data-testid={`${name}-requests`}>{requests}</p>
      <div data-testid={`${name}-strip`} style={{ overflowX: 'auto', width: 120 }}>
        <div style={{ width: 600 }}>
          <a href="#names">Charlotte-Sophie, Élise, Jonas, Mila</a>
        </div>
      </div>
      <div ref={box} data-testid={name} style={{ overflowY: 'auto', height: 240 }}>
        <EndlessRows
          count={count}
          hasMore={count < LAST_ROW}
          isFetching={isFetching}
          handleMore={load}
        />
      </div>
    </>
  );
}

/**
 * The rows do not change on a refresh; the number above them is the visible effect. It rises when
 * the refresh starts, while isFetching stays true for another 200 ms.
 */
function Refreshed() {
  const [refreshes, setRefreshes] = useState(0);
  const [isFetching, setIsFetching] = useState(false);

  const refresh = () => {
    setIsFetching(true);
    setRefreshes((done) => done + 1);
    setTimeout(() => setIsFetching(false), ANSWER_MS);
  };

  // The single grid row is tied to the fixed height of 240 pixels. That bounds what is inside, so
  // the 20 rows have something to scroll in.
  return (
    <div data-testid="pulled" style={{ display: 'grid', gridTemplateRows: '100%', height: 240 }}>
      <PullRefresh isFetching={isFetching} onRefresh={refresh}>
        <p data-testid="refreshes">{refreshes}</p>
        <Rows count={20} />
      </PullRefresh>
    </div>
  );
}

/** Loads for as long as nobody presses a button; the status is what a slice would say. */
function Loaded({ size }: { size: 'page' | 'card' }) {
  // No timer here: the status moves only by the three buttons or by a retry, which goes back to
  // loading and stays there until a button is pressed.
  const [status, setStatus] = useState<LoadStatus>('loading');
  return (
    <>
      <Row>
        <button onClick={() => setStatus('loading')}>Load</button>
        <button onClick={() => setStatus('error')}>Fail</button>
        <button onClick={() => setStatus('success')}>Answer</button>
      </Row>
      <LoadFrame
        size={size}
        status={status}
        placeholder={
          size === 'page' ? (
            <PlaceholderRows count={4} />
          ) : (
            <PlaceholderCard>
              <PlaceholderText type="title" />
              <PlaceholderText lines={3} />
            </PlaceholderCard>
          )
        }
        errorText={`The ${size} could not be loaded. Your rules keep running.`}
        onRetry={() => setStatus('loading')}
        testId={`loaded-${size}`}
      >
        <Rows count={4} />
      </LoadFrame>
    </>
  );
}

function Settings() {
  // Shared by the first row and "Web filters", so switching one moves the other as well.
  const [isBlocked, setIsBlocked] = useState(true);
  // Holds the last callback's text. The locked rows also write "changed" from onChange, so that
  // word appearing after a press on one of them shows that the press got past the lock.
  const [message, setMessage] = useState('');
  return (
    <>
      <SettingList>
        <SettingRow
          title="Block unsupported browsers"
          subtitle="Block your child from accessing unsafe content on other browsers."
          isOn={isBlocked}
          onChange={setIsBlocked}
        />
        <SettingRow
          title="Alert me"
          subtitle="Sends you an alert when your child reaches his or her limit."
          isOn
          isLocked
          onPressLocked={() => setMessage('At least one of the actions needs to be active.')}
          onChange={() => setMessage('changed')}
        />
        <SettingRow title="Lock device" isLocked onChange={() => setMessage('changed')} />
        <SettingRow
          title="Web filters"
          subtitle="Opens, and has a switch"
          isOn={isBlocked}
          onChange={setIsBlocked}
          onOpen={() => setMessage('opened')}
        />
        <SettingRow title="Default rules" onOpen={() => setMessage('opened')} />
        <SettingRow title="Searches" action={<Tag text="Monitoring" />} />
      </SettingList>
      <output>{message}</output>
    </>
  );
}

/**
 * Handed over as components, not as elements, so LayoutVariantChooser decides which one to create.
 */
const PhonePage = () => <p>For phones and tablets</p>;
const DesktopPage = () => <p>For desktops</p>;

/**
 * Loaded appears twice, with separate state, because its size also selects the placeholder, the
 * error text and the test id.
 */
export default function PageParts() {
  return (
    <>
      <Example title="A list that goes on">
        <Timeline />
      </Example>
      <Example title="A list whose next page fails">
        <Timeline isBroken />
      </Example>
      <Example title="Pulled down to refresh">
        <Refreshed />
      </Example>
      <Example title="Fading edges">
        <div style={{ height: 240 }}>
          <FadedScroll label="Long text" testId="faded">
            <Rows count={20} />
          </FadedScroll>
        </div>
      </Example>
      <Example title="A page that loads">
        <Loaded size="page" />
      </Example>
      <Example title="A card that loads">
        <Loaded size="card" />
      </Example>
      <Example title="Settings">
        <Settings />
      </Example>
      <Example title="Something to enter" bare>
        <EntryCard
          icon={IconType.clock}
          title="Tageszeitbeschränkungen"
          subtitle="2 h today"
          footer="Changed yesterday"
        />
        <EntryCard compact isLead icon={IconType.pauseCircle} title="Family pause" footer="Off" />
      </Example>
      <Example title="Title of a drawer">
        <DrawerTitle
          title="Tageszeitbeschränkungen für Charlotte-Sophie"
          actions={[
            { icon: IconType.cog, 'aria-label': 'Settings', tooltipLabel: 'Settings' },
            { icon: IconType.infoCircle, 'aria-label': 'About this page' },
          ]}
        />
      </Example>
      <Example title="Loader, missing picture, layout by size">
        <Row>
          <ParLoader />
          <ParLoader size="xxs" />
          <ImageWithFallback
            src="/missing.png"
            fallbackSrc="/logo-mark.svg"
            alt="App"
            width={40}
            height={40}
          />
          <RenderWhenProvider>
            <LayoutVariantChooser mobile={PhonePage} desktop={DesktopPage} />
          </RenderWhenProvider>
        </Row>
      </Example>
    </>
  );
}
