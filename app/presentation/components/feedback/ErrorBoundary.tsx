import { Component, type ReactNode } from "react";
import { crashReporter } from "../../../platform/crashReporter";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getString } from "../../../theme/getString";
import { ErrorView } from "./ErrorView";

type Props = {
  children: ReactNode;
  /** If this value changes after an error, the children are rendered again. */
  resetKey?: unknown;
  /** Renders a replacement for the children after an error. Without this function, the children just disappear. */
  renderFallback?: (retry: () => void) => ReactNode;
  onError?: (error: unknown) => void;
};

type State = { hasFailed: boolean; resetKey?: unknown };

export class ErrorBoundary extends Component<Props, State> {
  override state: State = { hasFailed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError = (): Partial<State> => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ resetKey }: Props, state: State): State | null =>
    resetKey === state.resetKey ? null : { hasFailed: false, resetKey };

  override componentDidCatch(error: unknown): void {
    crashReporter.report(error);
    this.props.onError?.(error);
  }

  override render(): ReactNode {
    const { children, renderFallback } = this.props;
    return this.state.hasFailed ? renderFallback?.(() => this.setState({ hasFailed: false })) : children;
  }
}

/**
 * Wraps each screen. After an error the header and tabs still work, and the shopper can retry or go to the home screen.
 */
export const ScreenErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary
    renderFallback={(retry) => {
      const leave = () => {
        retry();
        NavigationController.navigateWithReset(Routes.Home);
      };
      return <ErrorView text={getString("pageNotShown")} onRetry={retry} onLeave={leave} />;
    }}
  >
    {children}
  </ErrorBoundary>
);
