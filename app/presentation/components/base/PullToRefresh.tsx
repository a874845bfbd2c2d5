import type { ReactNode } from "react";
import type { RefreshControlProps } from "react-native";

export type PullToRefreshProps = Pick<RefreshControlProps, "refreshing" | "onRefresh" | "style"> & {
  /** The list gives itself. */
  children?: ReactNode;
};

/** The `refreshControl` of a list or page: pulled down at its beginning, it loads anew. */
export declare const PullToRefresh: (props: PullToRefreshProps) => ReactNode;
