/*
 * Draws a step's one full-width button, which can't be pressed while it is disabled or loading.
 */
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';

interface ButtonFooterProps {
  readonly text: string;
  readonly onClick: () => void;
  readonly disabled?: boolean;
  readonly loading?: boolean;
  readonly testId?: string;
}

/** The one way on from a step. */
export function ButtonFooter({
  text,
  onClick,
  disabled = false,
  loading = false,
  testId,
}: ButtonFooterProps) {
  // The arrow drops the click event, so onClick runs without arguments.
  return (
    <Button
      block
      size={ButtonSize.medium}
      disabled={disabled || loading}
      loading={loading}
      onClick={() => onClick()}
      testId={testId && `${testId}-button`}
    >
      {text}
    </Button>
  );
}
