import type { MouseEvent, ReactElement, ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { isKitTestEnvironment } from '~/kit/base/testEnvironment';
import { Toast, type ToastPosition } from './Toast';
import { keepOffButtons } from './toastPlace';

type CloseHandler = (event: MouseEvent<HTMLButtonElement>) => void;

/** Shows one toast at a time, outside the app's component tree, so that any code can send one. */
export class ToastManager {
  private static instance: ToastManager | undefined;

  static getInstance(): ToastManager {
    ToastManager.instance ??= new ToastManager();
    return ToastManager.instance;
  }

  private defaultPosition: ToastPosition = 'bottom-center';
  private defaultHook = 'portal-toasts';
  private defaultTimeout = 4000;
  private timeout: ReturnType<typeof setTimeout> | undefined;
  private root: Root | undefined;

  private constructor() {
    this.makeHost();
  }

  send(
    title: ReactNode,
    message: ReactNode,
    type?: string,
    icon?: ReactElement,
    position?: ToastPosition,
    timeout?: number | null,
    onClose?: CloseHandler,
  ): void {
    this.sendWithoutTimeout(title, message, type, icon, onClose, position);
    this.timeout = setTimeout(() => this.remove(), timeout ?? this.defaultTimeout);
  }

  /** The toast stays until it is closed or another one is sent. */
  sendWithoutTimeout(
    title: ReactNode,
    message: ReactNode,
    type?: string,
    icon?: ReactElement,
    onClose?: CloseHandler,
    position: ToastPosition = this.defaultPosition,
  ): void {
    this.remove();
    const host = this.makeHost();
    if (!host) return;

    const close: CloseHandler = (event) => {
      this.remove();
      onClose?.(event);
    };
    this.root = createRoot(host);
    this.root.render(
      <Toast
        ref={position.startsWith('bottom') ? keepOffButtons : undefined}
        title={title}
        message={message}
        type={type}
        icon={icon}
        position={position}
        onClose={close}
      />,
    );
  }

  setDefaultPosition(position: ToastPosition): void {
    this.defaultPosition = position;
  }

  setDefaultTimeout(timeout: number): void {
    this.defaultTimeout = timeout;
  }

  setDefaultHook(id: string): void {
    this.remove();
    if (!isKitTestEnvironment()) document.getElementById(this.defaultHook)?.remove();
    this.defaultHook = id;
    this.makeHost();
  }

  /** Takes away what is shown. */
  remove(): void {
    clearTimeout(this.timeout);
    this.root?.unmount();
    this.root = undefined;
  }

  private makeHost(): HTMLElement | undefined {
    if (isKitTestEnvironment()) return undefined;
    const known = document.getElementById(this.defaultHook);
    if (known) return known;

    const host = document.createElement('div');
    host.id = this.defaultHook;
    // A live region speaks only what comes into it, so the host has to be one, not the toast.
    host.setAttribute('aria-live', 'polite');
    document.body.append(host);
    return host;
  }
}
