import { useEffect } from 'react';
import { reportError } from '~/platform/report';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { goBack } from '~/state/navigation/historyThunks';
import { isModalName, type ModalName } from '~/state/navigation/modalNames';
import type { HostedModalProps, ModalRegistry } from './modalRegistry';
import { useLoaded } from './useLoaded';

interface HostedProps extends HostedModalProps {
  readonly name: ModalName;
  readonly loadModals: () => Promise<ModalRegistry>;
}

interface LoadedModalProps extends HostedProps {
  readonly onFailure: (error: unknown) => void;
}

function LoadedModal({ name, loadModals, params, onFailure }: LoadedModalProps) {
  const { value: modals } = useLoaded(loadModals, onFailure);
  const { value: Modal } = useLoaded(modals?.[name], onFailure);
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

function UnknownModal({ name }: { readonly name: string }) {
  useEffect(() => reportError(new Error(`Incorrect Modal Path: ${name}`)), [name]);
  return null;
}

type ModalHostProps = HostedModalProps & Pick<HostedProps, 'loadModals'>;

/** Shows the modal that the address names over the page. */
export function ModalHost({ params, loadModals }: ModalHostProps) {
  const { modal: name } = params;
  if (!name) return null;
  if (!isModalName(name)) return <UnknownModal name={name} />;
  return <HostedModal key={name} name={name} loadModals={loadModals} params={params} />;
}
