import { useId, type ReactElement, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Card } from '~/kit/cards/Card';
import { CardActionTitle } from '~/kit/cards/CardActionTitle';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import { CardFailure } from '~/shell/widgets/loading/CardFailure';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import './SummaryCard.css';

interface SummaryCardProps {
  readonly title: string;
  /** Before the title; where it stands, the header's colour is its own. */
  readonly icon?: ReactNode;
  readonly headerColor?: 'default' | 'error';
  readonly onInfo?: () => void;
  readonly infoTestId?: string;
  /** Where the information is otherwise, which then follows the title. */
  readonly tabs?: ReactElement | undefined;
  readonly status: LoadStatus;
  /** What is there stays while it loads anew, and also when that fails. */
  readonly hasData?: boolean;
  /** Grey shapes where the content will be. */
  readonly placeholder: ReactNode;
  readonly onRetry: () => void;
  /** Given when all has arrived and there is nothing: what stands in place of the content. */
  readonly empty?: { readonly icon: ReactNode; readonly text: ReactNode } | undefined;
  /** Opens the whole of what the card shows a part of. */
  readonly onSeeMore?: (() => void) | undefined;
  readonly seeMoreText?: string;
  readonly testId?: string;
  readonly children?: ReactNode;
}

/** The frame of every card of the activity summary. One that fails says so and leaves the others be. */
export function SummaryCard({
  title,
  icon,
  headerColor = 'default',
  onInfo,
  infoTestId,
  tabs,
  status,
  hasData = false,
  placeholder,
  onRetry,
  empty,
  onSeeMore,
  seeMoreText = translate('See more'),
  testId,
  children,
}: SummaryCardProps) {
  const titleId = useId();
  const errorText = translate("{{activityTitle}} couldn't load", { activityTitle: title });
  const info = onInfo && (
    <TransparentButton aria-label={translate('More info')} testId={infoTestId} onClick={onInfo}>
      <Icon type={IconType.infoCircle} size={IconSize.lg} />
    </TransparentButton>
  );

  return (
    // Buttons are called alike on every card: the section says whose they are.
    <section aria-labelledby={titleId} className="par-summary-card" data-testid={testId}>
      <Card
        type={ColorType.white}
        fullWidth
        className="par-summary-card__card"
        header={{
          type: headerColor === 'error' ? ColorType.error : ColorType.default,
          title: (
            <CardActionTitle>
              {icon}
              <h3 id={titleId} className="par-summary-card__title">
                {title}
              </h3>
              {tabs && info}
            </CardActionTitle>
          ),
          ...((tabs ?? info) && { actionElement: tabs ?? info }),
        }}
        {...(onSeeMore && {
          footer: { actionElement: seeMoreText, onClickAction: () => onSeeMore() },
        })}
      >
        <LoadFrame
          size="card"
          className="par-summary-card__content"
          status={status}
          hasData={hasData}
          placeholder={placeholder}
          errorText={errorText}
          onRetry={onRetry}
        >
          {empty ? (
            <EmptyPlaceholder
              icon={empty.icon}
              text={empty.text}
              centered
              fillAvailableSpace
              smallText
              maxWidth="75%"
            />
          ) : (
            <ScreenBoundary
              // What comes anew gets another chance.
              resetKey={String(status)}
              renderFailure={(drawAgain) => (
                <CardFailure
                  text={errorText}
                  onRetry={() => {
                    onRetry();
                    drawAgain();
                  }}
                />
              )}
            >
              {children}
            </ScreenBoundary>
          )}
        </LoadFrame>
      </Card>
    </section>
  );
}
