import type { NavigationState, PartialState } from "@react-navigation/native";

/** The tab bar shows on a tab's first screen and makes room for all that opens above it. */
export function isTabBarVisible({ routes, index = 0 }: NavigationState | PartialState<NavigationState>): boolean {
  return (routes[index]?.state?.routes.length ?? 0) <= 1;
}
