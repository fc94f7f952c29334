import { useEffect } from 'react';
import { reportError } from '~/platform/report';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { goBack } from '~/state/navigation/historyThunks';
import { isModalName, type ModalName } from '~/state/navigation/modalNames';
import type { HostedModalProps, ModalRegistry } from './modalRegistry';
import { useLoaded } from './useLoaded';

interface HostedProps extends HostedModalProps {
  readonly name: ModalName;
  readonly modals: ModalRegistry;
}

function HostedModal({ name, modals, params }: HostedProps) {
  const dispatch = useAppDispatch();
  const { value: Modal } = useLoaded(modals[name], (error) => {
    dispatch(showApiErrorToast(error));
    dispatch(goBack());
  });
  return Modal && <Modal params={params} />;
}

function UnknownModal({ name }: { readonly name: string }) {
  useEffect(() => reportError(new Error(`Incorrect Modal Path: ${name}`)), [name]);
  return null;
}

interface ModalHostProps extends HostedModalProps {
  readonly modals: ModalRegistry;
}

/** Shows the modal that the address names over the page. */
export function ModalHost({ params, modals }: ModalHostProps) {
  const { modal: name } = params;
  if (!name) return null;
  if (!isModalName(name)) return <UnknownModal name={name} />;
  return (
    <ScreenBoundary key={name} resetKey={JSON.stringify(params)} renderFailure={() => null}>
      <HostedModal name={name} modals={modals} params={params} />
    </ScreenBoundary>
  );
}
