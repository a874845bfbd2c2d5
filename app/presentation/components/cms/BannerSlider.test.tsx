import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { createErrorResponse, flushPendingWork, testShop } from "../../../data/testShop";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { getRecordedCalls } from "../../../platform/recordedCalls";
import { visibility } from "../../../platform/visibility";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getWindowWidth } from "../base/windowSize";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { BannerSlider } from "./BannerSlider";

const banner = (link_title: string, link_type: string, link_type_value: string) => ({
  type: "slide",
  slide: { link_title, link_type, link_type_value, event_label: link_title },
});

const node = {
  children: [
    banner("Diskon", "category", "45"),
    banner("Gaun", "product", "1001"),
    banner("Rumah", "category", "60"),
    banner("Gajian", "page", "mobile-gajian-page"),
  ],
};

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();
const Home = () => <BannerSlider node={node} />;
const Other = () => null;

const HomeStack = () => (
  <Stack.Navigator screenOptions={{ animation: "none" }}>
    <Stack.Screen name={Routes.Home} component={Home} />
    <Stack.Screen name={Routes.Wishlist} component={Other} />
    <Stack.Screen name={Routes.ProductDetail} component={Other} />
    <Stack.Screen name={Routes.Blank} component={Other} />
  </Stack.Navigator>
);

async function openHome(responses = {}) {
  const { store, sent } = testShop(responses);
  MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable: "authorized" });
  jest.spyOn(visibility, "watch").mockImplementation((_view, report) => {
    report(true);
    return () => {};
  });
  await render(
    <Provider store={store}>
      <NavigationContainer ref={NavigationController.navigationRef}>
        <Tabs.Navigator>
          <Tabs.Screen name={Routes.HomeStack} component={HomeStack} />
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  getRecordedCalls().length = 0;
  return { sent };
}

const getCurrentScreen = () => NavigationController.navigationRef.getCurrentRoute()?.name;
const navigate = (action: () => void) => act(action);

/** The carousel renders all banners three times, so this scrolls to the banner in the middle copy. */
async function swipeTo(index: number) {
  const x = (node.children.length + index) * getWindowWidth();
  let scrollView = screen.getAllByRole("button")[0]?.parent;
  while (scrollView && scrollView.type !== "RCTScrollView") scrollView = scrollView.parent;
  if (!scrollView) throw new Error("The banners have no scroll view.");
  await fireEvent.scroll(scrollView, { nativeEvent: { contentOffset: { x, y: 0 } } });
  await act(() => jest.advanceTimersByTime(100));
}

test("reports a banner once per visit when the carousel stops at it", async () => {
  await openHome();
  const getReportedLabels = () =>
    getRecordedCalls().map(({ values }) => (values[1] as { eventLabel?: string }).eventLabel);
  for (const index of [1, 0, 1]) await swipeTo(index);
  expect(getReportedLabels()).toEqual(["Gaun", "Diskon"]);

  await navigate(() => NavigationController.push(Routes.Wishlist));
  await navigate(() => NavigationController.goBack());
  for (const index of [2, 1]) await swipeTo(index);
  expect(getReportedLabels()).toEqual(["Gaun", "Diskon", "Rumah", "Gaun"]);
});

test("opens the product of a banner once, unless the shopper leaves the screen before the product is loaded", async () => {
  let respond = (_products: object) => {};
  const products = () => new Promise((resolve) => (respond = resolve));
  const { sent } = await openHome({ "GET rest/V1/products": products });
  await swipeTo(1);
  const tap = () => fireEvent.press(screen.getByRole("button", { name: "Gaun" }));

  await tap();
  await tap();
  await act(flushPendingWork);
  expect(sent(/products/)).toHaveLength(1);
  await navigate(() => NavigationController.push(Routes.Wishlist));
  respond({ items: [{ id: 1001 }] });
  await act(flushPendingWork);
  expect(getCurrentScreen()).toBe(Routes.Wishlist);

  await navigate(() => NavigationController.goBack());
  await tap();
  await act(flushPendingWork);
  respond({ items: [{ id: 1001 }] });
  await act(flushPendingWork);
  expect(getCurrentScreen()).toBe(Routes.ProductDetail);
});

test.each([
  [
    "an error message if the product can't be loaded",
    createErrorResponse(500, "Sedang ramai"),
    Routes.Home,
    [["Sedang ramai"]],
  ],
  ["the not-found screen if the product no longer exists", { items: [] }, Routes.Blank, []],
])("a tap on a product's banner shows %s", async (_name, response, route, alerts) => {
  const showErrorAlert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  await openHome({ "GET rest/V1/products": response });
  await swipeTo(1);
  await fireEvent.press(screen.getByRole("button", { name: "Gaun" }));
  await act(flushPendingWork);
  expect([getCurrentScreen(), showErrorAlert.mock.calls]).toEqual([route, alerts]);
});

test("opens the content page that a banner names", async () => {
  const { sent } = await openHome({ "POST rest/V1/page-builder/cms-page/mobile-gajian-page": {} });
  await swipeTo(3);
  await fireEvent.press(screen.getByRole("button", { name: "Gajian" }));
  await act(flushPendingWork);
  expect(sent(/mobile-gajian-page/)).toHaveLength(1);
});
