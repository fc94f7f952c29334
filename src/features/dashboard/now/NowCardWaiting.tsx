/*
 * Provides what stands in place of the card while it cannot be shown: a placeholder during loading
 * and a message after a failure. Both use the shared frame in its plain form, and UnifiedNowCard
 * chooses between them.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { PlaceholderText, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { NowCardFrame, NowCardTexts } from './NowCardFrame';
import './NowCardWaiting.css';

interface NowCardLoadingCardProps {
  /** Texts alone will come, as when nothing protects the child any more. */
  readonly hasOnlyTexts?: boolean;
}

/** Takes the room of the card that comes. */
export function NowCardLoadingCard({ hasOnlyTexts = false }: NowCardLoadingCardProps) {
  // With texts alone to come, the placeholder draws two lines under the title instead of one and
  // gets an extra class.
  return (
    <NowCardFrame
      type={ColorType.white}
      isPlain
      className={kitClassNames(
        'par-unified-now-card--loading',
        hasOnlyTexts && 'par-unified-now-card--only-texts',
      )}
    >
      <LoadingStatus />
      <Placeholders className="par-unified-now-card__placeholders">
        <PlaceholderText type="title" />
        <PlaceholderText lines={hasOnlyTexts ? 2 : 1} />
      </Placeholders>
    </NowCardFrame>
  );
}

/** Stands in a region that is read out. */
export function NowCardErrorCard({ onRetry }: { readonly onRetry?: () => void }) {
  // The subtitle and the button exclude each other: with onRetry there is a button to try again,
  // without it the reader is asked to refresh the page. The texts are not live themselves, because
  // the surrounding region already announces them and a second one could repeat the message.
  return (
    <NowCardFrame type={ColorType.warning} isPlain className="par-unified-now-card--yellow">
      <NowCardTexts
        icon={IconType.exclamationTriangle}
        title={translate('Something went wrong')}
        subtitle={onRetry ? undefined : translate('Please refresh the page')}
        isLive={false}
      />
      {onRetry && (
        <Button buttonType={ButtonType.secondary} size={ButtonSize.small} onClick={onRetry}>
          {translate('Try again')}
        </Button>
      )}
    </NowCardFrame>
  );
}
