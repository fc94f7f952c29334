/*
 * Frames an input with a label above and a support or error text below. Passwords go to
 * PasswordField, which adds an icon that switches between masked and plain text; other types go
 * straight to GroupedInput with the icon that chooseIcon picks. Both get the remaining props
 * through inputProps, from which error, disabled, className and testId are also read here to style
 * and mark the frame.
 */
import { useId, useState, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import type { FieldIconEvent } from './FieldActionIcon';
import { GroupedInput, type GroupedInputProps, type IconConfiguration } from './GroupedInput';
import { InfoFieldLabel, type InfoFieldLabelProps } from './InfoFieldLabel';
import { ShowIconWhen } from './showIconWhen';
import './TextField.css';

/**
 * Both none and hide mask the text; none lasts until the first press on the icon, so the presses
 * run none, show, hide, show.
 */
const PasswordVisibility = {
  none: 0,
  hide: 1,
  show: 2,
} as const;

type PasswordVisibility = (typeof PasswordVisibility)[keyof typeof PasswordVisibility];

export interface TextFieldProps extends Omit<GroupedInputProps, 'iconConfiguration'> {
  label?: ReactNode;
  /** Shows an alert icon in the field while it is in error. */
  showAlertOnError?: boolean;
  canBeCleared?: boolean;
  /** The text below the field, which is the error text while the field is in error. */
  supportTextConfiguration?: {
    text?: ReactNode;
    allowedLines?: InfoFieldLabelProps['allowedLines'];
  };
  /** Keeps room for one line below, so that the page does not move when an error shows. */
  keepErrorLabelArea?: boolean;
  size?: 'small' | 'regular';
  block?: boolean;
  textCentered?: boolean;
  parentTestId?: string;
}

export function TextField({
  type,
  value,
  label,
  showAlertOnError = false,
  canBeCleared = false,
  supportTextConfiguration,
  keepErrorLabelArea = true,
  size = 'regular',
  block = false,
  textCentered = false,
  parentTestId,
  onIconClick,
  ...inputProps
}: TextFieldProps) {
  const { id, name, placeholder, error = false, disabled, className = '', testId } = inputProps;
  // The name stands in for a missing id, so that the label can point at the input; two fields with
  // the same name on a page then need ids of their own.
  const inputId = id ?? name;
  const supportTextId = useId();
  // A support text takes the place of the caller's own aria-describedby, which is used only when
  // there is no text to point at.
  const describedBy = supportTextConfiguration?.text
    ? supportTextId
    : inputProps['aria-describedby'];

  return (
    <div
      className={kitClassNames(
        'rck-text-field',
        block && 'rck-text-field--block',
        error && 'rck-text-field--error',
        disabled && 'rck-text-field--disabled',
        !keepErrorLabelArea && 'rck-text-field--no-area-for-error',
        `rck-text-field--size-${size}`,
        textCentered && 'rck-text-field--text-centered',
        className,
      )}
      data-testid={parentTestId || kitTestId('TextField', testId)}
    >
      {label && (
        <label htmlFor={inputId} className="rck-text-field__label">
          {label}
        </label>
      )}
      {type === 'password' ? (
        <PasswordField
          {...inputProps}
          id={inputId}
          aria-describedby={describedBy}
          onIconClick={onIconClick}
        />
      ) : (
        <GroupedInput
          aria-label={type === 'search' && !label ? placeholder || kitLabels().search : undefined}
          {...inputProps}
          aria-describedby={describedBy}
          id={inputId}
          type={type}
          value={value}
          iconConfiguration={chooseIcon(showAlertOnError && error, canBeCleared)}
          onIconClick={onIconClick}
        />
      )}
      {supportTextConfiguration && (
        <InfoFieldLabel
          id={supportTextId}
          allowedLines={supportTextConfiguration.allowedLines}
          mode={error ? 'error' : 'info'}
          testId={name}
        >
          {supportTextConfiguration.text}
        </InfoFieldLabel>
      )}
    </div>
  );
}

function chooseIcon(showsAlert: boolean, canBeCleared: boolean): IconConfiguration | undefined {
  // The alert wins: a clearable field that also asks for the alert loses its clear icon while it
  // is in error.
  if (showsAlert) {
    return {
      showIconWhen: ShowIconWhen.onError,
      icon: <Icon type={IconType.exclamationCircle} family={IconFamily.regular} />,
    };
  }
  if (!canBeCleared) return undefined;
  return {
    showIconWhen: ShowIconWhen.edit,
    icon: <Icon type={IconType.times} family={IconFamily.regular} />,
    label: kitLabels().clear,
  };
}

/** Keeps the typed text to itself: only a `defaultValue` seeds it. */
function PasswordField({ onIconClick, ...inputProps }: GroupedInputProps) {
  const [visibility, setVisibility] = useState<PasswordVisibility>(PasswordVisibility.none);
  const isShown = visibility === PasswordVisibility.show;

  // The switch only queues a new state; the caller's handler runs in the same press, before the
  // field is rendered again.
  const toggle = (event: FieldIconEvent) => {
    setVisibility(isShown ? PasswordVisibility.hide : PasswordVisibility.show);
    onIconClick?.(event);
  };

  // The type, icon and press handler come after the spread, so a caller's props cannot replace
  // them, whereas the three typing settings before it can be overridden.
  return (
    <GroupedInput
      autoCapitalize="none"
      autoCorrect="off"
      spellCheck={false}
      {...inputProps}
      type={isShown ? 'text' : 'password'}
      iconConfiguration={{
        showIconWhen: ShowIconWhen.always,
        icon: <Icon type={isShown ? IconType.eyeSlash : IconType.eye} />,
        label: isShown ? kitLabels().hidePassword : kitLabels().showPassword,
      }}
      onIconClick={toggle}
    />
  );
}
