// When a new version of the page is published, the server may delete the files of the old one. Screens that haven't been
// loaded yet can then only open after a reload.

import type { Dispatch } from "redux";
import { waitForPendingChanges } from "../data/epicMiddleware";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { dispatch } from "../gateway/dispatch";
import { parseJson } from "../gateway/parseJson";
import { updates } from "../platform/updates";
import { NavigationController } from "../routing/NavigationController";
import type { RouteArguments, RouteName } from "../routing/Routes";
import type { Action } from "../state/ReducerHelper";
import { isLinkPending } from "./openLink";

/** The state of a screen until its code is loaded. An "outdated" screen can only open after the page is reloaded. */
export type UnloadedState = "loading" | "failed" | "outdated";

/** If the reload has returned the old page again, another one wouldn't help. */
let hasReloaded = false;

const getVisibleRoute = () => NavigationController.navigationRef.getCurrentRoute();

/**
 * Call this if the file of the visible screen can't be loaded. Reloads the page if that helps, and if the shopper can't
 * have typed or chosen anything on other screens. Returns the new state of the visible screen.
 */
export async function reloadPageIfOutdated(): Promise<UnloadedState> {
  if (!(await updates.isPageOutdated().catch(() => false))) return "failed";
  const route = getVisibleRoute();
  await waitForPendingChanges(dispatch as Dispatch<Action>);
  const canReload = route === getVisibleRoute() && NavigationController.isOnlyVisibleScreenOpen() && !isLinkPending();
  if (hasReloaded || !canReload) return "outdated";
  reloadPage();
  return "loading";
}

/** Reloads the page, and then opens the visible screen again. */
export function reloadPage(): void {
  const { name, params = {} } = getVisibleRoute() ?? {};
  // Functions can't be saved, and screens that expect one don't work without it.
  const canReopen = !Object.values(params).some((value) => typeof value === "function");
  updates.reloadPage(JSON.stringify(canReopen ? { name, params } : {}));
}

/** Call this at app launch. */
export async function reopenScreenAfterReload(): Promise<void> {
  const route = parseJson<{ name?: RouteName; params: object }>(updates.takeReloadNote());
  if (!route) return;
  hasReloaded = true;
  await CustomerHelper.waitForSession();
  if (route.name) NavigationController.navigate(route.name, ...([route.params] as RouteArguments<RouteName>));
}
