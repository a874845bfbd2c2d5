import type { ReactNode } from "react";
import type { RefreshControlProps } from "react-native";

export type PullToRefreshProps = Pick<RefreshControlProps, "refreshing" | "onRefresh" | "style"> & {
  /** In the browser, the scroll view is rendered as the child of its refresh control. */
  children?: ReactNode;
};

/** For the `refreshControl` prop of lists and scroll views. Unlike `RefreshControl`, it also works in the browser. */
export declare const PullToRefresh: (props: PullToRefreshProps) => ReactNode;
