import { RefreshControl } from "react-native";
import type { PullToRefresh as Contract } from "./PullToRefresh";

export const PullToRefresh: typeof Contract = (props) => <RefreshControl {...props} />;
