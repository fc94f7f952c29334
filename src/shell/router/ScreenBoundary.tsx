import { Component, type ReactNode } from 'react';
import { reportError } from '~/platform/report';

interface ScreenBoundaryProps {
  /** Another address gives a broken screen another chance. */
  readonly resetKey: string;
  readonly renderFailure: (onRetry: () => void) => ReactNode;
  /** Whoever wants to deal with the error; else it is reported. */
  readonly onFailure?: (error: unknown) => void;
  readonly children: ReactNode;
}

interface ScreenBoundaryState {
  readonly failedKey?: string | undefined;
}

/** Keeps what breaks in one screen from taking the rest of the app with it. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, ScreenBoundaryState> {
  override state: ScreenBoundaryState = {};

  override componentDidCatch(error: unknown): void {
    const { resetKey, onFailure = reportError } = this.props;
    this.setState({ failedKey: resetKey });
    onFailure(error);
  }

  static getDerivedStateFromError(): ScreenBoundaryState {
    return { failedKey: '' };
  }

  override render(): ReactNode {
    const { failedKey } = this.state;
    const { resetKey, renderFailure, children } = this.props;
    const isBroken = failedKey !== undefined && (failedKey === '' || failedKey === resetKey);
    return isBroken ? renderFailure(() => this.setState({ failedKey: undefined })) : children;
  }
}
