import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer, type ParamListBase, type RouteProp } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { NavigationController } from "./NavigationController";
import { type RouteName, Routes, routesByTab } from "./Routes";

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
const shared = [Routes.ProductDetail, Routes.Wishlist];

/** Like the application's tabs, has routes of its own and shared ones. */
function TabStack({ route }: { route: RouteProp<ParamListBase> }) {
  const own = routesByTab[route.name as RouteName] ?? [];
  return (
    <Stack.Navigator>
      {[...own, ...shared].map((name) => (
        <Stack.Screen key={name} name={name} component={Screen} />
      ))}
    </Stack.Navigator>
  );
}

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

/** The current tab and its open routes. */
function open() {
  const state = navigationRef.getRootState();
  const tab = state?.routes[state.index];
  return [tab?.name, tab?.state?.routes.map(({ name }) => name)];
}

const params = () => navigationRef.getCurrentRoute()?.params;

const product = (id: number) => ({ productItem: { id } });

test("a shared route opens in the current tab, and again only when pushed", async () => {
  await act(() => navigate(Routes.ProductDetail, { ...product(55), screenName: "cartScreen" }));
  await act(() => navigate(Routes.Wishlist));
  await act(() => navigate(Routes.ProductDetail, product(56)));
  expect(open()).toEqual(["HomeStack", ["Home", "ProductDetail"]]);
  expect(params()).toEqual(product(56));

  await act(() => push(Routes.ProductDetail, product(57)));
  expect(open()).toEqual(["HomeStack", ["Home", "ProductDetail", "ProductDetail"]]);
  await act(() => popToTop());
  expect(open()).toEqual(["HomeStack", ["Home"]]);
});

test("the page in front can stay when all others close", async () => {
  await act(() => navigate(Routes.ProductDetail, product(55)));
  await act(() => navigateInTab(Routes.cartStack, Routes.Wishlist));
  await act(() => resetOtherTabs());
  expect(open()).toEqual(["CartStack", ["Cart", "Wishlist"]]);
  await act(() => navigate(Routes.HomeStack));
  expect(open()).toEqual(["HomeStack", ["Home"]]);
});

test("who returns to an open route changes only what is new; a closed one isn't opened again", async () => {
  await act(() => navigate(Routes.ProductDetail, product(55)));
  await act(() => navigate(Routes.Wishlist));
  await act(() => returnTo(Routes.ProductDetail, { screenName: "cartScreen" }));
  expect(params()).toEqual({ ...product(55), screenName: "cartScreen" });

  await act(() => returnTo(Routes.Wishlist, {}));
  expect(open()).toEqual(["HomeStack", ["Home"]]);
});

/** Never called. The compiler must reject each marked call. */
function wrongParameters() {
  // @ts-expect-error: the product is missing.
  navigate(Routes.ProductDetail);
  // @ts-expect-error: misspelt.
  navigateInTab(Routes.HomeStack, Routes.ProductDetail, { ...product(1), screeName: "cartScreen" });
  // @ts-expect-error: only one of the two opens without parameters.
  push(params() ? Routes.Wishlist : Routes.ProductDetail);
  // @ts-expect-error: misspelt.
  returnTo(Routes.ProductDetail, { product: {} });
}
void wrongParameters;

test("a route that this tab lacks opens on top of its own tab's first route", async () => {
  await act(() => navigate(Routes.Benefit, { traderRanking: "gold" }));
  expect(open()).toEqual(["MoreStack", ["More", "Benefit"]]);
  expect(params()).toEqual({ traderRanking: "gold" });

  await act(() => navigate(Routes.HomeStack));
  await act(() => navigate(Routes.Benefit));
  expect(open()).toEqual(["MoreStack", ["More", "Benefit"]]);
});

test("a tab keeps its parameters and does not open what it was once opened for", async () => {
  await act(() => navigate(Routes.cartStack, { isTabSelected: true }));
  await act(() => navigate(Routes.HomeStack));
  await act(() => navigate(Routes.cartStack));
  expect(navigationRef.getRootState()?.routes[1]?.params).toMatchObject({ isTabSelected: true });

  await act(() => navigate(Routes.Promo));
  expect(open()).toEqual(["HomeStack", ["Home", "Promo"]]);
  await act(() => goBack());
  await act(() => navigate(Routes.HomeStack, { isTabSelected: true }));
  expect(open()).toEqual(["HomeStack", ["Home"]]);
});

test.each([
  ["the first page of another tab", Routes.Cart, ["CartStack", ["Cart"]]],
  ["the first page of this tab", Routes.Home, ["HomeStack", ["Home"]]],
  ["a page that any tab can show", Routes.Wishlist, ["HomeStack", ["Home", "Wishlist"]]],
  ["a page of another tab", Routes.HistoryPoint, ["MoreStack", ["More", "HistoryPoint"]]],
  ["a tab", Routes.HomeStack, ["HomeStack", ["Home"]]],
])("a reset to %s closes all else there and in the tab that it leaves", async (_name, route, expected) => {
  await act(() => navigate(Routes.Benefit));
  await act(() => navigate(Routes.HomeStack));
  await act(() => navigate(Routes.ProductDetail, product(55)));
  await act(() => navigateWithReset(route));
  expect(open()).toEqual(expected);
  await act(() => navigate(Routes.HomeStack));
  expect(open()[1]?.slice(0, 1)).toEqual(["Home"]);
  expect(open()[1]).not.toContain("ProductDetail");
});

test("the account tab begins with the member's home or the guest's menu, whichever is asked for", async () => {
  await act(() => navigate(Routes.MoreStack));
  await act(() => navigate(Routes.Wishlist));
  MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, true);
  await act(() => updateAccountTab());
  expect(open()).toEqual(["MoreStack", ["CustomerInfo", "Wishlist"]]);
  await act(() => navigate(Routes.More));
  expect(open()).toEqual(["MoreStack", ["CustomerInfo"]]);

  MemoryGateway.set(MEMORY_GATEWAY.LOGIN_KEY, false);
  await act(() => navigateWithReset(Routes.CustomerInfo));
  expect(open()).toEqual(["MoreStack", ["More"]]);
});

test("a page opens also in a tab that begins anew in the same moment", async () => {
  await act(() => navigate(Routes.Wishlist));
  await act(() => {
    navigateWithReset(Routes.MoreStack);
    navigate(Routes.Wishlist);
  });
  expect(open()).toEqual(["MoreStack", ["More", "Wishlist"]]);
  await act(() => navigate(Routes.HomeStack));
  expect(open()).toEqual(["HomeStack", ["Home"]]);
});

test("a route that no tab has, and a step back from the first, change nothing", async () => {
  const complaint = jest.spyOn(console, "error");
  await act(() => {
    navigate(Routes.PromoStack);
    push(Routes.Blank);
    goBack();
    popToTop();
  });
  expect(open()).toEqual(["HomeStack", ["Home"]]);
  expect(complaint).not.toHaveBeenCalled();
});
