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

/** Set by the navigation container. While there is no container, all calls are ignored. */
const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Opens and closes screens from anywhere in the code. Each tab has its own stack of screens. */
export const NavigationController = {
  navigationRef,

  /**
   * Goes back to the route if it is open in the current tab. Otherwise opens it, if necessary in another tab. `params`
   * replace all parameters of an open route, but a tab also keeps its other parameters.
   */
  navigate<Name extends RouteName>(requestedName: Name, ...[params]: RouteArguments<Name>): void {
    const name = resolveAccountRoute(requestedName);
    if (isTab(name)) openTab(name, params);
    else if (isInCurrentTab(name)) dispatchAction(CommonActions.navigate(name, params, { pop: true }));
    else openInTab(findTab(name), name, params);
  },

  navigateInTab<Name extends RouteName>(tab: RouteName, name: Name, ...[params]: RouteArguments<Name>): void {
    openInTab(tab, name, params);
  },

  /** Goes back to an open route and changes only some of its parameters. If it isn't open, goes back one screen. */
  returnTo<Name extends RouteName>(requestedName: Name, changes: Partial<RouteParamList[Name]>): void {
    const name = resolveAccountRoute(requestedName);
    const isOpen = getFocusedStates().some(({ routes }) => routes.some((route) => route.name === name));
    if (isOpen) dispatchAction(CommonActions.navigate(name, changes, { pop: true, merge: true }));
    else NavigationController.goBack();
  },

  push<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    if (isInCurrentTab(name)) dispatchAction(StackActions.push(name, params));
    else openInTab(findTab(name), name, params);
  },

  replace<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    if (isInCurrentTab(name)) dispatchAction(StackActions.replace(name, params));
  },

  /** Closes an open route and all screens above it, and opens the second route in their place. */
  closeRoute<Name extends RouteName>(open: RouteName, name?: Name, params?: RouteParamList[Name]): void {
    const openRoutes = getFocusedStates().at(-1)?.routes ?? [];
    const index = openRoutes.findIndex((route) => route.name === open);
    if (index < 0) {
      if (name) dispatchAction(CommonActions.navigate(name, params));
      return;
    }
    const nextRoutes = name ? [{ name, params: params as object | undefined }] : [];
    const routes = [...openRoutes.slice(0, index), ...nextRoutes];
    // A stack needs at least one screen, so its first screen can't be closed without a replacement.
    if (routes.length === 0) return;
    dispatchAction(
      CommonActions.reset({ index: routes.length - 1, routes } as Parameters<typeof CommonActions.reset>[0]),
    );
  },

  goBack(): void {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },

  popToTop(): void {
    if (getFocusedStates()[1]?.index) dispatchAction(StackActions.popToTop());
  },

  /**
   * Closes all screens of the current tab and of the route's tab before opening the route. If the route itself is a
   * tab, closes the screens of all tabs.
   */
  navigateWithReset(name: RouteName): void {
    const [tabs] = getFocusedStates();
    if (isTab(name)) {
      dispatchAction({ ...CommonActions.reset({ routes: [{ name }] }), target: tabs?.key });
      return;
    }
    NavigationController.popToTop();
    openTab(findTab(name));
    NavigationController.popToTop();
    (NavigationController.navigate as (name: RouteName) => void)(name);
  },

  isRouteVisible(name: RouteName): boolean {
    const state = getFocusedStates().at(-1);
    return state?.routes[state.index ?? 0]?.name === name;
  },

  resetOtherTabs(): void {
    const [tabs] = getFocusedStates();
    const routes = tabs?.routes.filter((_route, index) => index === tabs.index);
    dispatchAction({ ...CommonActions.reset({ routes } as PartialState<NavigationState>), target: tabs?.key });
    NavigationController.updateAccountTab();
  },

  /** Replaces the first screen of the account tab after a sign-in or sign-out. Screens above it stay open. */
  updateAccountTab(): void {
    const [tabs] = getFocusedStates();
    const accountStack = tabs?.routes.find(({ name }) => name === Routes.MoreStack)?.state;
    const [firstRoute, ...routesAbove] = accountStack?.routes ?? [];
    if (!firstRoute || firstRoute.name === getAccountRoute()) return;
    const routes = [{ name: getAccountRoute() }, ...routesAbove] as PartialState<NavigationState>["routes"];
    dispatchAction({ ...CommonActions.reset({ index: routesAbove.length, routes }), target: accountStack?.key });
  },
};

const getAccountRoute = () =>
  MemoryGateway.get(MEMORY_GATEWAY.LOGIN_KEY) === true ? Routes.CustomerInfo : Routes.More;

function resolveAccountRoute(name: RouteName): RouteName {
  if (name !== Routes.CustomerInfo && name !== Routes.More) return name;
  NavigationController.updateAccountTab();
  return getAccountRoute();
}

type State = NavigationState | PartialState<NavigationState>;

/** Returns the state of the tabs, then of the current tab's stack, then of any navigators inside the open screen. */
function getFocusedStates(): State[] {
  const states: State[] = [];
  let state: State | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state) {
    states.push(state);
    state = state.routes[state.index ?? 0]?.state;
  }
  return states;
}

function isTab(name: string): boolean {
  const [tabs] = getFocusedStates();
  return tabs?.routeNames?.includes(name) ?? false;
}

function isInCurrentTab(name: string): boolean {
  const [_tabs, ...openStacks] = getFocusedStates();
  return openStacks.some(({ routeNames }) => routeNames?.includes(name));
}

function findTab(name: RouteName): string | undefined {
  const owner = Object.entries(routesByTab).find(([, routes]) => routes?.includes(name));
  return owner?.[0] ?? findUnrenderedTab();
}

/** Returns the current tab if it hasn't been rendered yet, because its routes are unknown until then. */
function findUnrenderedTab(): string | undefined {
  const [tabs, stack] = getFocusedStates();
  const isRendered = stack !== undefined;
  return isRendered ? undefined : tabs?.routes[tabs.index ?? 0]?.name;
}

function openInTab(tab: string | undefined, name: RouteName, params?: object): void {
  openTab(tab, { screen: name, params, initial: false, pop: true });
}

/**
 * Keeps the tab's other parameters, except for the screen that an earlier call opened inside the tab. Otherwise, that
 * screen would open again.
 */
function openTab(name: string | undefined, params?: object): void {
  if (!name) return;
  const changes = params && { screen: undefined, params: undefined, state: undefined, ...params };
  dispatchAction(CommonActions.navigate(name, changes, { merge: true }));
}

function dispatchAction(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}
