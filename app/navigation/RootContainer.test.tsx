import { act, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { DeviceEventEmitter, StyleSheet } from "react-native";
import { Provider } from "react-redux";
import { CMS } from "../config/contentConstants";
import { errorResponse, flushPendingWork, respondInTurn, signInTestMember, testShop } from "../data/testShop";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { PushHelper } from "../integrations/PushHelper";
import { appState } from "../platform/appState";
import { device } from "../platform/device";
import { network } from "../platform/network";
import { DropDownHolder } from "../presentation/components/feedback/DropDownHolder";
import { openCart } from "../presentation/components/header/openCart";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getCMS } from "../state/home";
import { getString } from "../theme/getString";
import { RootContainer } from "./RootContainer";

const { navigate, navigateWithReset, navigationRef } = NavigationController;

async function openShop(answers = {}) {
  const shop = testShop({ "GET rest/V1/customers/me": errorResponse(401), ...answers });
  jest.spyOn(device, "getUniqueId").mockResolvedValue("D1");
  await render(
    <Provider store={shop.store}>
      <RootContainer />
    </Provider>,
  );
  return shop;
}

const tabShown = () => navigationRef.getRootState()?.routes[navigationRef.getRootState()?.index ?? 0]?.name;
const routeShown = () => navigationRef.getCurrentRoute()?.name;

test.each([
  ["a guest once, without a question after anybody's account", false],
  ["a member again when it knows who is there", true],
])("the start asks for the home page of %s", async (_name, isMember) => {
  const homePage = "POST rest/V1/page-builder/cms-page/new-mobile-home-page";
  const { store, sent } = testShop({ "GET rest/V1/customers/me": { id: 7 }, [homePage]: { children: [] } });
  if (isMember) await signInTestMember();
  store.dispatch(getCMS(CMS.HOME_PAGE_ID));
  await flushPendingWork();
  await render(
    <Provider store={store}>
      <RootContainer />
    </Provider>,
  );
  await waitFor(() => expect(sent(/country-codes/)).toHaveLength(1));
  await act(flushPendingWork);
  const more = isMember ? ["GET rest/V1/customers/me", homePage] : [];
  expect(sent(/customers\/me$|cms-page/)).toEqual([homePage, ...more]);
});

test("a sign-in begun in the cart leaves the cart there, and the member's home in the account tab", async () => {
  await openShop({ "GET rest/V1/customers/me": { id: 7 } });
  await act(() => navigate(Routes.MoreStack));
  await act(() => navigate(Routes.cartStack));
  await act(() => navigate(Routes.Authen));
  expect([tabShown(), routeShown()]).toEqual(["CartStack", "Authen"]);

  await act(signInTestMember);
  expect([tabShown(), routeShown()]).toEqual(["CartStack", "Authen"]);
  await act(() => navigateWithReset(Routes.Home));
  expect([tabShown(), routeShown()]).toEqual(["HomeStack", "Home"]);
  await act(() => navigate(Routes.cartStack));
  expect(routeShown()).toBe("Cart");
  await act(() => navigate(Routes.MoreStack));
  expect(routeShown()).toBe("CustomerInfo");
});

test("back at a tab's first screen leads to the tab seen before", async () => {
  await openShop();
  const shopper = userEvent.setup();
  await act(() => navigate(Routes.Web, { html: "" }));
  await act(() => navigate(Routes.cartStack, { isTabSelected: false }));
  await shopper.press(screen.getByRole("button", { name: "Kembali" }));
  await waitFor(() => expect([tabShown(), routeShown()]).toEqual(["HomeStack", "WebScreen"]));
});

test.each([
  ["the bag", () => openCart(), Routes.cartStack, Routes.Cart],
  ["a message", () => PushHelper.push("cart"), Routes.cartStack, Routes.Cart],
  ["a link to all brands", () => PushHelper.handDeepLink("brands", true), Routes.BrandStack, Routes.Brand],
] as const)("%s opens its page, whatever else the tab shows", async (_name, open, tab, route) => {
  await openShop();
  await act(open);
  for (const next of [tab, Routes.HomeStack]) {
    await act(() => navigate(Routes.Web, { html: "" }));
    await act(() => navigate(next));
    await act(open);
    expect([tabShown(), routeShown()]).toEqual([tab, route]);
  }
});

test("the shop's name leads to the home page, also when its tab shows a product", async () => {
  await openShop();
  await act(() => navigate(Routes.Web, { html: "" }));
  await act(() => navigate(Routes.MoreStack));
  await userEvent.setup().press(screen.getByRole("button", { name: "Kelvanti" }));
  expect([tabShown(), routeShown()]).toEqual(["HomeStack", "Home"]);
});

test("who comes back sees fresh data, but keeps the page that a link has opened", async () => {
  const reports: ((state: string) => void)[] = [];
  jest.spyOn(appState, "onChange").mockImplementation((report) => {
    reports.push(report);
    return () => {};
  });
  const { sent } = await openShop();
  // This is the last request of an app launch.
  await waitFor(() => expect(sent(/flash-sale-widget/)).toHaveLength(1));
  const comeBack = async () => {
    const before = sent(/customers\/me$|mega-menus|cms-page/).length;
    await act(() => {
      for (const state of ["background", "active"]) for (const report of reports) report(state);
    });
    return sent(/customers\/me$|mega-menus|cms-page/).slice(before);
  };

  MemoryGateway.set("LoadCMSDeepLink", true);
  expect(await comeBack()).toEqual([expect.stringContaining("new-menu-top-mobile"), expect.stringContaining("footer")]);
  expect(await comeBack()).toContainEqual("POST rest/V1/page-builder/cms-page/new-mobile-home-page");
});

test("a page that could not be loaded says so, while a home page that is not renewed stays without a word", async () => {
  const showErrorAlert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const pages = "POST rest/V1/page-builder/cms-page";
  const { store } = await openShop({
    [`${pages}/${CMS.HOME_PAGE_ID}`]: respondInTurn({ children: [] }, errorResponse(503)),
    [`${pages}/ramadan`]: errorResponse(503, "Sedang ramai"),
  });
  for (const pageId of [CMS.HOME_PAGE_ID, CMS.HOME_PAGE_ID, "ramadan", "ramadan"]) {
    await act(async () => {
      store.dispatch(getCMS(pageId));
      await flushPendingWork();
    });
  }
  expect(showErrorAlert.mock.calls).toEqual([["Sedang ramai"], ["Sedang ramai"]]);
});

test("the home page is there again at once, and shows until another page has come", async () => {
  const pages = "POST rest/V1/page-builder/cms-page";
  const page = (text: string) => ({ children: [{ type: "row", children: [{ type: "heading", heading: { text } }] }] });
  const never = new Promise(() => {});
  const { store } = await openShop({
    [`${pages}/${CMS.HOME_PAGE_ID}`]: respondInTurn(page("Terlaris"), never),
    [`${pages}/ramadan`]: page("Ramadan"),
    [`${pages}/lebaran`]: never,
  });
  for (const [pageId, title] of [
    [CMS.HOME_PAGE_ID, "Terlaris"],
    ["ramadan", "Ramadan"],
    [CMS.HOME_PAGE_ID, "Terlaris"],
    ["lebaran", "Terlaris"],
  ] as const) {
    await act(async () => {
      store.dispatch(getCMS(pageId));
      await flushPendingWork();
    });
    expect(screen.getAllByRole("header", { name: /^(Terlaris|Ramadan)$/ })).toEqual([
      screen.getByRole("header", { name: title }),
    ]);
  }
});

test("the home page of a start without a connection comes once there is one", async () => {
  const reports: ((isConnected: boolean) => void)[] = [];
  jest.spyOn(network, "onChange").mockImplementation((report) => {
    reports.push(report);
    return () => {};
  });
  const answers = respondInTurn(errorResponse(503), { children: [] });
  await openShop({ [`POST rest/V1/page-builder/cms-page/${CMS.HOME_PAGE_ID}`]: answers });
  const failure = () => screen.queryByText(getString("pageNotLoaded"));
  await waitFor(() => expect(failure()).toBeOnTheScreen());
  await act(() => {
    for (const isConnected of [false, true]) for (const report of reports) report(isConnected);
  });
  await waitFor(() => expect(failure()).toBeNull());
});

test("Android's keyboard covers nothing of the page, and the tabs make room for it", async () => {
  await openShop();
  const press = (event: string, height: number) =>
    act(() => DeviceEventEmitter.emit(event, { endCoordinates: { height } }));
  const covered = () => StyleSheet.flatten(screen.toJSON()?.props.style).paddingBottom;

  await press("keyboardDidShow", 300);
  expect(covered()).toBe(300);
  expect(screen.queryAllByRole("tab")).toEqual([]);
  await press("keyboardDidHide", 0);
  expect(covered()).toBe(0);
  expect(screen.getAllByRole("tab")).toHaveLength(5);
});

const pressBack = () => act(() => DeviceEventEmitter.emit("hardwareBackPress"));

test("Back that was meant for the checkout leaves the page of the order that has just come up, and a later one closes it", async () => {
  await openShop();
  await act(() => navigate(Routes.CheckoutFinal, { orderId: "88001", paymentMethod: { code: "bca_va", title: "" } }));
  await screen.findByText(getString("orderPlaced"));
  await pressBack();
  expect(routeShown()).toBe("CheckoutFinal");
  await act(() => jest.advanceTimersByTime(2000));
  await pressBack();
  expect(routeShown()).toBe("Home");
});

test("a link's page lies over an open dialog, one press of Back leads to its page again, and the next one closes it", async () => {
  await openShop({ "GET rest/V1/customers/me": { id: 7 } });
  await act(signInTestMember);
  const question = () => screen.queryByText(getString("deleteAccountWarning"));

  await act(() => navigate(Routes.MoreStack));
  await userEvent.setup().press(await screen.findByText(getString("deleteAccount").toUpperCase()));
  expect(question()).toBeOnTheScreen();
  await act(() => navigate(Routes.Web, { html: "" }));
  expect([routeShown(), question()]).toEqual(["WebScreen", null]);

  await pressBack();
  expect(routeShown()).toBe("CustomerInfo");
  expect(question()).toBeOnTheScreen();
  await pressBack();
  expect([routeShown(), question()]).toEqual(["CustomerInfo", null]);
});
