/*
 * Shows the current live activity, if there is one, with buttons to tap or discard it, and below
 * it the settings for how the phone treats such activities. It holds no state: the values come
 * from the phone's state, and each control calls the phone to change them.
 */
import { Action, Choice, Group } from './PanelParts';
import type { PhoneViewProps } from './phone';
import { BACKGROUND_REFRESH, LIVE_ACTIVITY_ANSWERS } from './plugins/liveActivity';

/** What the app shows on an iPhone's lock screen, and what the phone makes of it. */
export function LiveActivityPanel({ phone, state }: PhoneViewProps) {
  const { liveActivity } = state;
  // The output and its two buttons need an activity, while the two choices and the wake button
  // stay usable without one, so an answer can be set before the app asks for anything.
  return (
    <Group title="Live activity" hint="A new family without a device gets one for three days.">
      {liveActivity && (
        <>
          <output aria-label="Lock screen">
            <strong>{liveActivity.title}</strong>
            <br />
            {liveActivity.subtitle}
          </output>
          <Action onClick={() => phone.openLink('brevanta://live-activity/')}>Tap it</Action>
          <Action onClick={phone.discardLiveActivity}>Discard it</Action>
        </>
      )}
      <Choice
        label="Answer"
        value={state.liveActivityAnswer}
        options={LIVE_ACTIVITY_ANSWERS}
        onChange={phone.setLiveActivityAnswer}
      />
      <Choice
        label="Background refresh"
        value={state.backgroundRefresh}
        options={BACKGROUND_REFRESH}
        onChange={phone.setBackgroundRefresh}
      />
      <Action onClick={phone.fetchInBackground}>Wake the app in the background</Action>
    </Group>
  );
}
