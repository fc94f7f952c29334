/*
 * Turns an alert's severity number into a gray tag, whose text and class both come from the level
 * found for that number.
 */
import { ColorType } from '~/kit/base/colorType';
import { Tag, type TagProps } from '~/kit/icons/Tag';
import type { IconType } from '~/kit/icons/iconType';
import { getSeverityLabel, getSeverityLevel } from '~/state/alerts/severity';
import './AlertSeverityLabel.css';

interface AlertSeverityLabelProps extends Pick<TagProps, 'size'> {
  readonly severity: number | null | undefined;
  readonly leftIcon?: IconType;
}

export function AlertSeverityLabel({ severity, leftIcon, size }: AlertSeverityLabelProps) {
  const level = getSeverityLevel(severity);
  // A severity without a level leaves no tag at all, so callers can pass null or undefined.
  if (!level) return null;
  return (
    <Tag
      text={getSeverityLabel(level)}
      type={ColorType.gray}
      variant="squared"
      size={size}
      invertColor
      iconType={leftIcon}
      className={`par-alert-severity-label--${level}`}
      testId="AlertSeverityLabel"
    />
  );
}
