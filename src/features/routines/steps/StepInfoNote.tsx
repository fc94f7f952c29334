/*
 * Shows a short hint as an icon in the secondary colour next to small text, which can be any node
 * and not just a string.
 */
import type { ReactNode } from 'react';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, type IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './StepInfoNote.css';

interface StepInfoNoteProps {
  readonly icon: IconType;
  readonly text: ReactNode;
  readonly testId?: string;
}

/** Something good to know, above the button of a step. */
export function StepInfoNote({ icon, text, testId }: StepInfoNoteProps) {
  return (
    <div className="par-step-info-note" data-testid={testId}>
      <Icon type={icon} color={IconColor.secondary} />
      <Text variant="caption-1-regular">{text}</Text>
    </div>
  );
}
