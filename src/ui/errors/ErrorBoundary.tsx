import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { logAndReportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { errorOf } from '@/utils/texts';

interface Props extends PropsWithChildren {
  /** The name of the place in logs and reports. */
  name: string;
  /** Rendered instead of the failed children. Without it, nothing is shown. */
  renderFailed?: (tryAgain: () => void) => ReactNode;
  /** A new key renders the children again, because lists reuse one view for several rows. */
  resetKey?: unknown;
}

interface State {
  hasFailed: boolean;
  resetKey?: unknown;
}

/**
 * Catches errors during rendering or in effects. Without it, React would unmount the whole application, and
 * release builds on phones would close.
 */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { hasFailed: false, resetKey: this.props.resetKey };
  #reported?: string;

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ resetKey }: Props, state: State): State | null =>
    resetKey === state.resetKey ? null : { hasFailed: false, resetKey };

  override componentDidCatch(thrown: unknown): void {
    const { message } = errorOf(thrown);
    // Report the same error only once, however often the user tries again.
    if (message === this.#reported) return;
    this.#reported = message;
    logAndReportErrorToSentry(thrown, SentryDomain.AppCore, `ErrorBoundary ${this.props.name}`);
  }

  #tryAgain = () => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.renderFailed?.(this.#tryAgain) : this.props.children;
  }
}
