import { Component, type ReactNode } from "react";
import { crashReporter } from "../../../platform/crashReporter";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getString } from "../../../theme/getString";
import { PageFailure } from "./PageFailure";

type Props = {
  children: ReactNode;
  /** What is drawn. When it changes, the drawing is tried again. */
  subject?: unknown;
  /** Stands in for what can't be drawn; nothing when it is left out. */
  instead?: (retry: () => void) => ReactNode;
  onFailure?: (error: unknown) => void;
};

type State = { hasFailed: boolean; subject?: unknown };

/** Keeps a part that can't be drawn from taking everything around it with it. */
export class Boundary extends Component<Props, State> {
  override state: State = { hasFailed: false, subject: this.props.subject };

  static getDerivedStateFromError = (): Partial<State> => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ subject }: Props, state: State): State | null =>
    subject === state.subject ? null : { hasFailed: false, subject };

  override componentDidCatch(error: unknown): void {
    crashReporter.report(error);
    this.props.onFailure?.(error);
  }

  override render(): ReactNode {
    const { children, instead } = this.props;
    return this.state.hasFailed ? instead?.(() => this.setState({ hasFailed: false })) : children;
  }
}

/** Around each screen: header and tabs go on working, and the screen can be opened anew or left. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary
    instead={(retry) => {
      const leave = () => {
        retry();
        NavigationController.navigateWithReset(Routes.Home);
      };
      return <PageFailure text={getString("pageNotShown")} onRetry={retry} onLeave={leave} />;
    }}
  >
    {children}
  </Boundary>
);
