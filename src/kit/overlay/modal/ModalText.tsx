import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import type { SpacingStep } from '~/kit/layout/layoutValues.generated';
import { Text } from '~/kit/text/Text';

interface ModalTextProps {
  textAlign?: 'center' | 'left';
  marginBottom?: SpacingStep;
  className?: string;
  children?: ReactNode;
}

export function ModalText({
  textAlign = 'center',
  marginBottom = '16',
  className,
  children,
}: ModalTextProps) {
  return (
    <Text
      variant="body-1-regular"
      renderAs="p"
      align={textAlign}
      marginBottom={marginBottom}
      className={kitClassNames(
        'rck-modal__text',
        `rck-modal__text--${textAlign}`,
        `rck-modal__text--mbottom-${marginBottom}`,
        className,
      )}
    >
      {children}
    </Text>
  );
}
