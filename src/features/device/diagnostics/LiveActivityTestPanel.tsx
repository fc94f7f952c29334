import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Text } from '~/kit/text/Text';
import { getPlugin } from '~/platform/shell';
import { getAccountCreated } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { backgroundFetchTick } from '~/state/devices/liveActivity/liveActivityFetch';
import { getLiveActivity } from '~/state/devices/liveActivity/liveActivityPlugin';
import {
  getOnboardingLiveActivityLastUpdateAt,
  isOnboardingLiveActivityWanted,
  isUpdatedWithinSixHours,
} from '~/state/devices/liveActivity/liveActivitySelectors';
import { DiagnosticsAction, DiagnosticsField, DiagnosticsSection } from './DiagnosticsSection';

const BACKGROUND_REFRESH_STATUS_NAMES = ['restricted', 'denied', 'available'];
const TEST_TASK_ID = 'diagnostics-background-fetch';

const HELP =
  'Update reports the raw plugin code: turn Live Activities off in Settings to get a denied failure, or use a device without support to get an unsupported one. The visibility failure cannot be reproduced from here because it needs the app in the background: end the activity, background the app, wait for a fetch tick, then reopen this page.';

const yesOrNo = (isTrue: boolean) => (isTrue ? 'yes' : 'no');

function Conditions() {
  const lastUpdateAt = useSelector(getOnboardingLiveActivityLastUpdateAt);
  const accountCreatedAt = useSelector(getAccountCreated);
  const isEligible = useSelector(isOnboardingLiveActivityWanted);
  const isThrottled = isUpdatedWithinSixHours(lastUpdateAt);
  return (
    <div>
      <Text variant="body-1-semibold" renderAs="h3">
        Epic conditions
      </Text>
      <p>Account created: {accountCreatedAt || 'unknown'}</p>
      <p>
        Eligible: {yesOrNo(isEligible)} — Throttled: {yesOrNo(isThrottled)}
      </p>
      <p>
        Last successful update:{' '}
        {lastUpdateAt === null ? 'never' : new Date(lastUpdateAt).toISOString()}
      </p>
    </div>
  );
}

async function describeOutcome(action: string, run: () => Promise<string>): Promise<string> {
  try {
    return `${action} successful: ${await run()}`;
  } catch (error) {
    return `${action} failed: ${error instanceof Error ? error.message : String(error)}`;
  }
}

async function describeBackgroundRefresh(): Promise<string> {
  const code = await getPlugin('BackgroundFetch')?.status();
  if (code === undefined) return 'Background refresh failed: the plugin is not available';
  return `Background refresh: ${BACKGROUND_REFRESH_STATUS_NAMES[code] ?? 'unknown'} (${code})`;
}

/** Drives the live activity of new families by hand. */
export function LiveActivityTestPanel() {
  const dispatch = useAppDispatch();
  const [title, setTitle] = useState('Onboarding');
  const [subtitle, setSubtitle] = useState('Setting up your account...');
  const [progress, setProgress] = useState('0.5');
  const [status, setStatus] = useState('');

  const update = () =>
    describeOutcome('Update', async () =>
      getLiveActivity().update({ title, subtitle, progress: Number(progress) }),
    );
  const end = () => describeOutcome('End', async () => getLiveActivity().end());
  const simulateFetch = () => {
    dispatch(backgroundFetchTick(TEST_TASK_ID));
    setStatus('Dispatched a background fetch tick');
  };

  return (
    <DiagnosticsSection title="🎬 iOS Live Activity Onboarding Plugin">
      <Conditions />
      <DiagnosticsField id="live-activity-title" label="Title:" value={title} onChange={setTitle} />
      <DiagnosticsField
        id="live-activity-subtitle"
        label="Subtitle:"
        value={subtitle}
        onChange={setSubtitle}
      />
      <DiagnosticsField
        id="live-activity-progress"
        label="Progress (0-1):"
        type="number"
        min={0}
        max={1}
        step={0.1}
        value={progress}
        onChange={setProgress}
      />
      <DiagnosticsAction onClick={() => void update().then(setStatus)}>
        Update Live Activity
      </DiagnosticsAction>
      <DiagnosticsAction onClick={() => void end().then(setStatus)}>
        End Live Activity
      </DiagnosticsAction>
      <DiagnosticsAction onClick={() => void describeBackgroundRefresh().then(setStatus)}>
        Check background refresh
      </DiagnosticsAction>
      <DiagnosticsAction onClick={simulateFetch}>Simulate background fetch</DiagnosticsAction>
      <Text variant="body-2-regular" color="neutral-500" renderAs="p">
        {HELP}
      </Text>
      <div aria-live="polite">
        {status && (
          <AlertBox
            type={status.includes('failed') ? AlertBoxType.error : AlertBoxType.success}
            fullWidth
          >
            Status: {status}
          </AlertBox>
        )}
      </div>
    </DiagnosticsSection>
  );
}
