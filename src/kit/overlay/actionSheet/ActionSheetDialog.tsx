/*
 * Shows the sheet, or its modal form, in a portal for as long as it is active or still animating
 * out. ActionSheetDialog reads the open state from the context, turns it into mount states and
 * wraps the content in the portal and scroll lock. SheetSection draws the dialog element inside,
 * with the header ahead of the children in one focus trap. Both read the same context and throw
 * without a provider above them.
 */
import type { AriaAttributes, CSSProperties, ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { useActionSheet } from './actionSheetContext';
import { ActionSheetHeader } from './ActionSheetHeader';
import { AutoPortal } from '~/kit/overlay/AutoPortal';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { kitLabels } from '~/kit/base/kitLabels';
import { ScrollLock } from '~/kit/overlay/ScrollLock';
import { useMountTransition } from '~/kit/overlay/useMountTransition';
import { useQuietFocus } from '~/kit/overlay/useQuietFocus';
import './ActionSheet.css';

/**
 * Milliseconds. The value feeds both useMountTransition and the --anim-duration variable, so the
 * removal from the page and the CSS timing change together.
 */
const SHEET_TIME = 300;

interface ActionSheetDialogProps extends AriaAttributes {
  /** The id of the host element; without one in the page each sheet makes its own. */
  id?: string;
  /**
   * Lands on three nested elements: the outer wrapper, the root and the dialog section. A rule
   * written for it applies at each level.
   */
  className?: string;
  /**
   * Takes precedence over the testId in the context.
   */
  testId?: string;
  children?: ReactNode;
}

/**
 * Names the dialog in layers. aria-labelledby wins over aria-label, so a mounted title gives the
 * name and the close label serves only while titleId is undefined. The caller's ARIA props are
 * spread after both and override them, but role and aria-modal come later still and stay fixed.
 */
function SheetSection(props: ActionSheetDialogProps) {
  const { className, children } = props;
  const { asModal, modalSize, onCloseAriaLabel, titleId, ...sheet } = useActionSheet();
  const testId = props.testId ?? sheet.testId;
  // The class and the key handler belong together and must both stay on the dialog section.
  const quietFocus = useQuietFocus();

  return (
    <section
      aria-label={onCloseAriaLabel ?? kitLabels().close}
      aria-labelledby={titleId}
      {...pickAriaProps(props)}
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- the browser lays <dialog> over toasts and lists
      role="dialog"
      aria-modal
      className={kitClassNames(
        'rck-action-sheet__container',
        `rck-action-sheet__container--${asModal ? 'modal' : 'sheet'}`,
        asModal && modalSize && `rck-action-sheet__container--modal-size-${modalSize}`,
        quietFocus.className,
        className,
      )}
      onKeyDownCapture={quietFocus.onKeyDownCapture}
      data-testid={kitTestId('ActionSheetDialog', testId)}
    >
      <FocusTrap>
        <ActionSheetHeader testId={testId} />
        {children}
      </FocusTrap>
    </section>
  );
}

export function ActionSheetDialog(props: ActionSheetDialogProps) {
  const { id = 'rck-action-sheet-singleton-portal', className } = props;
  const { isActive, noAnimation, asModal, closeOnClickOverlay, handleClose } = useActionSheet();
  // With noAnimation the time is 0 instead of 300. isMounted then picks the open or close class,
  // and isClosed ends the rendering.
  const { isMounted, isClosed } = useMountTransition(isActive, noAnimation ? 0 : SHEET_TIME);
  // Must stay above the early return, since React needs the same hooks on each render. It also
  // lets the hook see isActive turn false.
  useOpenLayer(isActive, handleClose);
  // Tests isClosed and not isActive: with isActive the sheet would vanish at once and its close
  // animation would not be seen.
  if (isClosed) return null;

  return (
    <AutoPortal id={id}>
      <ScrollLock>
        <div
          className={kitClassNames(
            'rck-action-sheet',
            'rck-action-sheet__animate',
            !noAnimation && `rck-action-sheet__animate--${isMounted ? 'open' : 'close'}`,
            className,
          )}
          style={{ '--anim-duration': `${SHEET_TIME}ms` } as CSSProperties}
        >
          <div
            className={kitClassNames(
              'rck-action-sheet__root',
              asModal && 'rck-action-sheet__root--modal',
              className,
            )}
          >
            <SheetSection {...props} />
          </div>
          <div
            className="rck-overlay"
            aria-hidden
            onClick={(event) => {
              // Reacts only to a click on the overlay element itself. When closeOnClickOverlay is
              // false the click is ignored and the sheet stays open.
              if (closeOnClickOverlay && event.target === event.currentTarget) handleClose();
            }}
          />
        </div>
      </ScrollLock>
    </AutoPortal>
  );
}
