/*
 * Draws one line of text around an input: help above, help below or the error message. The outer
 * element carries the id that the input's aria attributes refer to, and the inner text is drawn
 * only when there is content. The error status adds the colour, the icon and the live region.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { partTestId, type FormTestElement, type FormTestProps } from './formTestData';

interface FormItemTextProps extends FormTestProps {
  /**
   * Must match the ids that helpTextIds and BaseInput build from fieldName, or the input's
   * description points nowhere.
   */
  id?: string;
  position?: 'above' | 'below';
  status?: 'error';
  /** Still read out by assistive technology. */
  hideVisually?: boolean;
  testElement?: FormTestElement;
  /**
   * Names the error icon for its test id; it has no effect without the error status.
   */
  testSubElement?: FormTestElement;
  children?: ReactNode;
}

export function FormItemText({
  id,
  position = 'below',
  status,
  hideVisually = false,
  testElement,
  testSubElement,
  children,
  ...testProps
}: FormItemTextProps) {
  const isError = status === 'error';

  // The container stays in the document even when it is empty or visually hidden. Its id therefore
  // remains valid, and a message that arrives later changes a live region that already exists.
  return (
    <div
      id={id}
      className={kitClassNames(
        'rck-form-item__text',
        'rck-form-item-text',
        `rck-form-item-text--position-${position}`,
        status && `rck-form-item-text--status-${status}`,
        hideVisually && 'rck-screen-reader-text',
      )}
      aria-live={isError ? 'polite' : undefined}
      data-testid={partTestId(testProps, testElement)}
    >
      {children && (
        <Text
          variant="body-2-regular"
          color={isError ? 'error-500' : 'neutral-500'}
          marginBottom="0"
          renderAs="p"
        >
          {isError && (
            <Icon
              type={IconType.exclamationCircle}
              color={IconColor.error}
              size={IconSize.regular}
              family={IconFamily.solid}
              className="rck-form-item-text__icon rck-form-item-text__icon--status-error"
              parentTestId={partTestId(testProps, testSubElement)}
            />
          )}
          {children}
        </Text>
      )}
    </div>
  );
}
