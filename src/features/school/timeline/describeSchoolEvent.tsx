/*
 * Turns an event into the icon and texts that a timeline row shows. describeSchoolEvent sorts
 * events into searches, websites or apps, and videos, and each branch starts from NOTHING_MORE and
 * overrides what it has. A caller thus finds every field filled in and can take an empty one as
 * nothing to show.
 */
import type { ReactElement } from 'react';
import { EVENT_ACTION_BLOCKED } from '~/config/codes/events';
import { extractDomain, haveSameDomain } from '~/config/text/domains';
import { translate } from '~/config/translate';
import { ActivityIcon } from '~/shell/icons/ActivityIcon';
import {
  AppActivityIcon,
  BlockedActivityIcon,
  GlobeActivityIcon,
  YoutubeActivityIcon,
} from '~/shell/icons/ActivityIcons';
import {
  isStudentSearchEvent,
  isStudentVideoEvent,
  STUDENT_SIGNATURE_BING,
  STUDENT_SIGNATURE_GOOGLE_SEARCH,
  STUDENT_SIGNATURE_YOUTUBE,
  type StudentEventRecord,
} from '~/state/school/timeline/studentEventRecord';
import bing from './bing.svg';
import google from './google.svg';

interface SchoolEventTexts {
  readonly icon: ReactElement;
  readonly title: string;
  /** What kind of website it was. */
  readonly tags: readonly string[];
  readonly searchTerms: string;
  /** The still of a video. */
  readonly thumbnail: string;
}

const NOTHING_MORE = { tags: [], searchTerms: '', thumbnail: '' } as const;

const globe = <GlobeActivityIcon color="primary" />;
const youtube = <YoutubeActivityIcon />;

function logo(src: string) {
  return (
    <ActivityIcon looks={['event']}>
      <img src={src} alt="" width={20} height={20} />
    </ActivityIcon>
  );
}

/**
 * Looked up with a signature name in lower case, so the keys have to be in lower case too.
 */
const SEARCH_ENGINES: ReadonlyMap<string, readonly [name: string, icon: ReactElement]> = new Map([
  [STUDENT_SIGNATURE_GOOGLE_SEARCH, ['Google', logo(google)]],
  [STUDENT_SIGNATURE_YOUTUBE, ['Youtube', youtube]],
  [STUDENT_SIGNATURE_BING, ['Bing', logo(bing)]],
]);

export function isBlockedAtSchool({ action }: StudentEventRecord): boolean {
  return action === EVENT_ACTION_BLOCKED;
}

function describeSearch({ searchTerms, signatureName }: StudentEventRecord): SchoolEventTexts {
  // A missing or unknown name finds no entry, which leads to the globe and the plain 'Web search'
  // title.
  const engine = SEARCH_ENGINES.get((signatureName ?? '').toLowerCase());
  const [searchEngineName, icon] = engine ?? ['', globe];
  return {
    ...NOTHING_MORE,
    icon,
    title: searchEngineName
      ? translate('{{searchEngineName}} search', { searchEngineName })
      : translate('Web search'),
    searchTerms: searchTerms ?? '',
  };
}

function getWebIcon(event: StudentEventRecord): ReactElement {
  // An app's own icon comes before the blocked sign, so a blocked app that has one doesn't show
  // the sign. Without an icon it is treated like a website.
  if (event.signatureIdentifiedAsApp && event.icon) return <AppActivityIcon src={event.icon} />;
  return isBlockedAtSchool(event) ? <BlockedActivityIcon color="danger" /> : globe;
}

function describeWebsite(event: StudentEventRecord): SchoolEventTexts {
  const { categoryName, signatureIdentifiedAsApp, signatureName, urls } = event;
  const icon = getWebIcon(event);
  const name = signatureName ?? '';
  if (signatureIdentifiedAsApp) return { ...NOTHING_MORE, icon, title: name };
  const isOneSite = haveSameDomain(urls);
  // For one site the domain is the title and the name becomes a tag; otherwise the name is in the
  // title and isn't repeated. If category and name are both 'Games', the Set below leaves one tag,
  // as the row uses tags for keys.
  const tags = [categoryName ?? '', isOneSite ? name : ''].filter((tag) => tag !== '');
  return {
    ...NOTHING_MORE,
    icon,
    title: isOneSite
      ? extractDomain(urls[0] ?? '')
      : translate('{{signatureName}} websites', { signatureName: name }),
    tags: [...new Set(tags)],
  };
}

/** How something that a child did on a school device reads in the timeline. */
export function describeSchoolEvent(event: StudentEventRecord): SchoolEventTexts {
  // Comes first, so an event that passes both tests reads as a search.
  if (isStudentSearchEvent(event)) return describeSearch(event);
  if (!isStudentVideoEvent(event)) return describeWebsite(event);
  const { thumbnail, title } = event;
  return {
    ...NOTHING_MORE,
    icon: youtube,
    title: title || translate('Title unavailable'),
    thumbnail: thumbnail ?? '',
  };
}
