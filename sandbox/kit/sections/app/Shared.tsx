/*
 * Exercises the widgets that several features share: daily limits, day and time pickers, app
 * lists, routine icons and scroll tracking. Each example keeps its own state and passes it down as
 * props, and most print the result in an output element, so that what a widget reported can be
 * compared with what it shows. The app lists run the real grouping and filtering functions over
 * 600 generated records. A tiny fixed store supplies the account's country, so every example has
 * to stay inside the Provider at the end.
 */
import { configureStore } from '@reduxjs/toolkit';
import { useDeferredValue, useMemo, useRef, useState } from 'react';
import { Provider } from 'react-redux';
import { FILTER_APPS_ALL } from '~/config/codes/rules';
import { DAYS_OF_WEEK, WEEKDAY, type Weekday } from '~/config/dates/weekTime';
import { IconType } from '~/kit/icons/iconType';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import { AppSearchField } from '~/shell/apps/AppSearchField';
import { GroupedAppsList } from '~/shell/apps/GroupedAppsList';
import { SelectableAppsList } from '~/shell/apps/SelectableAppsList';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { useActiveSectionOnScroll } from '~/shell/scroll/useActiveSection';
import { useIsScrolledPast } from '~/shell/scroll/useIsScrolledPast';
import { DayDial } from '~/shell/time/dial/DayDial';
import { DaySelector } from '~/shell/time/DaySelector';
import { HourLimitSlider } from '~/shell/time/dial/HourLimitSlider';
import { TimeRangeRow } from '~/shell/time/picker/TimeRangeRow';
import { getDaysLabel } from '~/shell/time/timeTexts';
import { IconTitleSubtitle } from '~/shell/widgets/IconTitleSubtitle';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { ROUTINE_WEEKDAYS } from '~/state/routines/scheduleRecord';
import { groupAppsByCategory } from '~/state/rules/apps/appCategoryRules';
import { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { filterAppList } from '~/state/rules/apps/filterApps';
import { Example, Row } from '../../Example';
import { APP_CATEGORIES, APPS } from '../../../service/family/apps';
import { pictureOf } from '../../../service/family/pictures';

export const title = 'Shared by features';

// A week begins as the account's country has it.
const store = configureStore({ reducer: () => ({ account: { item: { country: 'GB' } } }) });

/**
 * Cycles through the sample apps until there are 600, enough for slow filtering or drawing to be
 * noticed.
 */
const MANY_APPS = Array.from({ length: 600 }, (_, index) => {
  const app = APPS[index % APPS.length];
  // How many times the sample list has been used up. If it held 40 apps, index 0 to 39 would be
  // round 0 and keep the plain name, while index 40 would be round 1 and repeat the first app's
  // name with " 2" after it.
  const round = Math.floor(index / APPS.length);
  // The index makes exe unique even where names repeat. It also spreads the special cases: every
  // third app is for iOS, every fifth has an age rating of 0, and index 7, 57, 107 and so on, 12
  // in all, get the category "Unheard of". The thumbnail key is left out altogether when the
  // sample app has no icon.
  return AppRuleRecord.create({
    exe: `app.${index}`,
    name: `${app?.name ?? 'App'}${round ? ` ${round + 1}` : ''}`,
    platform: index % 3 === 0 ? 'PLATFORM_IOS' : 'PLATFORM_ANDROID',
    ageRating: index % 5 === 0 ? 0 : (app?.ageRating ?? 0),
    categoryId: index % 50 === 7 ? 'Unheard of' : (app?.category ?? 'Other'),
    ...(app?.icon && { thumbnail: app.icon }),
  });
});

/**
 * The name doubles as categoryId, the same field that MANY_APPS fills from the sample app's
 * category, so the two have to be spelt alike to meet in the grouped list.
 */
const CATEGORIES = APP_CATEGORIES.map((name) => ({
  categoryId: name,
  name,
  icon: pictureOf('category', name),
}));

function Limits() {
  const [day, setDay] = useState<Weekday>(WEEKDAY.Wednesday);
  // Minutes by weekday. The later keys override the general 150, which is two and a half hours, so
  // Saturday has the full 24 hours and Sunday nothing: both ends of the range are on show.
  const [quotas, setQuotas] = useState({
    ...Object.fromEntries(DAYS_OF_WEEK.map((weekday) => [weekday, 150])),
    [WEEKDAY.Saturday]: 1440,
    [WEEKDAY.Sunday]: 0,
  });
  // Counts calls, not different values, so a dial that reported more than once for a single
  // gesture would be noticed.
  const [changes, setChanges] = useState(0);
  return (
    <>
      <DayDial
        dayQuotaMap={quotas}
        selectedDay={day}
        onSelectDay={setDay}
        onChangeQuota={(minutes) => {
          // Replaces the selected day only. Setting Wednesday to 180 leaves Saturday at 1440.
          setQuotas({ ...quotas, [day]: minutes });
          setChanges(changes + 1);
        }}
      />
      <output data-testid="changes">{changes}</output>
    </>
  );
}

/** What every rule page does when the service says no: the value stays. */
function RefusedLimit() {
  // Only the number asked for is kept. The slider goes on receiving 2, so it has to return there
  // by itself; the output is empty until the first attempt.
  const [asked, setAsked] = useState<number>();
  return (
    <>
      <HourLimitSlider
        value={2}
        label="Refused"
        dayLabel="Every day"
        onChange={(minutes) => setAsked(minutes)}
      />
      <output data-testid="refused">{asked}</output>
    </>
  );
}

function Days() {
  const [days, setDays] = useState<readonly Weekday[]>([0, 2]);
  // Starting from [0, 2], pressing 2 leaves [0] and pressing 1 gives [0, 2, 1]. The order is that
  // of the presses, not of the week, and getDaysLabel receives it that way.
  const toggle = (day: Weekday) =>
    setDays(days.includes(day) ? days.filter((other) => other !== day) : [...days, day]);
  return (
    <>
      <DaySelector
        selectedDays={Object.fromEntries(days.map((day) => [day, 'secondary-solid']))}
        onSelectDay={toggle}
      />
      <output data-testid="days">{getDaysLabel(days.map((day) => ROUTINE_WEEKDAYS[day]))}</output>
    </>
  );
}

function Times({ isMilitaryTime }: { isMilitaryTime: boolean }) {
  // Begins in the evening and ends the next morning, so the range crosses midnight. Both clock
  // examples start from these same strings, and the output prints them as they are held.
  const [range, setRange] = useState({ from: '21:00', to: '07:10' });
  // The callback reports the end of an error too, by passing false. While it is true the output
  // hides the range, but the range itself is kept.
  const [isInvalid, setIsInvalid] = useState(false);
  return (
    <>
      <TimeRangeRow
        isMilitaryTime={isMilitaryTime}
        timeRangeValues={range}
        onChangeTimeRange={(key, value) => setRange({ ...range, [key]: value })}
        onValidationError={(_key, isNowInvalid) => setIsInvalid(isNowInvalid)}
      />
      <output data-testid="times">{isInvalid ? 'invalid' : `${range.from} to ${range.to}`}</output>
    </>
  );
}

/**
 * Shows the grouped list while the query is empty and a flat list of hits otherwise. Both share
 * the ticks, so an app ticked in a search is still ticked after the field is cleared.
 */
function Apps({ categories }: { categories: typeof CATEGORIES }) {
  const [search, setSearch] = useState('');
  const [opened, setOpened] = useState<readonly string[]>(['Games']);
  const [ticked, setTicked] = useState<readonly string[]>([]);
  const [told, setTold] = useState('');
  // The field follows search at once, while the list follows this copy, which React may update a
  // little later. Typing so does not have to wait for 600 rows.
  const query = useDeferredValue(search);
  // Keyed on the delayed query: in the quick render after a keystroke the query is unchanged, and
  // the previous result is reused without filtering again.
  const found = useMemo(
    () => filterAppList({ filter: FILTER_APPS_ALL, list: MANY_APPS, search: query }),
    [query],
  );
  // The records are a module constant, so grouping once per mount is enough.
  const groups = useMemo(() => groupAppsByCategory(MANY_APPS), []);
  // Turns the groups into counts by category id: a group of three apps becomes 3, and a missing
  // one counts as 0 through the default.
  const totals = useMemo(
    () => Object.fromEntries(Object.entries(groups).map(([id, apps = []]) => [id, apps.length])),
    [groups],
  );
  const box = useRef<HTMLDivElement>(null);
  useScrollTabStop(box);
  // Spread into either list, so selecting and asking for information work the same in both.
  const selection = {
    selectedAppKeysState: ticked,
    showAppInsight: true,
    onInfoActionClick: ({ packageName }: { packageName: string }) => setTold(packageName),
    onItemClick: (key: string) =>
      setTicked(ticked.includes(key) ? ticked.filter((other) => other !== key) : [...ticked, key]),
  };

  // The choice between the lists goes by query and not by search, so the list and its hits change
  // in the same render. The negative margin cancels the padding: content stays in place but has 4
  // pixels to spare before the scroll box clips it.
  return (
    <>
      <AppSearchField searchQuery={search} onChangeSearch={(_event, text) => setSearch(text)} />
      <div ref={box} style={{ overflowY: 'auto', height: 480, margin: -4, padding: 4 }}>
        {query ? (
          <SelectableAppsList {...selection} appsListState={found} />
        ) : (
          <GroupedAppsList
            {...selection}
            categories={categories}
            groupedApps={groups}
            totalAppsByCategory={totals}
            openedCategories={opened}
            setOpenedCategories={setOpened}
          />
        )}
      </div>
      <output data-testid="ticked">{ticked.length}</output>
      <output>{told}</output>
    </>
  );
}

const SECTIONS = ['About', 'Risks', 'Talk'] as const;

function Scrolled() {
  const titleRef = useRef<HTMLHeadingElement>(null);
  const box = useRef<HTMLDivElement>(null);
  // Written out one by one, so the hooks run in the same number and order on every render.
  const [about, risks, talk] = [
    useRef<HTMLElement>(null),
    useRef<HTMLElement>(null),
    useRef<HTMLElement>(null),
  ];
  // The keys must be the names in SECTIONS, as both the markup and the scroll hook look a section
  // up by its name.
  const refs = { About: about, Risks: risks, Talk: talk };
  const [active, setActive] = useState('');
  useScrollTabStop(box);
  // Finds the scroll box by its test id, not by the ref, so renaming that id would disconnect this
  // hook and the next one.
  const isPast = useIsScrolledPast({
    targetRef: titleRef,
    scrollContainerSelector: '[data-testid="sections"]',
  });
  useActiveSectionOnScroll({
    scrollAnchorRef: titleRef,
    scrollContainerSelector: '[data-testid="sections"]',
    sectionIds: SECTIONS,
    sectionRefsById: refs,
    setActiveSectionId: setActive,
  });
  // Past the title with "Risks" active, the output reads "Paint Box: Risks". Three sections of 200
  // pixels overflow the box of 240, and the last is shorter than the box, so its top edge cannot
  // reach the top of the box by scrolling.
  return (
    <>
      <output data-testid="section">{`${isPast ? 'Paint Box: ' : ''}${active}`}</output>
      <div ref={box} data-testid="sections" style={{ overflowY: 'auto', height: 240 }}>
        <h4 ref={titleRef}>Paint Box</h4>
        {SECTIONS.map((name) => (
          <section key={name} ref={refs[name]} style={{ height: 200 }}>
            {name}
          </section>
        ))}
      </div>
    </>
  );
}

const COLORS = [
  'yellow',
  'red',
  'purple',
  'pink',
  'blue',
  'green',
  'marine',
  'secondary',
  'error',
] as const;

/**
 * Only the first row reacts to clicks. One colour name is held, so choosing another deselects the
 * one before.
 */
function RoutineIcons() {
  const [color, setColor] = useState<string>('blue');
  return (
    <>
      <Row>
        {COLORS.map((name) => (
          <RoutineIcon
            key={name}
            icon={IconType.bookOpen}
            color={name}
            selected={name === color}
            ariaLabel={name}
            onClick={() => setColor(name)}
          />
        ))}
      </Row>
      <Row>
        {COLORS.map((name) => (
          <RoutineIcon key={name} icon={IconType.moon} color={name} inverted circular showBadge />
        ))}
      </Row>
      <Row>
        {(['xsmall', 'small', 'medium', 'large', 'xlarge'] as const).map((size) => (
          <RoutineIcon key={size} icon={IconType.backpack} color="green" size={size} showBadge />
        ))}
      </Row>
      <Row>
        <IconTitleSubtitle
          icon={IconType.books}
          iconColor="purple"
          iconSize="xlarge"
          title="Hausaufgaben und Vokabeln"
          subtitle="Only apps for school are allowed"
        />
      </Row>
    </>
  );
}

/**
 * The two app examples have separate ticks and searches. The second gets the same groups but an
 * empty category list.
 */
export default function Shared() {
  return (
    <Provider store={store}>
      <RenderWhenProvider>
        <Example title="Daily limits">
          <Limits />
        </Example>
        <Example title="A limit that is refused">
          <RefusedLimit />
        </Example>
        <Example title="A limit that can't be changed">
          <HourLimitSlider value={4.25} disabled label="Locked" onChange={() => undefined} />
        </Example>
        <Example title="Days">
          <Days />
        </Example>
        <Example title="Times on a 24-hour clock">
          <Times isMilitaryTime />
        </Example>
        <Example title="Times on a 12-hour clock">
          <Times isMilitaryTime={false} />
        </Example>
        <Example title="600 apps by category">
          <Apps categories={CATEGORIES} />
        </Example>
        <Example title="600 apps without categories">
          <Apps categories={[]} />
        </Example>
        <Example title="Routines">
          <RoutineIcons />
        </Example>
        <Example title="What has been scrolled to">
          <Scrolled />
        </Example>
      </RenderWhenProvider>
    </Provider>
  );
}
