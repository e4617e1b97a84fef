import { Component, type ReactNode } from 'react';
import { logError } from '../log/developerLog';

interface ErrorBoundaryProps {
  /** What stands in it, for the log. */
  name: string;
  /** Shown in its place after a failure; `retry` draws it afresh. */
  fallback?: (retry: () => void) => ReactNode;
  children?: ReactNode;
}

/**
 * What fails while drawing draws nothing, or the fallback, and the page around it stands. Once changed, it is drawn
 * again.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    logError(`${this.props.name} failed while drawing`, error);
  }

  override componentDidUpdate({ children }: ErrorBoundaryProps, { failed }: { failed: boolean }) {
    if (failed && children !== this.props.children) this.retry();
  }

  retry = () => this.setState({ failed: false });

  override render() {
    const { children, fallback } = this.props;
    return this.state.failed ? fallback?.(this.retry) : children;
  }
}
