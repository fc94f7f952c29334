/*
 * Draws the phone around the app: a status bar with the moved clock, the screen, and the buttons
 * below it. The screen is a stack in which the app's frame comes first, followed by a page opened
 * over it, the splash screen, the home screen and a prompt, each drawn when the phone's state asks
 * for it. The frames carry the names in FRAME, and the loading of the page over the app is
 * reported back to the phone.
 */
import { useEffect, useState, type SyntheticEvent } from 'react';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { HomeScreen } from './HomeScreen';
import { FRAME, type PhoneViewProps } from './phone';
import { PromptSheet } from './PromptSheet';
import './PhoneFrame.css';

/** A page of another site keeps its address to itself. */
function readAddress({ currentTarget }: SyntheticEvent<HTMLIFrameElement>): string {
  try {
    // Gives the address the frame has reached by now, after redirects or followed links, which src
    // does not show.
    return currentTarget.contentWindow?.location.href ?? currentTarget.src;
  } catch {
    // Reading the location of another origin throws, so the address the frame was first given has
    // to do.
    return currentTarget.src;
  }
}

function PhoneTime({ offsetMs }: { readonly offsetMs: number }) {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 5000);
    return () => clearInterval(timer);
  }, []);
  // The offset is added while rendering and not stored with now, so a moved clock shows at once.
  // Otherwise the timer redraws every 5 seconds, so the minute may change up to about that much
  // late.
  return new Date(now + offsetMs).toLocaleTimeString([], { hour: '2-digit', minute: '2-digit' });
}

function PhoneButtons({ phone, state }: PhoneViewProps) {
  const isAndroid = state.platform === 'android';
  return (
    <div className="phone__buttons">
      {isAndroid && (
        <button
          type="button"
          aria-label="Back"
          // On a real phone it takes no focus out of the app.
          onMouseDown={(event) => event.preventDefault()}
          onClick={phone.pressBack}
        >
          <Icon type={IconType.chevronLeft} />
        </button>
      )}
      <button type="button" aria-label="Home screen" onClick={phone.leave}>
        {isAndroid ? <Icon type={IconType.circle} /> : <span className="phone__home-line" />}
      </button>
      {isAndroid && <span />}
    </div>
  );
}

export function PhoneFrame({ phone, state }: PhoneViewProps) {
  const { run, platform, clockOffsetMs, browserPage, hasSplashScreen, isAppInFront, isAppClosed } =
    state;

  // A new run changes the key, so React drops the app's frame and loads a fresh one. A closed app
  // loses its frame and with it its page, but an app that is merely not in front keeps running
  // under the home screen. The page over the app is hidden by visibility rather than removed, so
  // it goes on loading and finishBrowserPage still hears of it.
  return (
    <section className={`phone phone--${platform}`} aria-label="Phone">
      <div className="phone__status">
        <PhoneTime offsetMs={clockOffsetMs} />
        <span className="phone__battery" />
      </div>
      <div className="phone__screen">
        {!isAppClosed && <iframe key={run} name={FRAME.app} title="App" src="/" />}
        {browserPage && (
          <iframe
            key={browserPage.url}
            name={FRAME.browser}
            title="Page over the app"
            src={browserPage.url}
            style={{ visibility: browserPage.isShown ? 'visible' : 'hidden' }}
            onLoad={(event) => phone.finishBrowserPage(readAddress(event))}
          />
        )}
        {hasSplashScreen && (
          <div className="phone__splash">
            <img src="/logo-mark.svg" alt="The app is starting" width={72} height={72} />
          </div>
        )}
        {!isAppInFront && <HomeScreen phone={phone} state={state} />}
        {state.prompt && <PromptSheet phone={phone} prompt={state.prompt} />}
      </div>
      <PhoneButtons phone={phone} state={state} />
    </section>
  );
}
