import type { NavigationState, PartialState } from "@react-navigation/native";

/** Only the first screen of a tab has the tab bar. */
export function isTabBarVisible({ routes, index = 0 }: NavigationState | PartialState<NavigationState>): boolean {
  return (routes[index]?.state?.routes.length ?? 0) <= 1;
}
