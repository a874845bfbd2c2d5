import type { ReactNode } from "react";
import type { RefreshControlProps } from "react-native";

export type PullToRefreshProps = Pick<RefreshControlProps, "refreshing" | "onRefresh" | "style"> & {
  /** React Native Web's `ScrollView` passes itself as the child. */
  children?: ReactNode;
};

/** For the `refreshControl` prop of lists and scroll views. Also works in the browser. */
export declare const PullToRefresh: (props: PullToRefreshProps) => ReactNode;
