/*
 * Fills the summary of an app with its platform, age rating and category. It takes what it needs
 * out of the insights record and leaves the layout of icon and name to AppSummary.
 */
import type { RefObject } from 'react';
import { PLATFORM_UNKNOWN } from '~/config/codes/devices';
import { resolveS3Url } from '~/config/values';
import { ColorType } from '~/kit/base/colorType';
import { Tag } from '~/kit/icons/Tag';
import { AppCardSubtitle } from '~/shell/apps/AppCardSubtitle';
import type { AppDetailsRecord } from '~/state/activity/appInsights/appDetailsRecord';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';
import { AppSummary } from './AppSummary';

interface AppInsightsHeaderProps {
  readonly appInsight: AppDetailsRecord;
  /**
   * Without a category the tag is left out.
   */
  readonly category: AppCategoryRecord | undefined;
  /**
   * Ends up on the element that shows the name, so whoever made the ref can find that element on
   * the page.
   */
  readonly appNameRef: RefObject<HTMLDivElement | null>;
  /** What a school saw may have run on any platform. */
  readonly isSearchResult: boolean;
}

export function AppInsightsHeader({
  appInsight: { prettyName, fileIconUrl, platform, ageRating },
  category,
  appNameRef,
  isSearchResult,
}: AppInsightsHeaderProps) {
  // A search result hands on the unknown platform even if the record names one, while its age
  // rating is still shown.
  return (
    <AppSummary name={prettyName} iconUrl={fileIconUrl} nameRef={appNameRef}>
      <AppCardSubtitle
        app={{ platform: isSearchResult ? PLATFORM_UNKNOWN : platform, ageRating }}
      />
      {category && (
        <Tag
          variant="rounded"
          type={ColorType.secondary}
          text={category.name}
          imageSrc={resolveS3Url(category.icon) ?? undefined}
          className="par-app-insights__category"
        />
      )}
    </AppSummary>
  );
}
