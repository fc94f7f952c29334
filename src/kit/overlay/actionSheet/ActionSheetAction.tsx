/*
 * Draws a full-width button that closes the surrounding sheet after its own handler has run.
 */
import { Button, type ButtonProps } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { useActionSheet } from './actionSheetContext';

export function ActionSheetAction({
  size = ButtonSize.large,
  buttonType = ButtonType.plain,
  onClick,
  ...buttonProps
}: ButtonProps) {
  const { handleClose } = useActionSheet();

  return (
    <Button
      block
      {...buttonProps}
      size={size}
      buttonType={buttonType}
      onClick={(event) => {
        // If the handler throws, the sheet stays open. A promise it returns is not awaited.
        onClick?.(event);
        handleClose();
      }}
    />
  );
}
