/*
 * Opens a floating dialog beside a trigger button, while the caller owns the open state. The root
 * shares that state and the trigger element through context: Trigger registers its element and
 * asks for a toggle, and Dialog reads both to mount, place and close its box. Changes go out
 * through onOpenChange, so nothing opens or closes until the caller passes a new isOpen.
 */
import {
  offset as offsetBy,
  flip,
  shift,
  useFloating,
  type Placement,
} from '@floating-ui/react-dom';
import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
  type AriaAttributes,
  type ReactNode,
} from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Layout } from '~/kit/layout/Layout';
import type { SpacingProps } from '~/kit/layout/spacing';
import { AutoPortal } from '~/kit/overlay/AutoPortal';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { useOutsidePress } from '~/kit/overlay/dropdown/useOutsidePress';
import './ExperimentalDropdown.css';

interface OpenState {
  readonly isOpen: boolean;
  readonly onOpenChange: (isOpen: boolean) => void;
}

interface DropdownContextValue extends OpenState {
  readonly trigger: HTMLElement | null;
  readonly setTrigger: (element: HTMLElement | null) => void;
}

/**
 * Null stands for no provider above, which useDropdown turns into an error.
 */
const DropdownContext = createContext<DropdownContextValue | null>(null);

function useDropdown(): DropdownContextValue {
  const context = useContext(DropdownContext);
  if (!context) throw new Error('Trigger and Dialog must be used within an ExperimentalDropdown');
  return context;
}

interface ExperimentalDropdownProps extends OpenState {
  readonly children: ReactNode;
}

/** A button with a box of any content that opens beside it. */
export function ExperimentalDropdown({
  isOpen,
  onOpenChange,
  children,
}: ExperimentalDropdownProps) {
  // Kept in state rather than in a ref, so that the mounted button causes a render in which the
  // dialog has an element to be placed against.
  const [trigger, setTrigger] = useState<HTMLElement | null>(null);
  // Consumers draw again whenever this object changes, so it is rebuilt only for a new open state,
  // handler or trigger.
  const context = useMemo(
    () => ({ isOpen, onOpenChange, trigger, setTrigger }),
    [isOpen, onOpenChange, trigger],
  );
  return <DropdownContext value={context}>{children}</DropdownContext>;
}

interface TriggerProps extends AriaAttributes {
  readonly className?: string;
  readonly children: ReactNode;
}

/**
 * The caller's aria attributes are spread first, so the aria-haspopup and aria-expanded set here
 * win over them.
 */
function Trigger({ className, children, ...aria }: TriggerProps) {
  const { isOpen, onOpenChange, setTrigger } = useDropdown();
  return (
    <TransparentButton
      {...aria}
      ref={setTrigger}
      aria-haspopup="dialog"
      aria-expanded={isOpen}
      className={kitClassNames('par-dropdown-experimental__trigger', className)}
      onClick={() => onOpenChange(!isOpen)}
    >
      {children}
    </TransparentButton>
  );
}

interface DialogProps extends Pick<SpacingProps, 'padding' | 'width' | 'minWidth' | 'maxWidth'> {
  readonly placement?: Placement;
  /** Away from the trigger, and along it. */
  readonly offset?: number;
  readonly crossOffset?: number;
  readonly 'aria-label': string;
  readonly children: ReactNode;
}

function OpenDialog({
  placement = 'bottom',
  offset = 8,
  crossOffset = 0,
  'aria-label': label,
  children,
  ...box
}: DialogProps) {
  const { trigger, onOpenChange } = useDropdown();
  // By default the box stands 8 pixels below the trigger. It flips to the other side where it
  // would not fit, and is then shifted to keep 8 pixels from the edge. The offset comes first so
  // that the later steps reckon with it.
  const { refs, elements, floatingStyles } = useFloating({
    placement,
    elements: { reference: trigger },
    middleware: [
      offsetBy({ mainAxis: offset, crossAxis: crossOffset }),
      flip(),
      shift({ padding: 8 }),
    ],
  });
  const close = () => onOpenChange(false);
  // A press on the trigger counts as inside. Otherwise it would close the dialog here, and the
  // trigger's own click could then find isOpen false and open it again.
  useOutsidePress(
    true,
    (target) =>
      target instanceof Node &&
      Boolean(trigger?.contains(target) || elements.floating?.contains(target)),
    close,
  );

  // An effect event sees the latest onOpenChange, so the listener below can be added once, with an
  // empty dependency list, and still not call an outdated handler.
  const closeOnEscape = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'Escape') close();
  });
  useEffect(() => {
    const listen = (event: KeyboardEvent) => closeOnEscape(event);
    document.addEventListener('keydown', listen);
    return () => document.removeEventListener('keydown', listen);
  }, []);

  return (
    <AutoPortal>
      <div
        ref={refs.setFloating}
        // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- <dialog> can't stand beside its trigger
        role="dialog"
        aria-label={label}
        className="par-dropdown-experimental__popover"
        style={floatingStyles}
      >
        <FocusTrap>
          <Layout {...box} className="par-dropdown-experimental__body">
            {children}
          </Layout>
        </FocusTrap>
      </div>
    </AutoPortal>
  );
}

/**
 * OpenDialog is mounted only while open, so its listeners, focus trap and placement begin with
 * each opening and end with each closing.
 */
function Dialog(props: DialogProps) {
  return useDropdown().isOpen ? <OpenDialog {...props} /> : null;
}

ExperimentalDropdown.Trigger = Trigger;
ExperimentalDropdown.Dialog = Dialog;
