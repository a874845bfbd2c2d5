import type { NavigationState, PartialState } from "@react-navigation/native";

export function isTabBarVisible({ routes, index = 0 }: NavigationState | PartialState<NavigationState>): boolean {
  return (routes[index]?.state?.routes.length ?? 0) <= 1;
}
