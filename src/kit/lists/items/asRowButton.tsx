import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';

/** For a grid box's `renderAs`: the box itself becomes the button, so its cells keep their places. */
export function asRowButton(
  onClick: TransparentButtonProps['onClick'],
  disabled?: boolean,
  href?: string,
) {
  return (box: TransparentButtonProps) => (
    <TransparentButton
      {...box}
      // The row around it carries the test id.
      data-testid={undefined}
      href={href}
      onClick={onClick}
      disabled={disabled}
    />
  );
}
