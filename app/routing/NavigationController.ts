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

/** Bound by the navigation container. Until then, and after the container is gone, every call is dropped. */
const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Opens routes by name from anywhere: the application is a row of tabs, each with a stack of its own. */
export const NavigationController = {
  navigationRef,

  /**
   * Goes back to the route when it is open in this tab, else opens it, if need be in the tab that owns it. An open
   * route forgets the parameters that it had; a tab keeps them.
   */
  navigate<Name extends RouteName>(requestedName: Name, ...[params]: RouteArguments<Name>): void {
    const name = resolveAccountRoute(requestedName);
    if (isTab(name)) openTab(name, params);
    else if (isInCurrentTab(name)) dispatchAction(CommonActions.navigate(name, params, { pop: true }));
    else openInTab(findTab(name), name, params);
  },

  /** The same in a tab of the caller's choice. */
  navigateInTab<Name extends RouteName>(tab: RouteName, name: Name, ...[params]: RouteArguments<Name>): void {
    openInTab(tab, name, params);
  },

  /** Goes back to an open route, which keeps all parameters but the changed ones. Once it is gone, one step back. */
  returnTo<Name extends RouteName>(requestedName: Name, changes: Partial<RouteParamList[Name]>): void {
    const name = resolveAccountRoute(requestedName);
    const isOpen = getFocusedStates().some(({ routes }) => routes.some((route) => route.name === name));
    if (isOpen) dispatchAction(CommonActions.navigate(name, changes, { pop: true, merge: true }));
    else NavigationController.goBack();
  },

  /** Opens the route once more even when it is open already. */
  push<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    if (isInCurrentTab(name)) dispatchAction(StackActions.push(name, params));
    else openInTab(findTab(name), name, params);
  },

  replace<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>): void {
    if (isInCurrentTab(name)) dispatchAction(StackActions.replace(name, params));
  },

  /** Closes the open route with all that was opened from it, and shows the next one in their place. */
  closeRoute<Name extends RouteName>(open: RouteName, name?: Name, params?: RouteParamList[Name]): void {
    const state = getFocusedStates().at(-1);
    const place = state?.routes.findIndex((route) => route.name === open) ?? -1;
    const next = name ? [{ name, params: params as object | undefined }] : [];
    if (place < 0 || place + next.length === 0) {
      if (name) dispatchAction(CommonActions.navigate(name, params));
      return;
    }
    const routes = [...(state?.routes.slice(0, place) ?? []), ...next];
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
   * Closes all that is open in this tab and in the route's own, and leaves the route there on top of the first page.
   * Under the name of a tab, all tabs begin anew and that one shows.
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

  /** Whether the route is in front. */
  isRouteVisible(name: RouteName): boolean {
    const state = getFocusedStates().at(-1);
    return state?.routes[state.index ?? 0]?.name === name;
  },

  /** All tabs but the one that shows begin anew. */
  resetOtherTabs(): void {
    const [tabs] = getFocusedStates();
    const routes = tabs?.routes.filter((_route, place) => place === tabs.index);
    dispatchAction({ ...CommonActions.reset({ routes } as PartialState<NavigationState>), target: tabs?.key });
    NavigationController.updateAccountTab();
  },

  /** Gives the account tab its right first page, below whatever is open there. */
  updateAccountTab(): void {
    const account = getFocusedStates()[0]?.routes.find(({ name }) => name === Routes.MoreStack)?.state;
    const [first, ...above] = account?.routes ?? [];
    if (!first || first.name === getAccountRoute()) return;
    const routes = [{ name: getAccountRoute() }, ...above] as PartialState<NavigationState>["routes"];
    dispatchAction({ ...CommonActions.reset({ index: above.length, routes }), target: account?.key });
  },
};

/** The account tab begins with the member's home or with the guest's menu. */
const getAccountRoute = () =>
  MemoryGateway.get(MEMORY_GATEWAY.LOGIN_KEY) === true ? Routes.CustomerInfo : Routes.More;

/** Whichever of the two is asked for, the right one opens. */
function resolveAccountRoute(name: RouteName): RouteName {
  if (name !== Routes.CustomerInfo && name !== Routes.More) return name;
  NavigationController.updateAccountTab();
  return getAccountRoute();
}

type State = NavigationState | PartialState<NavigationState>;

/** The row of tabs, then the stack of the tab that shows, then what may be open inside that. */
function getFocusedStates(): State[] {
  const states: State[] = [];
  let state: State | undefined = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state) {
    states.push(state);
    state = state.routes[state.index ?? 0]?.state;
  }
  return states;
}

const isTab = (name: string) => getFocusedStates()[0]?.routeNames?.includes(name) ?? false;

/** Whether the tab that shows has the route. */
const isInCurrentTab = (name: string) =>
  getFocusedStates()
    .slice(1)
    .some(({ routeNames }) => routeNames?.includes(name));

const findTab = (name: RouteName) =>
  Object.entries(routesByTab).find(([, routes]) => routes?.includes(name))?.[0] ?? findUnrenderedTab();

/** The tab that shows, while it is yet to be drawn and nobody can tell which routes it has. */
function findUnrenderedTab(): string | undefined {
  const [tabs, stack] = getFocusedStates();
  return stack ? undefined : tabs?.routes[tabs.index ?? 0]?.name;
}

function openInTab(tab: string | undefined, name: RouteName, params?: object): void {
  openTab(tab, { screen: name, params, initial: false, pop: true });
}

/** The tab keeps its parameters, but for those that once opened a route inside it: they would open that route again. */
function openTab(name: string | undefined, params?: object): void {
  const merged = params && { screen: undefined, params: undefined, state: undefined, ...params };
  if (name) dispatchAction(CommonActions.navigate(name, merged, { merge: true }));
}

function dispatchAction(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}
