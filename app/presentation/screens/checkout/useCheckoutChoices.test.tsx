/*
 * Checks which checkout choices survive restarts, sign-ins, expired sessions, orders and the
 * passing of a day. Each test works on its own simulated device from `openDevice`, whose
 * `responses` answer the requests. The two tables follow one path: make choices, unmount the
 * checkout, run the row's interruption, then open the checkout again and compare what it holds.
 * The last test instead records the loyalty requests, to see when points are applied and removed.
 */
import { act, renderHook } from "@testing-library/react-native";
import { createElement, type PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { TokenType } from "../../../config/storageKeys";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { endExpiredSession, signOut } from "../../../data/signOut";
import { createErrorResponse, flushPendingWork, restartApp, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { getCart } from "../../../state/cart";
import { getProfile, signIn } from "../../../state/customer";
import { useCheckout } from "./useCheckout";

/**
 * Jest moves `jest.mock` above this declaration and lets its factory use outer variables only if
 * their names start with `mock`, so the prefix must stay.
 */
let mockRemoveScreen = () => {};
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
  useNavigation: () => ({
    isFocused: () => true,
    // Keeps only the latest listener, whatever its event, so that a test can play the removal of
    // the screen by calling `mockRemoveScreen`.
    addListener(_event: string, onBeforeRemove: () => void) {
      mockRemoveScreen = onBeforeRemove;
      return () => {};
    },
  }),
}));

/**
 * Bandung is the default and Jakarta is not, so a test that chose Jakarta can tell a kept choice
 * from a fallback to the default.
 */
const sari = {
  id: 57,
  addresses: [
    { id: 1, city: "Bandung", default_shipping: true },
    { id: 2, city: "Jakarta" },
  ],
};
const dewi = { id: 58, addresses: [{ id: 3, city: "Solo" }] };
const transfer = { title: "BCA Virtual Account" };

type Device = ReturnType<typeof openDevice>;

function openDevice() {
  // The carts fit together: guest cart g1 has id 41, which the merge path names, and a newly
  // created guest cart is g2, which is empty.
  const responses: Record<string, unknown> = {
    "POST rest/V2/integration/customer/token": { token: "C1" },
    "GET rest/V1/customers/me": sari,
    "GET rest/V2/carts/mine": { id: 7, items: [{ item_id: 1, qty: 1 }] },
    "GET rest/V2/guest-carts/g1": { id: 41, items: [{ item_id: 1, qty: 1 }] },
    "PUT rest/V1/carts/mine/merge/41": true,
    "POST rest/V1/guest-carts": "g2",
    "GET rest/V2/guest-carts/g2": { id: 42, items: [] },
  };
  // Reassigned by `restart`. `wrapper` reads the variable at render time, so a checkout opened
  // after a restart uses the new store.
  let { store } = testShop(responses);
  const wrapper = ({ children }: PropsWithChildren) => createElement(Provider, { store, children });
  const runStep = (step: () => unknown) =>
    act(async () => {
      step();
      await flushPendingWork();
    });
  return {
    runStep,
    /** The responses of the back end, which tests can change between two steps. */
    responses,
    signIn: () => runStep(() => dispatch(signIn({ username: "sari@contoh.id", password: "rahasia" }))),
    /** Simulates that the system ends the application, or that the shopper reloads the browser tab. */
    restart: () =>
      runStep(() => {
        store = restartApp();
      }),
    openCheckout: async () => {
      const { result, unmount } = await renderHook(() => useCheckout(), { wrapper });
      await act(flushPendingWork);
      return { checkout: result, unmount };
    },
  };
}

const expireSession = ({ runStep }: Device) => runStep(endExpiredSession);
const loadCart = ({ runStep }: Device) => runStep(() => dispatch(getCart()));
/**
 * `Date.now()` in the argument still reads the real clock, because a new spy passes calls through.
 * The time then stands still one day ahead until `afterEach` restores it.
 */
const passOneDay = () => void jest.spyOn(Date, "now").mockReturnValue(Date.now() + 24 * 60 * 60 * 1000);
const restartAfterOneDay = async ({ restart }: Device) => {
  passOneDay();
  await restart();
};

afterEach(() => jest.restoreAllMocks());

// The expected city tells what happened: Jakarta means that the chosen address is kept, Bandung
// that the default replaced it, Solo that the other member's address is used, and undefined that
// the chosen address no longer exists.
test.each<[string, (device: Device) => unknown, city: string | undefined]>([
  ["reopening the checkout", () => {}, "Jakarta"],
  ["a restart", ({ restart }) => restart(), "Jakarta"],
  [
    "signing in again after the session has expired",
    async (device) => {
      await expireSession(device);
      expect((await device.openCheckout()).checkout.current.choices).toEqual({});
      await device.signIn();
    },
    "Jakarta",
  ],
  [
    "another member's sign-in",
    async (device) => {
      await expireSession(device);
      device.responses["GET rest/V1/customers/me"] = dewi;
      await device.signIn();
    },
    "Solo",
  ],
  [
    "signing out and in again",
    async (device) => {
      await device.runStep(() => signOut());
      await device.signIn();
    },
    "Bandung",
  ],
  [
    "an order, here or on another device",
    async (device) => {
      await loadCart(device);
      device.responses["GET rest/V2/carts/mine"] = createErrorResponse(404);
      await loadCart(device);
    },
    "Bandung",
  ],
  [
    "an order on another device while the checkout is open",
    async (device) => {
      // Cart 8 replaces cart 7 while the route counts as visible, and the choices must stay.
      jest.spyOn(NavigationController, "isRouteVisible").mockReturnValue(true);
      device.responses["GET rest/V2/carts/mine"] = { id: 8, items: [{ item_id: 2, qty: 1 }] };
      await loadCart(device);
    },
    "Jakarta",
  ],
  ["a day with the checkout open", passOneDay, "Jakarta"],
  ["a restart one day later", restartAfterOneDay, "Bandung"],
  [
    "deleting the address",
    async (device) => {
      // Leaves only Bandung. The checkout must then have no address, and not switch silently to
      // the default.
      device.responses["GET rest/V1/customers/me"] = { ...sari, addresses: sari.addresses.slice(0, 1) };
      await device.restart();
    },
    undefined,
  ],
])("uses the right address of a member after %s", async (_name, interrupt, city) => {
  const device = openDevice();
  await device.signIn();
  const { checkout, unmount } = await device.openCheckout();
  await device.runStep(() => checkout.current.chooseAddress({ id: 2, city: "Jakarta" }));
  await device.runStep(() => updateCheckoutChoices({ method: transfer }));
  expect(checkout.current.address?.city).toBe("Jakarta");
  await unmount();

  await interrupt(device);
  const { address, choices } = (await device.openCheckout()).checkout.current;
  expect(address?.city).toBe(city);
  const isChosenAddressDeleted = city === undefined;
  // A deleted address doesn't end the other choices: the payment method is still expected in that
  // row.
  const areChoicesKept = city === "Jakarta" || isChosenAddressDeleted;
  expect(choices.method).toEqual(areChoicesKept ? transfer : undefined);
});

// Only Surabaya means that the choices are kept. Bandung comes from the account after a sign-in,
// and undefined means that the guest starts anew.
test.each<[string, (device: Device) => unknown, city: string | undefined]>([
  ["reopening the checkout", () => {}, "Surabaya"],
  ["a restart", ({ restart }) => restart(), "Surabaya"],
  ["signing in", ({ signIn }) => signIn(), "Surabaya"],
  [
    "emptying the cart and signing in to an account with a full cart",
    async (device) => {
      device.responses["GET rest/V2/guest-carts/g1"] = { id: 41, items: [] };
      await loadCart(device);
      await device.signIn();
    },
    "Bandung",
  ],
  [
    "signing in in another browser tab, which has merged the cart",
    async ({ runStep }) => {
      CartHelper.setGuestCartId("");
      // Saves the member's token without calling `signIn`, as another tab would, and `getProfile`
      // then runs with it. The guest's address must survive this route too.
      await new StorageGateway().saveString(TokenType.Customer, "C1");
      await runStep(() => dispatch(getProfile()));
    },
    "Surabaya",
  ],
  [
    "an order, here or in another browser tab",
    async (device) => {
      CartHelper.setGuestCartId("g2");
      await loadCart(device);
    },
    undefined,
  ],
  [
    "signing in and out",
    async ({ signIn, runStep }) => {
      await signIn();
      await runStep(() => signOut());
    },
    undefined,
  ],
  ["a day with the checkout open", passOneDay, "Surabaya"],
  ["a restart one day later", restartAfterOneDay, undefined],
])("uses the right address of a guest after %s", async (_name, interrupt, city) => {
  const areChoicesKept = city === "Surabaya";
  const device = openDevice();
  CartHelper.setGuestCartId("g1");
  await loadCart(device);
  const { checkout, unmount } = await device.openCheckout();
  await device.runStep(() => updateCheckoutChoices({ email: "ani@contoh.id", storeCode: "JKT02" }));
  await device.runStep(() => checkout.current.chooseAddress({ city: "Surabaya" }));
  await unmount();

  await interrupt(device);
  const { chosenAddress, choices } = (await device.openCheckout()).checkout.current;
  expect(choices.storeCode).toBe(areChoicesKept ? "JKT02" : undefined);
  expect(chosenAddress?.city).toBe(city);
  // The e-mail address is only expected for guests: after signing in, Surabaya stays, but the
  // e-mail address must be gone.
  expect(choices.email).toBe(areChoicesKept && !CustomerHelper.isSignedIn() ? "ani@contoh.id" : undefined);
});

test("still pays with points after a restart, but removes them from the cart when the member leaves the checkout", async () => {
  const device = openDevice();
  await device.signIn();
  const changes: string[] = [];
  device.responses["PUT rest/V1/carts/mine/loyalty/apply"] = () => changes.push("apply");
  device.responses["DELETE rest/V1/carts/mine/loyalty/remove"] = () => changes.push("remove");
  const first = await device.openCheckout();
  await device.runStep(() => first.checkout.current.points.choose(true));
  // Unmounts without calling `mockRemoveScreen`, as when the page is reloaded, so no removal is
  // sent and the choice stays.
  await first.unmount();
  // `splice(0)` also empties the list, so that the later check sees only newer requests.
  expect(changes.splice(0)).toEqual(["apply"]);

  await device.restart();
  const second = await device.openCheckout();
  expect(second.checkout.current.choices.usesPoints).toBe(true);
  mockRemoveScreen();
  await second.unmount();
  // `apply` comes from opening the checkout with the saved choice, and `remove` from leaving it.
  expect(changes.splice(0)).toEqual(["apply", "remove"]);
  expect((await device.openCheckout()).checkout.current.choices.usesPoints).toBeUndefined();
});
