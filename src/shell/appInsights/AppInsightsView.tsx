/*
 * Lays out the drawer for the insights of one app: a header with the way out, a title, and a frame
 * that deals with loading and errors. Inside the frame stands either the content for the record or
 * a placeholder for an app without one. A single ref links the header to the name within the
 * content.
 */
import { useRef } from 'react';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { NoDataIcon } from '~/shell/icons/NoDataIcon';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { ScrolledDrawerHeader } from '~/shell/scroll/ScrolledDrawerHeader';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows, PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import type { AppDetailsRecord } from '~/state/activity/appInsights/appDetailsRecord';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';
import { AppInsightsContent } from './AppInsightsContent';
import type { AppInsightsTrackingData } from './appInsightsTracking';
import './AppInsights.css';

export interface AppInsightsViewProps {
  readonly status: LoadStatus;
  /**
   * Without a record the header has no title and the placeholder takes the place of the content.
   */
  readonly appInsight: AppDetailsRecord | undefined;
  readonly category: AppCategoryRecord | undefined;
  /**
   * Handed on to the content, as are category and trackingData.
   */
  readonly isSearchResult: boolean;
  readonly trackingData: AppInsightsTrackingData;
  /**
   * Serves both as the way back and as the way to close, whichever the header offers.
   */
  readonly onGoBack: () => void;
  /** Without it, another try would not help. */
  readonly onRetry?: (() => void) | undefined;
  /** As a step among others, it leads back on wide screens too. */
  readonly showAlwaysBack?: boolean | undefined;
}

/** The insights of an app, with the header that leads out of them. Stands in a `DrawerContainer`. */
export function AppInsightsView({
  status,
  onGoBack,
  onRetry,
  showAlwaysBack = false,
  ...content
}: AppInsightsViewProps) {
  // Decides between the two ways out: a wide screen gets onClose, unless showAlwaysBack is set; a
  // narrow one gets onGoBack. The header receives just one of them.
  const { isDesktop } = useScreenSize();
  const { appInsight } = content;
  const appName = appInsight?.prettyName;
  // Filled by the content once it shows the name. It is created here because the header, which
  // stands outside the content, needs it too.
  const appNameRef = useRef<HTMLDivElement>(null);

  // The content is keyed by package name, so another app mounts it afresh and no state inside it
  // carries over from the app before. onRetry is spread in so that the prop is absent, not
  // undefined, where trying again is of no use.
  return (
    <>
      <ScrolledDrawerHeader
        title={appName}
        titleRef={appNameRef}
        watch={[appInsight?.packageName, appName]}
        {...(isDesktop && !showAlwaysBack ? { onClose: onGoBack } : { onGoBack })}
      />
      <DrawerBody>
        <DrawerTitle title={translate('Insights')} titleRenderAs="h1" marginBottom="24" />
        <LoadFrame
          status={status}
          hasData={appInsight !== undefined}
          placeholder={
            <>
              <PlaceholderRows count={1} discSize={64} />
              <br />
              <PlaceholderText lines={3} />
            </>
          }
          errorText={translate('The insights of this app could not be loaded.')}
          {...(onRetry && { onRetry })}
        >
          {appInsight ? (
            <AppInsightsContent
              key={appInsight.packageName}
              {...content}
              appInsight={appInsight}
              appNameRef={appNameRef}
            />
          ) : (
            <EmptyPlaceholder
              centered
              smallText
              icon={<NoDataIcon />}
              text={translate(
                "It looks like we don't have a review or description for this app yet.",
              )}
            />
          )}
        </LoadFrame>
      </DrawerBody>
    </>
  );
}
