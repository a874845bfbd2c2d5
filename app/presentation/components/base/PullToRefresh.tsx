import type { ReactNode } from "react";
import type { RefreshControlProps } from "react-native";

export type PullToRefreshProps = Pick<RefreshControlProps, "refreshing" | "onRefresh" | "style"> & {
  /** Only set in the browser, where React Native Web renders the scroll view inside its refresh control. */
  children?: ReactNode;
};

/** For the `refreshControl` prop of lists and scroll views. Unlike `RefreshControl`, it also works in the browser. */
export declare const PullToRefresh: (props: PullToRefreshProps) => ReactNode;
