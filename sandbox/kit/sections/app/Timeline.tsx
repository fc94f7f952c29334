/*
 * Renders the activity timeline's row component once for each prepared case, followed by a day
 * section without any activity. readCase turns a case into row data, and Case adapts that to the
 * props of the real component, with callbacks that do nothing.
 */
import { configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { ActivityTimelineItem } from '~/features/activity/row/ActivityTimelineItem';
import { TimelineDaySection } from '~/shell/timeline/TimelineDaySection';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { CallSmsContactRuleRecord } from '~/state/rules/contacts/callRulesRecord';
import { startOfDayInTimezone } from '~/config/dates/zones';
import { readCase, TIMELINE_CASES, type TimelineCase } from '../../../timeline/timelineCases';
import { Example } from '../../Example';

export const title = 'Timeline rows';

// The menus ask the store which of them is open.
const store = configureStore({ reducer: () => ({ events: {} }) });
/**
 * Used for the rows and for the start of the empty day, so the result doesn't depend on the zone
 * of the machine.
 */
const TIMEZONE = 'Europe/Berlin';
const rest = () => undefined;

function Case({ example }: { readonly example: TimelineCase }) {
  // The fields taken out here are renamed or adjusted below; the others go through unchanged. A
  // missing contact becomes null, while a missing device stays undefined.
  const { device, contact, highlight, profileName, deviceCount, ...row } = readCase(example);
  return (
    <ActivityTimelineItem
      {...row}
      device={device as DeviceRecord | undefined}
      contact={(contact ?? null) as CallSmsContactRuleRecord | null}
      profile={{ name: profileName }}
      timelineDeviceCount={deviceCount}
      highlightKind={highlight}
      timezone={TIMEZONE}
      locale="en"
      onClick={rest}
      onInfoClick={rest}
      onSafetyNetClick={rest}
    />
  );
}

export default function TimelineSection() {
  // A fixed date keeps this example the same whenever it is opened.
  const day = startOfDayInTimezone('2026-11-11 12:00:00', TIMEZONE);
  return (
    <Provider store={store}>
      <RenderWhenProvider>
        {TIMELINE_CASES.map((example) => (
          <Example key={example.name} title={example.name}>
            <Case example={example} />
          </Example>
        ))}
        <Example title="A day without activity">
          <TimelineDaySection day={day} isToday={false} locale="en" />
        </Example>
      </RenderWhenProvider>
    </Provider>
  );
}
