/*
 * Shows a campaign from the service as a bar across the top that is one button as a whole. Texts
 * go through a translation lookup for the current locale, and a press follows the campaign's link
 * in the way that suits its kind.
 */
import { isDaduvazUzaUrl } from '~/config/deepLinks';
import { getLocale, lookupTranslation } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { isIconType } from '~/kit/cards/isIconType';
import type { TopbarCampaignAction } from '~/state/account/promotions/campaignRecord';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { deepLinkReceived } from '~/state/navigation/deepLinks/deepLink';
import { isPathInApp } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { isServiceLinkSafe, openExternal } from '~/state/navigation/openers/outside';
import { linkLike, SeasonalTopBar } from './SeasonalTopBar';

/**
 * The inner group makes split keep the linked words: "See {1}more{/1} here" gives "See ", "more"
 * and " here". An unclosed tag doesn't match, so the text stays in one piece.
 */
const LINK = /\{1\}(.*?)\{\/1\}/;

function lookup(text: string | null): string {
  return lookupTranslation(text ?? '', getLocale());
}

/** Written by the service, so a tag that it got wrong must show as it is and break nothing. */
function formatDescription(description: string | null) {
  const [before = '', link, after] = lookup(description).split(LINK);
  return (
    <>
      {before}
      {link && linkLike(link)}
      {after}
    </>
  );
}

interface CampaignTopBarProps {
  readonly campaign: TopbarCampaignAction;
}

/** What the service has to say to the parents, with a link to more. */
export function CampaignTopBar({ campaign }: CampaignTopBarProps) {
  const dispatch = useAppDispatch();
  const { bgColor, highlightColor, textColor, title, description, link } = campaign;
  const icon = `fa-${campaign.icon}`;
  // The first match decides: a path in the app, then a deep link, then an outside address that
  // passes the check. With no link, or one that fits none of these, the press does nothing.
  const follow = () => {
    if (isPathInApp(link)) dispatch(goTo(link));
    // In the phone's browser, nobody is signed in.
    else if (link && isDaduvazUzaUrl(link)) dispatch(deepLinkReceived(link));
    else if (link && isServiceLinkSafe(link)) dispatch(openExternal(link));
  };
  // The icon's name comes from the service, so one that the kit doesn't know is dropped.
  return (
    <SeasonalTopBar
      bgColor={bgColor ?? undefined}
      highlightColor={highlightColor ?? undefined}
      textColorVariant={textColor ?? undefined}
      title={lookup(title)}
      description={formatDescription(description)}
      icon={isIconType(icon) ? icon : undefined}
      testId="Seasonal-Top-Bar-Id"
      renderHost={(className, content) => (
        <TransparentButton className={className} onClick={follow}>
          {content}
        </TransparentButton>
      )}
    />
  );
}
