import type { NavSection } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';

interface NavSectionItem {
  readonly key: NavSection;
  readonly icon: IconType;
  readonly title: string;
}

/** The sections of a child's pages, in the order in which every menu shows them. */
export function getNavSectionItems(): readonly NavSectionItem[] {
  return [
    { key: 'dashboard', icon: IconType.circleO, title: translate('Summary') },
    { key: 'timeline', icon: IconType.listTimeline, title: translate('Activity Timeline') },
    { key: 'rules', icon: IconType.grid2, title: translate('Rules') },
    { key: 'more', icon: IconType.bars, title: translate('More') },
  ];
}
