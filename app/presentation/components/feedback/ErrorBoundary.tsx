import { Component, type ReactNode } from "react";
import { crashReporter } from "../../../platform/crashReporter";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getString } from "../../../theme/getString";
import { ErrorView } from "./ErrorView";

type Props = {
  children: ReactNode;
  /** What is drawn. When it changes, the drawing is tried again. */
  resetKey?: unknown;
  /** Stands in for what can't be drawn; nothing when it is left out. */
  renderFallback?: (retry: () => void) => ReactNode;
  onError?: (error: unknown) => void;
};

type State = { hasFailed: boolean; resetKey?: unknown };

/** Keeps a part that can't be drawn from taking everything around it with it. */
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

/** Around each screen: header and tabs go on working, and the screen can be opened anew or left. */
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
