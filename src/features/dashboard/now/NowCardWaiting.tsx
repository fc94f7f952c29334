import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { PlaceholderText, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { NowCardFrame, NowCardTexts } from './NowCardFrame';
import './NowCardWaiting.css';

/** Takes the room of the card that comes. */
export function NowCardLoadingCard() {
  return (
    <NowCardFrame type={ColorType.white} isPlain className="par-unified-now-card--loading">
      <LoadingStatus />
      <Placeholders className="par-unified-now-card__placeholders">
        <PlaceholderText type="title" />
        <PlaceholderText />
      </Placeholders>
    </NowCardFrame>
  );
}

/** Stands in a region that is read out. */
export function NowCardErrorCard({ onRetry }: { readonly onRetry?: () => void }) {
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
