import { Component, type ReactNode } from 'react';
import { ErrorFallbackScreen } from './ErrorFallbackScreen';

interface State {
  /** In a box: what was thrown may be anything, also undefined. */
  caught?: { error: unknown };
}

/** Shows the crash screen in place of its children when one of them fails to draw. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {};

  static getDerivedStateFromError(error: unknown): State {
    return { caught: { error } };
  }

  override render() {
    const { caught } = this.state;
    if (!caught) return this.props.children;
    return <ErrorFallbackScreen error={caught.error} resetError={() => this.setState({ caught: undefined })} />;
  }
}
