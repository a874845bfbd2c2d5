import type { NavigationState, PartialState } from "@react-navigation/native";

export function isTabBarVisible({ routes, index = 0 }: NavigationState | PartialState<NavigationState>): boolean {
  const openScreens = routes[index]?.state?.routes ?? [];
  return openScreens.length <= 1;
}
