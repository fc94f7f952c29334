import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import errorIllustration from '~/shell/illustrations/error.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';

interface ErrorScreenProps {
  /** What did not load, and that the rules keep running where that is so. */
  readonly text: ReactNode;
  readonly title?: ReactNode;
  readonly onRetry?: () => void;
  readonly testId?: string;
}

/** Stands where something could not be loaded: it must never look as if there was nothing. */
export function ErrorScreen({ text, title, onRetry, testId }: ErrorScreenProps) {
  return (
    <div role="alert">
      <EmptyScreen
        illustration={errorIllustration}
        title={title ?? translate('Something went wrong')}
        text={text}
        testId={testId}
        button={
          onRetry && (
            <Button buttonType={ButtonType.secondary} onClick={onRetry}>
              {translate('Try again')}
            </Button>
          )
        }
      />
    </div>
  );
}
