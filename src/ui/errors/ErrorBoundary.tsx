import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { logAndReportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { errorOf } from '@/utils/texts';

interface Props extends PropsWithChildren {
  /** Names the place in the log and in the report. */
  name: string;
  /** What stands where the children failed. Without it nothing does. */
  renderFailed?: (tryAgain: () => void) => ReactNode;
  /** With another one the children are others, and drawn again: lists use one view for several rows. */
  resetKey?: unknown;
}

interface State {
  hasFailed: boolean;
  resetKey?: unknown;
}

/**
 * Keeps an error that is thrown while drawing, or by an effect, in its place: React would otherwise take the whole
 * application down with it, and a phone's release closes.
 */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { hasFailed: false, resetKey: this.props.resetKey };
  #reported?: string;

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ resetKey }: Props, state: State): State | null =>
    resetKey === state.resetKey ? null : { hasFailed: false, resetKey };

  override componentDidCatch(thrown: unknown): void {
    const { message } = errorOf(thrown);
    // Whoever tries again and again meets the same fault each time: one report tells it.
    if (message === this.#reported) return;
    this.#reported = message;
    logAndReportErrorToSentry(thrown, SentryDomain.AppCore, `ErrorBoundary ${this.props.name}`);
  }

  #tryAgain = () => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.renderFailed?.(this.#tryAgain) : this.props.children;
  }
}
