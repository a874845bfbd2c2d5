/*
 * Runs the navigation controller against real tab and stack navigators with empty screens. Before
 * each test a new container is attached to the controller's shared reference, and the tests then
 * compare the current tab, the names in its stack and the visible route's parameters. Each step
 * runs in its own `act`, so that the navigators have rendered before the next step reads their
 * state. One test puts two calls into a single `act` on purpose.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer, type ParamListBase, type RouteProp } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { NavigationController } from "./NavigationController";
import { type RouteName, Routes, routesByTab } from "./Routes";

/**
 * The methods can be taken out of the object because they call each other through
 * `NavigationController`, not through `this`.
 */
const {
  updateAccountTab,
  resetOtherTabs,
  navigationRef,
  navigate,
  navigateInTab,
  returnTo,
  push,
  popToTop,
  goBack,
  navigateWithReset,
} = NavigationController;

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();
const Screen = () => null;
/**
 * Every tab's stack gets these routes, so `navigate` opens them in the current tab instead of
 * switching to another.
 */
const sharedRoutes = [Routes.ProductDetail, Routes.Wishlist];

function TabStack({ route }: { route: RouteProp<ParamListBase> }) {
  // The tab's own routes come first in the stack, and the first of them becomes its initial
  // screen.
  const ownRoutes = routesByTab[route.name as RouteName] ?? [];
  return (
    <Stack.Navigator>
      {[...ownRoutes, ...sharedRoutes].map((name) => (
        <Stack.Screen key={name} name={name} component={Screen} />
      ))}
    </Stack.Navigator>
  );
}

// The home tab is listed first, so each test starts there. The other tabs have no stack state
// until they are first opened.
beforeEach(async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Tabs.Navigator>
        {[Routes.HomeStack, Routes.cartStack, Routes.MoreStack].map((name) => (
          <Tabs.Screen key={name} name={name} component={TabStack} />
        ))}
      </Tabs.Navigator>
    </NavigationContainer>,
  );
});

/**
 * Gives the tab's name and its route names from the bottom of the stack to the top, such as
 * "HomeStack" with "Home" and "Wishlist".
 */
function getCurrentTabAndRoutes() {
  const state = navigationRef.getRootState();
  const tab = state?.routes[state.index];
  return [tab?.name, tab?.state?.routes.map(({ name }) => name)];
}

const getCurrentParams = () => navigationRef.getCurrentRoute()?.params;

const createProductParams = (id: number) => ({ productItem: { id } });

test("navigate returns to an open route with the new parameters, and push opens the route a second time", async () => {
  await act(() => navigate(Routes.ProductDetail, { ...createProductParams(55), screenName: "cartScreen" }));
  await act(() => navigate(Routes.Wishlist));
  await act(() => navigate(Routes.ProductDetail, createProductParams(56)));
  // The wishlist above the product was closed on the way back. The next check shows that the
  // parameters were replaced, not merged: `screenName` is gone.
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home", "ProductDetail"]]);
  expect(getCurrentParams()).toEqual(createProductParams(56));

  await act(() => push(Routes.ProductDetail, createProductParams(57)));
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home", "ProductDetail", "ProductDetail"]]);
  await act(() => popToTop());
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home"]]);
});

test("resetOtherTabs closes the screens of all tabs except the current one", async () => {
  await act(() => navigate(Routes.ProductDetail, createProductParams(55)));
  // The wishlist is a shared route, so a plain `navigate` would have opened it in the home tab.
  await act(() => navigateInTab(Routes.cartStack, Routes.Wishlist));
  await act(() => resetOtherTabs());
  expect(getCurrentTabAndRoutes()).toEqual(["CartStack", ["Cart", "Wishlist"]]);
  await act(() => navigate(Routes.HomeStack));
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home"]]);
});

test("returnTo changes only the given parameters, and doesn't open a closed route", async () => {
  await act(() => navigate(Routes.ProductDetail, createProductParams(55)));
  await act(() => navigate(Routes.Wishlist));
  // The product keeps its `productItem` because `returnTo` merges the change into the existing
  // parameters.
  await act(() => returnTo(Routes.ProductDetail, { screenName: "cartScreen" }));
  expect(getCurrentParams()).toEqual({ ...createProductParams(55), screenName: "cartScreen" });

  // The previous `returnTo` closed the wishlist, so this call only goes back one screen, from the
  // product to the home screen.
  await act(() => returnTo(Routes.Wishlist, {}));
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home"]]);
});

/** TypeScript must reject each call that is marked with `@ts-expect-error`. The function itself is never called. */
function wrongParameters() {
  // @ts-expect-error: the product is missing.
  navigate(Routes.ProductDetail);
  // @ts-expect-error: `screenName` is misspelt.
  navigateInTab(Routes.HomeStack, Routes.ProductDetail, { ...createProductParams(1), screeName: "cartScreen" });
  // @ts-expect-error: only one of the two opens without parameters.
  push(getCurrentParams() ? Routes.Wishlist : Routes.ProductDetail);
  // @ts-expect-error: the parameter is called `productItem`.
  returnTo(Routes.ProductDetail, { product: {} });
}
// Mentions the function without calling it, so that it doesn't count as unused.
void wrongParameters;

test("opens a route of another tab above the first screen of that tab", async () => {
  await act(() => navigate(Routes.Benefit, { traderRanking: "gold" }));
  expect(getCurrentTabAndRoutes()).toEqual(["MoreStack", ["More", "Benefit"]]);
  expect(getCurrentParams()).toEqual({ traderRanking: "gold" });

  await act(() => navigate(Routes.HomeStack));
  // The benefit screen is still open in its tab. It is reused, not stacked a second time.
  await act(() => navigate(Routes.Benefit));
  expect(getCurrentTabAndRoutes()).toEqual(["MoreStack", ["More", "Benefit"]]);
});

test("keeps the parameters of a tab, but doesn't open its earlier screen again", async () => {
  await act(() => navigate(Routes.cartStack, { isTabSelected: true }));
  await act(() => navigate(Routes.HomeStack));
  await act(() => navigate(Routes.cartStack));
  // The cart tab is at index 1. Its parameters survive a later call that passes none.
  expect(navigationRef.getRootState()?.routes[1]?.params).toMatchObject({ isTabSelected: true });

  // Opening this screen from the cart tab stores its name in the home tab's parameters. The later
  // call with new parameters must not open it again from there.
  await act(() => navigate(Routes.Promo));
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home", "Promo"]]);
  await act(() => goBack());
  await act(() => navigate(Routes.HomeStack, { isTabSelected: true }));
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home"]]);
});

// Each row gives a description for the test's name, the route, and the expected tab with its
// stack.
test.each([
  ["the first screen of another tab", Routes.Cart, ["CartStack", ["Cart"]]],
  ["the first screen of the current tab", Routes.Home, ["HomeStack", ["Home"]]],
  ["a screen that all tabs share", Routes.Wishlist, ["HomeStack", ["Home", "Wishlist"]]],
  ["a screen of another tab", Routes.HistoryPoint, ["MoreStack", ["More", "HistoryPoint"]]],
  ["a tab", Routes.HomeStack, ["HomeStack", ["Home"]]],
])("navigateWithReset opens %s and closes all other screens of both tabs", async (_name, route, expected) => {
  // Opens a screen above the first one in two tabs, so that a reset has something to close in
  // both.
  await act(() => navigate(Routes.Benefit));
  await act(() => navigate(Routes.HomeStack));
  await act(() => navigate(Routes.ProductDetail, createProductParams(55)));
  await act(() => navigateWithReset(route));
  expect(getCurrentTabAndRoutes()).toEqual(expected);
  await act(() => navigate(Routes.HomeStack));
  // Checks only the first screen, because in the row with the wishlist that screen still lies
  // above it.
  expect(getCurrentTabAndRoutes()[1]?.slice(0, 1)).toEqual(["Home"]);
  expect(getCurrentTabAndRoutes()[1]).not.toContain("ProductDetail");
});

test("the first screen of the account tab depends on the sign-in, not on the requested route", async () => {
  await act(() => navigate(Routes.MoreStack));
  await act(() => navigate(Routes.Wishlist));
  MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, true);
  await act(() => updateAccountTab());
  expect(getCurrentTabAndRoutes()).toEqual(["MoreStack", ["CustomerInfo", "Wishlist"]]);
  // While signed in, `More` resolves to `CustomerInfo`, and returning to it closes the wishlist
  // above.
  await act(() => navigate(Routes.More));
  expect(getCurrentTabAndRoutes()).toEqual(["MoreStack", ["CustomerInfo"]]);

  // Later tests also rely on this value, because `beforeEach` doesn't reset it.
  MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, false);
  await act(() => navigateWithReset(Routes.CustomerInfo));
  expect(getCurrentTabAndRoutes()).toEqual(["MoreStack", ["More"]]);
});

test("opens a screen in a tab that was reset immediately before", async () => {
  await act(() => navigate(Routes.Wishlist));
  // Both calls share one `act`, so the second runs before the reset tab has rendered its stack.
  // The tab's routes are still unknown then, and the controller has to assume that the current tab
  // has the wishlist.
  await act(() => {
    navigateWithReset(Routes.MoreStack);
    navigate(Routes.Wishlist);
  });
  expect(getCurrentTabAndRoutes()).toEqual(["MoreStack", ["More", "Wishlist"]]);
  await act(() => navigate(Routes.HomeStack));
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home"]]);
});

test("ignores routes that no tab has, and going back from the first screen", async () => {
  // In development, the navigation library logs an error for an action that no navigator handles.
  // A silent console shows that the controller dropped these calls before dispatching them.
  const logError = jest.spyOn(console, "error");
  await act(() => {
    navigate(Routes.PromoStack);
    push(Routes.Blank);
    goBack();
    popToTop();
  });
  expect(getCurrentTabAndRoutes()).toEqual(["HomeStack", ["Home"]]);
  expect(logError).not.toHaveBeenCalled();
});
