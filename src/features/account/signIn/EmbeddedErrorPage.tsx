/*
 * Shows a final error card with a title, an advice and a button to close. The reason in the
 * address's query picks the texts, and the title serves both as the heading and as the document's
 * title. Once mounted, the page reports that the initial loading is over.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { SingleCardLayout } from '~/shell/layouts/standalone/SingleCardLayout';
import { useDocumentTitle } from '~/shell/layouts/usePageTitle';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { finishLoadingInitialData } from '~/state/session/boot/loadingThunks';
import './EmbeddedErrorPage.css';

/**
 * Only the exact reason 'logout' gets the text that suggests another try. Any other value, and
 * null when the query has none, gets the general text that also mentions contacting support. The
 * order in the pair is fixed: title first, then text.
 */
function getTexts(reason: string | null): readonly [title: string, text: string] {
  return reason === 'logout'
    ? [
        translate("Something went wrong. Let's try that again"),
        translate('Please try again later.'),
      ]
    : [translate('Something went wrong'), translate('Please try again later or contact us.')];
}

/** Ends the road inside another app, which alone can sign the parent in again. */
export function Page() {
  const dispatch = useAppDispatch();
  const reason = useSelector((state: RootState) => getQueryParam(state, 'reason'));
  // This runs after the first render has been committed, so the card is already in place when
  // loading is declared finished. The dispatch function stays the same between renders, so later
  // renders do not repeat it.
  useEffect(() => {
    dispatch(finishLoadingInitialData());
  }, [dispatch]);
  const [title, text] = getTexts(reason);
  useDocumentTitle(title);

  return (
    <SingleCardLayout>
      <main className="par-embedded-error">
        <Icon
          type={IconType.exclamationTriangle}
          size={IconSize.x3}
          className="par-embedded-error__icon"
        />
        <Text variant="title-2-semibold" color="neutral-500" renderAs="h1">
          {title}
        </Text>
        <Text renderAs="p">{text}</Text>
        {/* The app around this one may hear the click and close the view. */}
        <Button size={ButtonSize.medium} className="par-embedded-error__button">
          {translate('Close')}
        </Button>
      </main>
    </SingleCardLayout>
  );
}
