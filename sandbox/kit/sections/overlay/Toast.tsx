/*
 * Shows toasts in two ways: as components rendered straight into the page, and as messages sent
 * through the toast manager when a button is pressed. The section keeps no state and doesn't
 * render the sent toasts itself; its buttons only call the manager.
 */
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Toast, type ToastPosition } from '~/kit/overlay/toast/Toast';
import { ToastManager } from '~/kit/overlay/toast/toastManager';
import { Example, Row } from '../../Example';

export const title = 'Toast';

/**
 * Each entry is used as key, button text and message as well as the place to send to, so the toast
 * names the position it was sent to.
 */
const POSITIONS: readonly ToastPosition[] = [
  'bottom-center',
  'bottom-left',
  'bottom-right',
  'top-center',
  'top-left',
  'top-right',
];

/** Holds the toast in its place in the page. */
const inPlace = { transform: 'translate(0)', height: '5.5rem' };

/**
 * The wrappers use a transform that moves nothing, because in CSS it makes them the containing
 * block for fixed-position content. The last wrapper needs its taller height after the spread, or
 * 5.5rem would win over 6.75rem.
 */
function Kinds() {
  return (
    <Example title="Kinds" bare wide>
      {['info', 'success', 'warning', 'error'].map((type) => (
        <div key={type} style={inPlace}>
          <Toast type={type} title="Family pause active" message="Until 19:30" />
        </div>
      ))}
      <div style={inPlace}>
        <Toast type="plain" message="Neither kind nor title" />
      </div>
      <div style={{ ...inPlace, height: '6.75rem' }}>
        <Toast
          icon={<Icon type={IconType.wifiSlash} size={IconSize.x2} />}
          title="Bildschirmzeitbeschränkungen konnten nicht gespeichert werden"
          message="Bitte überprüfen Sie Ihre Internetverbindung und versuchen Sie es erneut. Ihre bisherigen Einstellungen gelten weiterhin auf allen Geräten Ihrer Familie."
        />
      </div>
    </Example>
  );
}

export default function ToastSection() {
  // The handlers below use this instance. In the position buttons, undefined skips the fourth
  // argument so that the position can be given as the fifth.
  const toasts = ToastManager.getInstance();

  return (
    <>
      <Kinds />
      <Example title="Sent by the manager">
        <Row>
          {POSITIONS.map((position) => (
            <Button
              key={position}
              buttonType={ButtonType.secondary}
              onClick={() => toasts.send('Saved', position, 'success', undefined, position)}
            >
              {position}
            </Button>
          ))}
        </Row>
        <Row>
          <Button onClick={() => toasts.send('Short', 'Goes by itself', 'info')}>Send</Button>
          <Button onClick={() => toasts.sendWithoutTimeout('Lasting', 'Stays until closed')}>
            Send lasting
          </Button>
        </Row>
      </Example>
    </>
  );
}
