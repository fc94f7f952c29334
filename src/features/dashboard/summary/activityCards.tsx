import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { ACTIVITY_CARD_TYPE } from '~/config/screens/summaryCards';
import { SummaryActivityCard } from './SummaryActivityCard';
import type { SummaryListType } from './summaryLists';
import { YoutubeSummaryCard } from './youtube/YoutubeSummaryCard';

const { AppsAndWebActivity, BlockedWebs, Search, CallsAndSms, Youtube } = ACTIVITY_CARD_TYPE;

type ActivityCardName = SummaryListType | typeof Youtube;

function isShown(name: ActivityCardName): boolean {
  return name !== CallsAndSms || !staticFeatureFlags.active('disable_calls_sms_rules');
}

export interface CardSlide {
  /** As the analytics know it. */
  readonly key: string;
  readonly cards: readonly ActivityCardName[];
}

function keepShown(slides: readonly CardSlide[]): readonly CardSlide[] {
  return slides.filter(({ cards }) => cards.every(isShown));
}

export const MOBILE_SLIDES = keepShown([
  { key: 'Top Activity Card', cards: [AppsAndWebActivity] },
  { key: 'Blocked Web Activity Card', cards: [BlockedWebs] },
  { key: 'Youtube Activity Card', cards: [Youtube] },
  { key: 'Search Activity Card', cards: [Search] },
  { key: 'Calls and SMS Activity Card', cards: [CallsAndSms] },
]);

export const TABLET_SLIDES = keepShown([
  { key: 'Top Activity Card', cards: [AppsAndWebActivity, BlockedWebs] },
  { key: 'Youtube Activity Card', cards: [Search, Youtube] },
  { key: 'Calls and SMS Activity Card', cards: [CallsAndSms] },
]);

export const DESKTOP_CARDS = (
  [BlockedWebs, AppsAndWebActivity, Search, CallsAndSms, Youtube] as const
).filter(isShown);

interface ActivityCardProps {
  readonly name: ActivityCardName;
  readonly profileId: number;
}

export function ActivityCard({ name, profileId }: ActivityCardProps) {
  return name === Youtube ? (
    <YoutubeSummaryCard profileId={profileId} />
  ) : (
    <SummaryActivityCard type={name} profileId={profileId} />
  );
}
