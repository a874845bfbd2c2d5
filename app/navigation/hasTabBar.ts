import type { NavigationState, PartialState } from "@react-navigation/native";
import { Routes } from "../config/Routes";

/** The account tab's first screens replace one another, so their place in the stack says nothing. */
const ACCOUNT_SCREENS: readonly string[] = [Routes.More, Routes.CustomerInfo];

/** The tab bar shows on a tab's first screen and makes room for all that opens above it. */
export function hasTabBar({ routes, index = 0 }: NavigationState | PartialState<NavigationState>): boolean {
  const tab = routes[index];
  const open = tab?.state?.routes ?? [];
  const top = open.at(-1);
  return !top || (tab?.name === Routes.MoreStack ? ACCOUNT_SCREENS.includes(top.name) : open.length === 1);
}
