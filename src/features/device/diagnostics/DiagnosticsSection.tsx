import { useId, type ReactNode } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { TextField, type TextFieldProps } from '~/kit/inputs/TextField';
import { Text } from '~/kit/text/Text';

interface DiagnosticsSectionProps {
  readonly title: string;
  readonly children: ReactNode;
}

export function DiagnosticsSection({ title, children }: DiagnosticsSectionProps) {
  const id = useId();
  return (
    <section aria-labelledby={id} className="par-diagnostics__section">
      <Text id={id} variant="title-3-semibold" renderAs="h2">
        {title}
      </Text>
      {children}
    </section>
  );
}

interface DiagnosticsActionProps {
  readonly onClick: () => void;
  readonly children: string;
}

export function DiagnosticsAction({ onClick, children }: DiagnosticsActionProps) {
  return (
    <Button buttonType={ButtonType.secondary} size={ButtonSize.medium} onClick={onClick}>
      {children}
    </Button>
  );
}

interface DiagnosticsFieldProps extends Omit<TextFieldProps, 'onChange'> {
  readonly onChange: (text: string) => void;
}

export function DiagnosticsField({ onChange, ...field }: DiagnosticsFieldProps) {
  return (
    <TextField
      {...field}
      block
      keepErrorLabelArea={false}
      onChange={(_event, text) => onChange(text)}
    />
  );
}
