import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
} from "@react-navigation/native";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { type RouteArguments, type RouteName, type RouteParamList, Routes, routesByTab } from "./Routes";

/** The navigation container sets this reference. Until then, all calls are ignored. */
const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Opens and closes screens from anywhere in the code. Each tab has its own stack of screens. */
export const NavigationController = {
  navigationRef,

  /** Goes back to the route if it is open in the current tab. Otherwise opens it, if necessary in another tab. */
  navigate<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    returnToOrOpenRoute(name, params);
  },

  navigateInTab<Name extends RouteName>(tab: RouteName, name: Name, ...[params]: RouteArguments<Name>): void {
    openRouteInTab(tab, name, params);
  },

  /** Goes back to the route and changes only the given parameters. If the route isn't open, goes back one screen. */
  returnTo<Name extends RouteName>(requestedName: Name, changes: Partial<RouteParamList[Name]>): void {
    const name = resolveAccountRoute(requestedName);
    const isOpen = getFocusedNavigatorStates().some(({ routes }) => routes.some((route) => route.name === name));
    if (isOpen) dispatchNavigationAction(CommonActions.navigate(name, changes, { pop: true, merge: true }));
    else NavigationController.goBack();
  },

  push<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    if (canCurrentTabOpenRoute(name)) dispatchNavigationAction(StackActions.push(name, params));
    else openRouteInTab(findTabOfRoute(name), name, params);
  },

  replace<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    if (canCurrentTabOpenRoute(name)) dispatchNavigationAction(StackActions.replace(name, params));
  },

  /** Closes `routeToClose` and all screens above it, and opens `replacement` in their place. */
  closeRoute<Name extends RouteName>(routeToClose: RouteName, replacement?: Name, params?: RouteParamList[Name]): void {
    const openRoutes = getFocusedNavigatorStates().at(-1)?.routes ?? [];
    const index = openRoutes.findIndex((route) => route.name === routeToClose);
    if (index < 0) {
      if (replacement) dispatchNavigationAction(CommonActions.navigate(replacement, params));
      return;
    }
    const nextRoutes = replacement ? [{ name: replacement, params: params as object | undefined }] : [];
    const routes = [...openRoutes.slice(0, index), ...nextRoutes];
    // A stack needs at least one screen, so its first screen can't be closed without a replacement.
    if (routes.length === 0) return;
    dispatchNavigationAction(
      CommonActions.reset({ index: routes.length - 1, routes } as Parameters<typeof CommonActions.reset>[0]),
    );
  },

  goBack(): void {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  popToTop(): void {
    if (!NavigationController.isFirstScreenVisible()) dispatchNavigationAction(StackActions.popToTop());
  },

  /** Returns whether the current tab shows its first screen. */
  isFirstScreenVisible(): boolean {
    const [_tabs, currentStack] = getFocusedNavigatorStates();
    return !currentStack?.index;
  },

  /**
   * Closes all screens of the current tab and of the route's tab, and then opens the route. If the route itself is a
   * tab, this closes the screens of all tabs.
   */
  navigateWithReset(name: RouteName): void {
    const [tabs] = getFocusedNavigatorStates();
    if (isTabName(name)) {
      dispatchNavigationAction({ ...CommonActions.reset({ routes: [{ name }] }), target: tabs?.key });
      return;
    }
    NavigationController.popToTop();
    openTab(findTabOfRoute(name));
    NavigationController.popToTop();
    returnToOrOpenRoute(name);
  },

  isRouteVisible(name: RouteName): boolean {
    const state = getFocusedNavigatorStates().at(-1);
    return state?.routes[state.index ?? 0]?.name === name;
  },

  /** Changes when the shopper opens another screen. */
  getVisibleScreenKey: (): string | undefined =>
    navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined,

  /**
   * Returns whether the shopper has opened a screen since `getVisibleScreenKey` returned `key`. The first screens of the
   * tabs don't count: they also open when a session ends, and another screen can open above them.
   */
  hasOpenedScreenSince: (key?: string): boolean =>
    !NavigationController.isFirstScreenVisible() && NavigationController.getVisibleScreenKey() !== key,

  /** Doesn't count the first screens of the tabs, because they are always open. */
  isOnlyVisibleScreenOpen(): boolean {
    const [tabs, currentStack] = getFocusedNavigatorStates();
    const otherTabs = tabs?.routes.filter((_route, index) => index !== tabs.index) ?? [];
    // Only the first screen, which has the index 0, may be open below the visible one.
    return (currentStack?.index ?? 0) <= 1 && otherTabs.every(({ state }) => !state?.index);
  },

  /** Closes the screens of the other tabs, and updates the first screen of the account tab. */
  resetOtherTabs(): void {
    const [tabs] = getFocusedNavigatorStates();
    // The navigation library adds the missing tabs again, with only their first screens.
    const routes = tabs?.routes.filter((_route, index) => index === tabs.index);
    dispatchNavigationAction({
      ...CommonActions.reset({ routes } as PartialState<NavigationState>),
      target: tabs?.key,
    });
    NavigationController.updateAccountTab();
  },

  /** Replaces the first screen of the account tab after a sign-in or sign-out. Screens above it stay open. */
  updateAccountTab(): void {
    const [tabs] = getFocusedNavigatorStates();
    const accountStack = tabs?.routes.find(({ name }) => name === Routes.MoreStack)?.state;
    const [firstRoute, ...routesAbove] = accountStack?.routes ?? [];
    if (!firstRoute || firstRoute.name === getAccountRoute()) return;
    const routes = [{ name: getAccountRoute() }, ...routesAbove] as PartialState<NavigationState>["routes"];
    dispatchNavigationAction({
      ...CommonActions.reset({ index: routesAbove.length, routes }),
      target: accountStack?.key,
    });
  },
};

const getAccountRoute = () =>
  MemoryGateway.get(MEMORY_GATEWAY.LOGIN_KEY) === true ? Routes.CustomerInfo : Routes.More;

function returnToOrOpenRoute(requestedName: RouteName, params?: object): void {
  const name = resolveAccountRoute(requestedName);
  if (isTabName(name)) openTab(name, params);
  else if (canCurrentTabOpenRoute(name)) dispatchNavigationAction(CommonActions.navigate(name, params, { pop: true }));
  else openRouteInTab(findTabOfRoute(name), name, params);
}

/** `CustomerInfo` and `More` both mean the first screen of the account tab, which depends on the sign-in. */
function resolveAccountRoute(name: RouteName): RouteName {
  if (name !== Routes.CustomerInfo && name !== Routes.More) return name;
  NavigationController.updateAccountTab();
  return getAccountRoute();
}

type State = NavigationState | PartialState<NavigationState>;

/** Returns the state of the tabs, then of the current tab's stack, then of any navigators inside the open screen. */
function getFocusedNavigatorStates(): State[] {
  const states: State[] = [];
  let state: State | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state) {
    states.push(state);
    state = state.routes[state.index ?? 0]?.state;
  }
  return states;
}

function isTabName(name: string): boolean {
  const [tabs] = getFocusedNavigatorStates();
  return tabs?.routeNames?.includes(name) ?? false;
}

function canCurrentTabOpenRoute(name: string): boolean {
  const [_tabs, ...openStacks] = getFocusedNavigatorStates();
  return openStacks.some(({ routeNames }) => routeNames?.includes(name));
}

function findTabOfRoute(name: RouteName): string | undefined {
  const owner = Object.entries(routesByTab).find(([, routes]) => routes?.includes(name));
  return owner?.[0] ?? getCurrentTabIfUnrendered();
}

/** The routes of a tab are unknown until it is rendered. Before that, assume that the current tab has the route. */
function getCurrentTabIfUnrendered(): string | undefined {
  const [tabs, stack] = getFocusedNavigatorStates();
  const isRendered = stack !== undefined;
  return isRendered ? undefined : tabs?.routes[tabs.index ?? 0]?.name;
}

function openRouteInTab(tab: string | undefined, name: RouteName, params?: object): void {
  // With `initial: false`, the tab also contains its first screen, so that the shopper can go back to it.
  openTab(tab, { screen: name, params, initial: false, pop: true });
}

/** Without `params`, the tab shows the screen that was open last. */
function openTab(name: string | undefined, params?: object): void {
  if (!name) return;
  // The navigation library keeps the parameters of earlier calls. Reset `screen`, `params` and `state`, so that the tab doesn't
  // open an earlier screen again.
  const changes = params && { screen: undefined, params: undefined, state: undefined, ...params };
  dispatchNavigationAction(CommonActions.navigate(name, changes, { merge: true }));
}

function dispatchNavigationAction(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}
