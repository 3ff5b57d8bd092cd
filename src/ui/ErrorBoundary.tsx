import { Component, type PropsWithChildren } from 'react';

type Props = PropsWithChildren<{ label?: string }>;

/** Lets an optional piece that fails vanish instead of taking the app down with it. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown) {
    const { label } = this.props;
    const message = (error instanceof Error && error.message) || String(error);
    console.warn(`[ErrorBoundary${label ? `:${label}` : ''}] contenuto errore:`, message);
  }

  override render() {
    return this.state.hasError ? null : this.props.children;
  }
}
