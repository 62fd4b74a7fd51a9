import { Component, type ReactNode } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';

type ErrorBoundaryProps = {
  /** Drawn in place of children that throw, until `retry` draws them anew. */
  renderError: (retry: () => void) => ReactNode;
  children: ReactNode;
};

export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    errorReporting.recordError(error, { context: 'Drawing the app' });
  }

  override render() {
    return this.state.hasFailed
      ? this.props.renderError(() => this.setState({ hasFailed: false }))
      : this.props.children;
  }
}
