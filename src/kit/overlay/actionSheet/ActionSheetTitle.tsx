/*
 * Renders the sheet's title as a centred header, with optional content above it. Mounting it also
 * names the dialog: the id on the text is registered in the context, where the dialog reads it for
 * aria-labelledby. Unmounting takes the name away again.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { Text } from '~/kit/text/Text';
import { useActionSheetTitleId } from './actionSheetContext';

interface ActionSheetTitleProps {
  title?: ReactNode;
  /**
   * When present, the title text below gets a top margin of '8'; otherwise it gets none.
   */
  beforeTitle?: ReactNode;
  paddingBottom?: SpacingStep;
  className?: string;
  testId?: string;
}

export function ActionSheetTitle({
  title,
  beforeTitle,
  paddingBottom = '24',
  className,
  testId,
}: ActionSheetTitleProps) {
  // This id must stay on the title's Text, because the dialog's aria-labelledby points to that
  // element.
  const titleId = useActionSheetTitleId();

  return (
    <FlexLayout
      renderAs="header"
      mainaxis="column"
      mainaxisAlignment="center"
      crossaxisAlignment="center"
      paddingTop="24"
      paddingX="16"
      paddingBottom={paddingBottom}
      className={kitClassNames('rck-action-sheet__title', className)}
      testId={kitTestId('ActionSheetHeader', testId)}
    >
      {beforeTitle}
      <Text
        id={titleId}
        variant="body-1-semibold"
        align="center"
        marginTop={beforeTitle ? '8' : undefined}
      >
        {title}
      </Text>
    </FlexLayout>
  );
}
