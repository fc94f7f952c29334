/*
 * Draws the back and close buttons of an action sheet from what the context offers. The dialog
 * renders it ahead of its children, so callers set it up through the context rather than by
 * placing it. An empty full-width Layout between the buttons takes up the free room, which keeps a
 * lone close button at the end of the row.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { Layout } from '~/kit/layout/Layout';
import { useActionSheet } from './actionSheetContext';
import { kitLabels } from '~/kit/base/kitLabels';

interface ActionSheetHeaderProps {
  className?: string;
  testId?: string;
}

/** The dialog's own row of controls. */
export function ActionSheetHeader({ className, testId }: ActionSheetHeaderProps) {
  // Kept whole because the two optional button labels are read from it further down.
  const sheet = useActionSheet();
  // onGoBack is wrapped so that it gets no arguments, while handleClose is passed to the button as
  // it is. The presence of onGoBack also decides whether the back button shows.
  const { onGoBack, showCloseIcon, handleClose } = sheet;
  // Fallback texts, used for a button whose own label is missing from the context.
  const labels = kitLabels();

  // Without either control nothing is rendered, so the row's margins leave no gap above the
  // content. An undefined showCloseIcon counts as off.
  if (!onGoBack && !showCloseIcon) return null;
  return (
    <FlexLayout
      mainaxis="row"
      mainaxisAlignment="space-between"
      crossaxisAlignment="center"
      marginX="16"
      marginTop="16"
      className={kitClassNames('rck-action-sheet__header', className)}
      data-testid={kitTestId('ActionSheetHeader', testId)}
    >
      {onGoBack && (
        <Layout position="relative" left={-8} testId={kitTestId('ActionSheetHeader', 'go-back')}>
          <IconButton
            aria-label={sheet.onGoBackAriaLabel ?? labels.back}
            onClick={() => onGoBack()}
          >
            <Icon type={IconType.arrowLeft} size={IconSize.lg} square />
          </IconButton>
        </Layout>
      )}
      <Layout width="100%" />
      {showCloseIcon && (
        <Layout position="relative" right={-8} testId={kitTestId('ActionSheetHeader', 'close')}>
          <IconButton aria-label={sheet.onCloseAriaLabel ?? labels.close} onClick={handleClose}>
            <Icon type={IconType.xmark} size={IconSize.lg} square />
          </IconButton>
        </Layout>
      )}
    </FlexLayout>
  );
}
