import { expect, it } from 'vitest';
import { EVENT_TYPE } from '~/config/codes/events';
import { EventRecord } from '~/state/activity/timeline/eventRecord';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { createTestStore } from '~/state/core/testStore';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { openTimelineEvent } from './rowActionsThunks';

const MENU = 'menu';
const alert = {
  profileUid: 'mia',
  navigationScope: 'profile',
  timelineAlertOrigin: { timelineAlertKey: 'e1', profileUid: 'mia' },
};

it.each<[string, Partial<EventRecord>, unknown]>([
  ['an app', { type: EVENT_TYPE.App }, MENU],
  ['a call', { type: EVENT_TYPE.CallsMissed }, MENU],
  ['an alarm', { type: EVENT_TYPE.Panic }, MENU],
  [
    'a visit',
    { type: EVENT_TYPE.Web },
    { drawer: 'EventUrlDetails', params: { profileId: 5, eventKey: 'e1' } },
  ],
  [
    'an inappropriate search',
    { type: EVENT_TYPE.Search, searchAlertKey: 's1' },
    { drawer: 'SearchAlertDetails', params: { searchAlertKey: 's1', ...alert } },
  ],
  ['any other search', { type: EVENT_TYPE.Search }, undefined],
  [
    'an alert that names no message',
    { type: EVENT_TYPE.VoiceAlert },
    { drawer: 'MessageAlertDetails', params: { conversationMessageId: 'null', ...alert } },
  ],
  ['a post', { type: EVENT_TYPE.FacebookSocialActivityPost }, undefined],
])('a press on %s', (_name, fields, expected) => {
  const { store } = createTestStore();
  store.dispatch(updateProfileRecord(ProfileRecord.create({ id: 5, uid: 'mia' })));
  const event = EventRecord.create({ key: 'e1', ...fields });
  store.dispatch(openTimelineEvent(event, 5));

  const { drawer, events } = store.getState();
  const opened = events.showEventActions === event ? MENU : drawer.history[0];
  if (expected === undefined) expect(opened).toBeUndefined();
  else if (expected === MENU) expect(opened).toBe(MENU);
  else expect(opened).toMatchObject(expected as object);
});
