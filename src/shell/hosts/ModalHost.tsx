/*
 * Turns the modal name among the route parameters into a loaded component, in two steps: first the
 * registry, then the modal's own script. Load and render failures both show a toast and go back in
 * the history.
 */
import { useEffect } from 'react';
import { reportError } from '~/platform/report';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { goBack } from '~/state/navigation/historyThunks';
import type { ModalName } from '~/state/navigation/modalNames';
import { showPageAlone } from '~/state/navigation/openers/modals';
import type { HostedModalProps, ModalRegistry } from './modalRegistry';
import { useAwaitedLayer } from './useAwaitedLayer';
import { useLoaded } from './useLoaded';

interface HostedProps extends HostedModalProps {
  readonly name: string;
  readonly loadModals: () => Promise<ModalRegistry>;
}

interface LoadedModalProps extends HostedProps {
  readonly onFailure: (error: unknown) => void;
}

function UnknownModal({ name }: { readonly name: string }) {
  useEffect(() => reportError(new Error(`Incorrect Modal Path: ${name}`)), [name]);
  return null;
}

function LoadedModal({ name, loadModals, params, onFailure }: LoadedModalProps) {
  const dispatch = useAppDispatch();
  const { value: modals } = useLoaded(loadModals, onFailure);
  // Undefined both while the registry loads and when it lacks the name. The check for modals
  // further down tells the two apart, so a slow registry is not reported as an unknown modal.
  const load = modals && Object.hasOwn(modals, name) ? modals[name as ModalName] : undefined;
  const { value: Modal } = useLoaded(load, onFailure);
  // Until the modal is there, a click on a link or button gives up on it and shows the page alone.
  useAwaitedLayer(!Modal, () => dispatch(showPageAlone()));
  if (modals && !load) return <UnknownModal name={name} />;
  return Modal && <Modal params={params} />;
}

/** A modal that fails gives its address back, so that the parent can open it again. */
function HostedModal(props: HostedProps) {
  const dispatch = useAppDispatch();
  const leave = (error: unknown) => {
    dispatch(showApiErrorToast(error));
    dispatch(goBack());
  };
  return (
    <ScreenBoundary
      resetKey={JSON.stringify(props.params)}
      renderFailure={() => null}
      onFailure={leave}
    >
      <LoadedModal {...props} onFailure={leave} />
    </ScreenBoundary>
  );
}

type ModalHostProps = HostedModalProps & Pick<HostedProps, 'loadModals'>;

/** Shows the modal that the address names over the page. */
export function ModalHost({ params, loadModals }: ModalHostProps) {
  const { modal: name } = params;
  if (!name) return null;
  // The key mounts everything anew for another name, while changed parameters of the same modal
  // reach it as props.
  return <HostedModal key={name} name={name} loadModals={loadModals} params={params} />;
}
