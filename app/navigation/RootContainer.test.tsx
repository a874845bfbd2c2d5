/*
 * Runs the whole application in RootContainer against a test shop with prepared responses, and
 * checks which tab, screen and requests result. Most tests open the shop, then navigate, open
 * links or emit platform events, and finally read NavigationController or the list of sent
 * requests. Spies and stored values that the launch depends on must be in place before the shop
 * opens. Timers are simulated, so delayed work runs when a test moves the clock.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { reloadAsync } from "expo-updates";
import { DeviceEventEmitter, StyleSheet } from "react-native";
import { Provider } from "react-redux";
import { CMS } from "../config/contentConstants";
import { settings } from "../config/settings";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { saveOrder } from "../data/checkout/savedOrders";
import { createErrorResponse, flushPendingWork, respondInTurn, signInTestMember, testShop } from "../data/testShop";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { PAYMENT_METHOD_CODE } from "../domain/payment/paymentMethods";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { AppsflyerGateway } from "../integrations/AppsflyerGateway";
import { PushHelper } from "../integrations/PushHelper";
import { appState } from "../platform/appState";
import { attribution } from "../platform/attribution";
import { device } from "../platform/device";
import { keyValueStorage } from "../platform/keyValueStorage";
import { network } from "../platform/network";
import { DropDownHolder } from "../presentation/components/feedback/DropDownHolder";
import { openCart } from "../presentation/components/header/openCart";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getStoreConfig } from "../state/general";
import { getCMS } from "../state/home";
import { getString } from "../theme/getString";
import { openLink } from "./openLink";
import { RootContainer } from "./RootContainer";

jest.mock("expo-updates", () => ({
  isEnabled: true,
  // Each check finds an update and each download brings a new one, so the application's own
  // conditions decide whether reloadAsync is called.
  checkForUpdateAsync: async () => ({ isAvailable: true }),
  fetchUpdateAsync: async () => ({ isNew: true }),
  reloadAsync: jest.fn(),
}));

const { navigate, navigateWithReset, navigationRef } = NavigationController;

/**
 * Opens the application as a guest, because the profile request fails with 401. A test's own
 * responses are spread last and can replace that answer, for example with { id: 7 } for a member.
 */
async function openTestShop(responses = {}) {
  const shop = testShop({ "GET rest/V1/customers/me": createErrorResponse(401), ...responses });
  jest.spyOn(device, "getUniqueId").mockResolvedValue("D1");
  await render(
    <Provider store={shop.store}>
      <RootContainer />
    </Provider>,
  );
  return shop;
}

/**
 * Gives the name of the tab's stack, whereas getVisibleRoute gives the innermost screen. Tests
 * compare both, since the right screen could open in the wrong tab.
 */
function getVisibleTab() {
  const tabsState = navigationRef.getRootState();
  return tabsState?.routes[tabsState.index]?.name;
}
const getVisibleRoute = () => navigationRef.getCurrentRoute()?.name;

test.each([
  ["once for a guest, without requesting a profile", false],
  ["again for a member after loading the profile", true],
])("requests the home page %s", async (_name, isMember) => {
  const homePage = "POST rest/V1/page-builder/cms-page/new-mobile-home-page";
  const { store, sent } = testShop({ "GET rest/V1/customers/me": { id: 7 }, [homePage]: { children: [] } });
  if (isMember) await signInTestMember();
  // Requested before the first render, so the launch meets a home page that has already been asked
  // for. A guest must cause no second request.
  store.dispatch(getCMS(CMS.HOME_PAGE_ID));
  await flushPendingWork();
  await render(
    <Provider store={store}>
      <RootContainer />
    </Provider>,
  );
  // The request for country codes shows that the launch has come far enough. The flush after it
  // gives a surplus request time to appear before the comparison.
  await waitFor(() => expect(sent(/country-codes/)).toHaveLength(1));
  await act(flushPendingWork);
  // For a member the full order is home page, profile, home page: the second page request must
  // follow the profile.
  const memberRequests = isMember ? ["GET rest/V1/customers/me", homePage] : [];
  expect(sent(/customers\/me$|cms-page/)).toEqual([homePage, ...memberRequests]);
});

test("keeps the cart tab after a sign-in in the cart, and shows the member's account in the account tab", async () => {
  await openTestShop({ "GET rest/V1/customers/me": { id: 7 } });
  // Opens the account tab as a guest first, so that the last step proves that the tab doesn't keep
  // its guest screen after the sign-in.
  await act(() => navigate(Routes.MoreStack));
  await act(() => navigate(Routes.cartStack));
  await act(() => navigate(Routes.Authen));
  expect([getVisibleTab(), getVisibleRoute()]).toEqual(["CartStack", "Authen"]);

  await act(signInTestMember);
  // Signing in doesn't navigate by itself; the reset in the next step leaves the form.
  expect([getVisibleTab(), getVisibleRoute()]).toEqual(["CartStack", "Authen"]);
  await act(() => navigateWithReset(Routes.Home));
  expect([getVisibleTab(), getVisibleRoute()]).toEqual(["HomeStack", "Home"]);
  await act(() => navigate(Routes.cartStack));
  expect(getVisibleRoute()).toBe("Cart");
  await act(() => navigate(Routes.MoreStack));
  expect(getVisibleRoute()).toBe("CustomerInfo");
});

test.each(["login", "register?ref=ANI"])(
  "ends the member's session before the link %s opens the form, so that the next member doesn't see the same searches",
  async (link) => {
    await openTestShop({ "GET rest/V1/customers/me": { id: 7 } });
    await act(signInTestMember);
    const storage = new StorageGateway();
    // Saved while the member is signed in, so null at the end shows that the link cleared it along
    // with the session.
    await storage.saveObject(MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS, ["batik"]);
    await act(() => PushHelper.handDeepLink(link));
    expect(getVisibleRoute()).toBe("Authen");
    expect(CustomerHelper.isSignedIn()).toBe(false);
    expect(await storage.get(MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS)).toBeNull();
  },
);

test("keeps a member signed in who opens the sign-in form with a banner", async () => {
  await openTestShop({ "GET rest/V1/customers/me": { id: 7 } });
  await act(signInTestMember);
  // Opens the same form as the login link above, but through openBannerLink, which must leave the
  // session alone.
  await act(() => PushHelper.openBannerLink("customer/account/login"));
  expect(getVisibleRoute()).toBe("Authen");
  expect(CustomerHelper.isSignedIn()).toBe(true);
});

test("shows the order after a payment with OVO, although the member's session has expired", async () => {
  await openTestShop({
    "GET rest/V1/customers/me": { id: 7 },
    "POST rest/V1/ovo/notification": createErrorResponse(401),
  });
  await act(signInTestMember);
  const paymentMethod = { code: PAYMENT_METHOD_CODE.OVO, title: "OVO" };
  // The order is saved with the member's id as a string, "7", while the profile has the number 7.
  // The link carries no order id, so the screen depends on this saved order.
  saveOrder({ orderId: 77, memberId: "7", paymentMethod, state: "placed" });
  await act(() => PushHelper.handDeepLink("ovo/secure-payment-result?authCode=1"));
  await waitFor(() => expect(getVisibleRoute()).toBe("CheckoutFinal"));
});

test("opens the website's form for a new password, and then the application's sign-in", async () => {
  jest.replaceProperty(settings, "websiteUrl", "https://shop.id");
  // The navigation library warns about functions in route parameters.
  jest.spyOn(console, "warn").mockImplementation(() => {});
  await openTestShop();
  const account = "https://shop.id/customer/account";
  // %2B is an encoded plus sign. The page must receive exactly this address, since a decoded token
  // would no longer match.
  const url = `${account}/createPassword/?id=5&token=a%2Bb`;
  await act(() => openLink(url));
  await act(() => jest.advanceTimersByTime(2000));
  // Searches the rendered tree for the first element with a source address. It searches anew on
  // each call, because the error message takes the page's place and a retry brings the page back.
  const findPage = () => screen.container.queryAll(({ props }) => props.source?.uri)[0];
  const sendEvent = (name: string, event: object) => fireEvent(findPage() as never, name, { nativeEvent: event });
  await waitFor(() => expect(findPage()).toHaveProp("source", { uri: url }));

  await sendEvent("error", { url });
  await userEvent.setup().press(screen.getByText(getString("tryAgain")));
  await waitFor(() => expect(findPage()).toBeOnTheScreen());
  await sendEvent("load", { url: `${account}/createpassword/`, title: "Password Baru" });
  expect(screen.getByText("Password Baru")).toBeOnTheScreen();

  // Asks the page's handler whether it may load an address. True lets the website continue; false
  // stops it, and for the login address the application's own form opens instead.
  const openPage = (url: string) => act(() => findPage()?.props.onShouldStartLoadWithRequest({ url }));
  expect(await openPage(`${account}/resetpasswordpost/?token=a%2Bb`)).toBe(true);
  expect(await openPage(`${account}/login/`)).toBe(false);
  await waitFor(() => expect(getVisibleRoute()).toBe("Authen"));
  // Back must lead to the home screen and not to the website's form, whose work is done.
  await pressBack();
  expect(getVisibleRoute()).toBe("Home");
});

test("returns from the first screen of a tab to the previous tab", async () => {
  await openTestShop();
  const shopper = userEvent.setup();
  // Opens in the home tab, which is in front after the launch, so that tab has more than its first
  // screen when the shopper returns.
  await act(() => navigate(Routes.Web, { html: "" }));
  await act(() => navigate(Routes.cartStack, { isTabSelected: false }));
  // The cart is the first screen of its stack, so there is nothing beneath it. The button must
  // bring back the home tab with the web screen still on top.
  await shopper.press(screen.getByRole("button", { name: "Kembali" }));
  await waitFor(() => expect([getVisibleTab(), getVisibleRoute()]).toEqual(["HomeStack", "WebScreen"]));
});

test.each([
  ["the cart button", () => openCart(), Routes.cartStack, Routes.Cart],
  ["a notification", () => PushHelper.push("cart"), Routes.cartStack, Routes.Cart],
  ["a link to all brands", () => PushHelper.handDeepLink("brands"), Routes.BrandStack, Routes.Brand],
] as const)("opens the right screen with %s, whatever else the tab shows", async (_name, open, tab, route) => {
  await openTestShop();
  await act(open);
  // Each round puts a web screen on top of the tab. In the first round that tab stays in front,
  // and in the second the home tab is in front, so open has to both change tabs and uncover the
  // right screen.
  for (const next of [tab, Routes.HomeStack]) {
    await act(() => navigate(Routes.Web, { html: "" }));
    await act(() => navigate(next));
    await act(open);
    expect([getVisibleTab(), getVisibleRoute()]).toEqual([tab, route]);
  }
});

test("opens the home page with the shop's name, even if the home tab shows another screen", async () => {
  await openTestShop();
  await act(() => navigate(Routes.Web, { html: "" }));
  // Leaves the web screen open in the home tab and puts another tab in front, so the press has to
  // change the tab and also clear its stack.
  await act(() => navigate(Routes.MoreStack));
  await userEvent.setup().press(screen.getByRole("button", { name: "Kelvanti" }));
  expect([getVisibleTab(), getVisibleRoute()]).toEqual(["HomeStack", "Home"]);
});

test("opens the page of an advertisement's short link, but not when the shopper has already opened something else", async () => {
  jest.replaceProperty(settings, "appsflyerUrl", "https://kelvanti.onelink.me");
  const onOpen = jest.spyOn(attribution, "onOpen");
  // The spy has to exist before this call, so that a listener registered here is recorded.
  // reportAdvertisement later takes the listener from the spy's last call.
  AppsflyerGateway.setUp();
  await openTestShop();
  await act(() => jest.advanceTimersByTime(200));
  const link = "https://kelvanti.onelink.me/H5hv/6d66214a";
  const reportAdvertisement = () =>
    act(() => onOpen.mock.lastCall?.[0]({ data: { link, af_dp: "kelvanti://category/12" } }));

  await act(() => navigate(Routes.Web, { html: "" }));
  await act(() => openLink(link));
  // The short link doesn't name its page, so the shopper sees the home screen until the report
  // arrives with the category link.
  expect(getVisibleRoute()).toBe("Home");
  await reportAdvertisement();
  await act(() => jest.advanceTimersByTime(2000));
  expect(getVisibleRoute()).toBe("ProductListing");

  // The same report comes a second time, but now an order's screen is open and must stay in front.
  await act(() => navigate(Routes.CheckoutFinal, { orderId: "88001", paymentMethod: { code: "bca_va", title: "" } }));
  await reportAdvertisement();
  expect(getVisibleRoute()).toBe("CheckoutFinal");
});

/** The returned function lets the shopper leave the application and return. */
function mockAppState() {
  // Collects the listeners that register from now on, so a test must call mockAppState before it
  // opens the shop. The returned unsubscribe function does nothing, and a listener stays in the
  // list until the test ends.
  const listeners: ((state: string) => void)[] = [];
  jest.spyOn(appState, "onChange").mockImplementation((listener) => {
    listeners.push(listener);
    return () => {};
  });
  return () =>
    act(() => {
      // All listeners hear "background" before the first one hears "active", as in a real change
      // of the application's state.
      for (const state of ["background", "active"]) for (const listener of listeners) listener(state);
    });
}

test("refreshes the data when the shopper returns, but keeps a content page that a link has opened", async () => {
  const leaveAndReturn = mockAppState();
  const { store, sent } = await openTestShop();
  // Wait for the last request of the app launch.
  await waitFor(() => expect(sent(/flash-sale-widget/)).toHaveLength(1));
  await act(() => store.dispatch(getStoreConfig.success([{ id: 1 }])));
  const returnToApp = async () => {
    const findRequests = () => sent(/customers\/me$|mega-menus|storeConfigs|cms-page/);
    // Remembers how many matching requests exist already, so that the result holds just those
    // which this return to the application has caused.
    const previousCount = findRequests().length;
    await leaveAndReturn();
    return findRequests().slice(previousCount);
  };

  // Marks a content page as opened by a link. The first return must therefore skip the home page,
  // and the second one requests it again, so the mark counts for one return. The exact list also
  // shows that a guest's return asks for no profile.
  MemoryGateway.set("LoadCMSDeepLink", true);
  expect(await returnToApp()).toEqual([
    expect.stringContaining("new-menu-top-mobile"),
    expect.stringContaining("footer"),
    "GET rest/V1/store/storeConfigs",
  ]);
  expect(await returnToApp()).toContainEqual("POST rest/V1/page-builder/cms-page/new-mobile-home-page");
});

test("installs an update only when the shopper returns to the home page, and nothing else is open", async () => {
  const leaveAndReturn = mockAppState();
  const { store } = await openTestShop();
  // Downloads the update.
  await leaveAndReturn();
  // Forgets calls from the launch and the first return, so the counts below start at zero.
  jest.mocked(reloadAsync).mockClear();

  // Each step up to the first expectation gives a different reason to wait: the cart is in front,
  // a web screen covers it, the home tab is in front while the cart tab still has that web screen,
  // a campaign page is shown, and a link has just been opened.
  await act(() => navigate(Routes.cartStack));
  await leaveAndReturn();
  await act(() => navigate(Routes.Web, { html: "" }));
  await leaveAndReturn();
  await act(() => navigate(Routes.HomeStack));
  await leaveAndReturn();
  await act(() => navigateWithReset(Routes.HomeStack));
  // A link has opened a campaign page, which the home screen shows.
  MemoryGateway.set("LoadCMSDeepLink", true);
  await act(() => store.dispatch(getCMS("campaign")));
  await leaveAndReturn();
  await act(() => store.dispatch(getCMS(CMS.HOME_PAGE_ID)));
  await act(() => openLink("kelvanti://promo"));
  await leaveAndReturn();
  expect(reloadAsync).not.toHaveBeenCalled();

  // Lets the opened link finish. After the reset nothing stands in the way any more, and one
  // return must cause exactly one reload.
  await act(() => jest.advanceTimersByTime(2000));
  await act(() => navigateWithReset(Routes.HomeStack));
  await leaveAndReturn();
  expect(reloadAsync).toHaveBeenCalledTimes(1);
});

test("shows an error message for a content page that can't be loaded, but not for a failed refresh of the home page", async () => {
  const showErrorAlert = jest.spyOn(DropDownHolder, "showErrorAlert").mockReset();
  const pages = "POST rest/V1/page-builder/cms-page";
  // The home page loads once and then fails with 503, so the failure is a refresh of a page that
  // the shopper already has.
  const { store } = await openTestShop({
    [`${pages}/${CMS.HOME_PAGE_ID}`]: respondInTurn({ children: [] }, createErrorResponse(503)),
    [`${pages}/ramadan`]: createErrorResponse(500, "Sedang ramai"),
    [`${pages}/empty`]: null,
  });
  for (const pageId of [CMS.HOME_PAGE_ID, CMS.HOME_PAGE_ID, "ramadan", "ramadan", "empty"]) {
    await act(async () => {
      store.dispatch(getCMS(pageId));
      await flushPendingWork();
    });
  }
  // Five loads give three messages: none for the home page, one for each failed attempt at
  // "ramadan", and an empty one for the page whose response is null.
  expect(showErrorAlert.mock.calls).toEqual([["Sedang ramai"], ["Sedang ramai"], [""]]);
});

test("shows the saved page at once, and keeps each page until another one is loaded", async () => {
  const pages = "POST rest/V1/page-builder/cms-page";
  const page = (text: string) => ({ children: [{ type: "row", children: [{ type: "heading", heading: { text } }] }] });
  // A promise that never settles keeps its request pending, so the screen has to show what it
  // already had.
  const noResponse = new Promise(() => {});
  // The shopper closed the application while the home page was loading.
  const savedSlice = { params: CMS.HOME_PAGE_ID, data: { ...page("Ramadan"), pageId: "ramadan" } };
  // Written before the shop opens, because the saved state is read during the launch.
  keyValueStorage.set("root", JSON.stringify({ homeReducers: { getCMSReducer: savedSlice } }));
  // The launch uses up the first pending response. The three home page loads in the loop then get
  // a pending one, "Terlaris" and again a pending one, which is why the fourth step shows the
  // earlier "Terlaris".
  const { store } = await openTestShop({
    [`${pages}/${CMS.HOME_PAGE_ID}`]: respondInTurn(noResponse, noResponse, page("Terlaris"), noResponse),
    [`${pages}/ramadan`]: page("Ramadan"),
    [`${pages}/lebaran`]: noResponse,
  });
  keyValueStorage.remove("root");
  for (const [pageId, title] of [
    [CMS.HOME_PAGE_ID, "Ramadan"],
    [CMS.HOME_PAGE_ID, "Terlaris"],
    ["ramadan", "Ramadan"],
    [CMS.HOME_PAGE_ID, "Terlaris"],
    ["lebaran", "Terlaris"],
  ] as const) {
    await act(async () => {
      store.dispatch(getCMS(pageId));
      await flushPendingWork();
    });
    // Compares the complete list of matching headings with the expected one, so a previous page
    // that stays visible beside the new one fails too.
    expect(screen.getAllByRole("header", { name: /^(Terlaris|Ramadan)$/ })).toEqual([
      screen.getByRole("header", { name: title }),
    ]);
  }
});

test("loads the home page when the connection is back after a launch without one", async () => {
  const listeners: ((isConnected: boolean) => void)[] = [];
  jest.spyOn(network, "onChange").mockImplementation((listener) => {
    listeners.push(listener);
    return () => {};
  });
  // The launch gets the 503 and shows the error message; the next request succeeds.
  const homePageResponses = respondInTurn(createErrorResponse(503), { children: [] });
  await openTestShop({ [`POST rest/V1/page-builder/cms-page/${CMS.HOME_PAGE_ID}`]: homePageResponses });
  const findErrorMessage = () => screen.queryByText(getString("pageNotLoaded"));
  await waitFor(() => expect(findErrorMessage()).toBeOnTheScreen());
  await act(() => {
    // Every listener first hears that the connection is lost and then that it is back, because the
    // application reacts to the change.
    for (const isConnected of [false, true]) for (const listener of listeners) listener(isConnected);
  });
  await waitFor(() => expect(findErrorMessage()).toBeNull());
});

test("makes room for Android's keyboard, and hides the tab bar meanwhile", async () => {
  await openTestShop();
  const emitKeyboardEvent = (event: string, height: number) =>
    act(() => DeviceEventEmitter.emit(event, { endCoordinates: { height } }));
  // Reads the bottom padding of the outermost view, which has to equal the keyboard's height: 300
  // while it is open and 0 afterwards.
  const getCoveredHeight = () => StyleSheet.flatten(screen.toJSON()?.props.style).paddingBottom;

  await emitKeyboardEvent("keyboardDidShow", 300);
  expect(getCoveredHeight()).toBe(300);
  expect(screen.queryAllByRole("tab")).toEqual([]);
  await emitKeyboardEvent("keyboardDidHide", 0);
  expect(getCoveredHeight()).toBe(0);
  expect(screen.getAllByRole("tab")).toHaveLength(5);
});

/**
 * Android's Back button reaches React Native as this event. Tests further up can use the constant
 * too, since their bodies run after the whole module has been evaluated.
 */
const pressBack = () => act(() => DeviceEventEmitter.emit("hardwareBackPress"));

test("ignores the Back button right after an order's screen has opened, and closes the screen later", async () => {
  await openTestShop();
  await act(() => navigate(Routes.CheckoutFinal, { orderId: "88001", paymentMethod: { code: "bca_va", title: "" } }));
  // Waits until the order's text is visible, so that the first press of Back reaches the opened
  // screen and not the one before it.
  await screen.findByText(getString("orderPlaced"));
  await pressBack();
  expect(getVisibleRoute()).toBe("CheckoutFinal");
  // Two seconds later the same press must work, so the screen ignores Back for a limited time.
  await act(() => jest.advanceTimersByTime(2000));
  await pressBack();
  expect(getVisibleRoute()).toBe("Home");
});

test("opens a link above an open dialog, returns to the dialog with Back, and closes it with the next Back", async () => {
  await openTestShop({ "GET rest/V1/customers/me": { id: 7 } });
  await act(signInTestMember);
  const findDialog = () => screen.queryByText(getString("deleteAccountWarning"));

  await act(() => navigate(Routes.MoreStack));
  // The button shows its label in capitals, so the search text has to be converted as well.
  await userEvent.setup().press(await screen.findByText(getString("deleteAccount").toUpperCase()));
  expect(findDialog()).toBeOnTheScreen();
  await act(() => navigate(Routes.Web, { html: "" }));
  // The dialog must be gone from view while the web screen is in front, or it would cover the page
  // that the link opened.
  expect([getVisibleRoute(), findDialog()]).toEqual(["WebScreen", null]);

  await pressBack();
  expect(getVisibleRoute()).toBe("CustomerInfo");
  // The dialog kept its open state beneath the web screen. The next press closes it and leaves the
  // account screen in place.
  expect(findDialog()).toBeOnTheScreen();
  await pressBack();
  expect([getVisibleRoute(), findDialog()]).toEqual(["CustomerInfo", null]);
});
