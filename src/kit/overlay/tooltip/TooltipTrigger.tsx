import { Children, cloneElement, useMemo, type ReactElement, type Ref } from 'react';
import { mergeProps } from 'react-aria/mergeProps';
import { mergeRefs } from 'react-aria/mergeRefs';
import { kitClassNames } from '~/kit/base/classNames';

interface TooltipTriggerProps {
  /** Handlers and description of the trigger. */
  bindings: object;
  /** Measured by the positioning. */
  anchorRef: (element: HTMLElement | null) => void;
  isWrapped: boolean;
  className?: string;
  children?: ReactElement | null;
}

type Trigger = ReactElement<{ ref?: Ref<HTMLElement> }>;

function BareTrigger({ bindings, anchorRef, trigger }: TooltipTriggerProps & { trigger: Trigger }) {
  const ownRef = trigger.props.ref;
  const ref = useMemo(() => mergeRefs(anchorRef, ownRef), [anchorRef, ownRef]);
  return cloneElement(trigger, { ...mergeProps(trigger.props, bindings), ref });
}

export function TooltipTrigger(props: TooltipTriggerProps) {
  const { bindings, anchorRef, isWrapped, className, children } = props;

  if (!isWrapped) {
    return children && <BareTrigger {...props} trigger={Children.only(children) as Trigger} />;
  }
  return (
    <div
      {...bindings}
      ref={anchorRef}
      tabIndex={-1}
      className={kitClassNames('rck-tooltip__trigger', className)}
    >
      {children}
    </div>
  );
}
