import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { errorResponse, flushPendingWork, testShop } from "../../../data/testShop";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { getRecordedCalls } from "../../../platform/recordCall";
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

async function openHome(answers = {}) {
  const { store, sent } = testShop(answers);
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

const screenInFront = () => NavigationController.navigationRef.getCurrentRoute()?.name;
const go = (move: () => void) => act(move);

/** The carousel renders all pages three times and stops at the middle copy. */
async function swipeTo(index: number) {
  const x = (node.children.length + index) * getWindowWidth();
  let row = screen.getAllByRole("button")[0]?.parent;
  while (row && row.type !== "RCTScrollView") row = row.parent;
  if (!row) throw new Error("The banners don't stand in a row.");
  await fireEvent.scroll(row, { nativeEvent: { contentOffset: { x, y: 0 } } });
  await act(() => jest.advanceTimersByTime(100));
}

test("a banner is reported when the carousel rests on it, once for each visit", async () => {
  await openHome();
  const seen = () => getRecordedCalls().map(({ values }) => (values[1] as { eventLabel?: string }).eventLabel);
  for (const index of [1, 0, 1]) await swipeTo(index);
  expect(seen()).toEqual(["Gaun", "Diskon"]);

  await go(() => NavigationController.push(Routes.Wishlist));
  await go(() => NavigationController.goBack());
  for (const index of [2, 1]) await swipeTo(index);
  expect(seen()).toEqual(["Gaun", "Diskon", "Rumah", "Gaun"]);
});

test("a product's banner opens it, unless the shopper has gone on before it arrives", async () => {
  let answer = (_products: object) => {};
  const products = () => new Promise((resolve) => (answer = resolve));
  const { sent } = await openHome({ "GET rest/V1/products": products });
  await swipeTo(1);
  const tap = () => fireEvent.press(screen.getByRole("button", { name: "Gaun" }));

  await tap();
  await tap();
  await act(flushPendingWork);
  expect(sent(/products/)).toHaveLength(1);
  await go(() => NavigationController.push(Routes.Wishlist));
  answer({ items: [{ id: 1001 }] });
  await act(flushPendingWork);
  expect(screenInFront()).toBe(Routes.Wishlist);

  await go(() => NavigationController.goBack());
  await tap();
  await act(flushPendingWork);
  answer({ items: [{ id: 1001 }] });
  await act(flushPendingWork);
  expect(screenInFront()).toBe(Routes.ProductDetail);
});

test.each([
  ["can't be asked for", errorResponse(503, "Sedang ramai"), Routes.Home, [["Sedang ramai"]]],
  ["is gone", { items: [] }, Routes.Blank, []],
])("a banner says so when its product %s", async (_name, answer, route, alerts) => {
  const showErrorAlert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  await openHome({ "GET rest/V1/products": answer });
  await swipeTo(1);
  await fireEvent.press(screen.getByRole("button", { name: "Gaun" }));
  await act(flushPendingWork);
  expect([screenInFront(), showErrorAlert.mock.calls]).toEqual([route, alerts]);
});

test("a banner with the name of a content page opens that page", async () => {
  const { sent } = await openHome({ "POST rest/V1/page-builder/cms-page/mobile-gajian-page": {} });
  await swipeTo(3);
  await fireEvent.press(screen.getByRole("button", { name: "Gajian" }));
  await act(flushPendingWork);
  expect(sent(/mobile-gajian-page/)).toHaveLength(1);
});
