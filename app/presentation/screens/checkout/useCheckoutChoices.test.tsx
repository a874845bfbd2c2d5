import { act, renderHook } from "@testing-library/react-native";
import { createElement, type PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { TokenType } from "../../../config/storageKeys";
import { updateCheckoutChoices } from "../../../data/checkoutChoices";
import { endExpiredSession, signOut } from "../../../data/signOut";
import { errorResponse, flushPendingWork, restartApp, type SentRequest, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { getCart } from "../../../state/cart";
import { getProfile, signIn } from "../../../state/customer";
import { useCheckout } from "./useCheckout";

let mockLeave = () => {};
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
  useNavigation: () => ({
    isFocused: () => true,
    addListener(_event: string, leave: () => void) {
      mockLeave = leave;
      return () => {};
    },
  }),
}));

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

/** The back end has one cart for the signed-in member and one for the guest. */
function openDevice() {
  const responses: Record<string, unknown> = {
    "POST rest/V2/integration/customer/token": { token: "C1" },
    "GET rest/V1/customers/me": sari,
    "GET rest/V2/carts/mine": { id: 7, items: [{ item_id: 1, qty: 1 }] },
    "GET rest/V2/guest-carts/g1": { id: 41, items: [{ item_id: 1, qty: 1 }] },
    "PUT rest/V1/carts/mine/merge/41": true,
    "POST rest/V1/guest-carts": "g2",
    "GET rest/V2/guest-carts/g2": { id: 42, items: [] },
  };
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
    /** The system has ended the application, or the shopper has reloaded the browser tab. */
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
const passOneDay = () => void jest.spyOn(Date, "now").mockReturnValue(Date.now() + 24 * 60 * 60 * 1000);
const restartAfterOneDay = async ({ restart }: Device) => {
  passOneDay();
  await restart();
};

afterEach(() => jest.restoreAllMocks());

test.each<[string, (device: Device) => unknown, city: string | undefined]>([
  ["a look back into the cart", () => {}, "Jakarta"],
  ["an end by the system", ({ restart }) => restart(), "Jakarta"],
  [
    "a login that has ended, and a new one",
    async (device) => {
      await expireSession(device);
      expect((await device.openCheckout()).checkout.current.choices).toEqual({});
      await device.signIn();
    },
    "Jakarta",
  ],
  [
    "the sign-in of somebody else",
    async (device) => {
      await expireSession(device);
      device.responses["GET rest/V1/customers/me"] = dewi;
      await device.signIn();
    },
    "Solo",
  ],
  [
    "a sign-out",
    async (device) => {
      await device.runStep(() => signOut());
      await device.signIn();
    },
    "Bandung",
  ],
  [
    "an order, also by another phone",
    async (device) => {
      await loadCart(device);
      device.responses["GET rest/V2/carts/mine"] = errorResponse(404);
      await loadCart(device);
    },
    "Bandung",
  ],
  [
    "another phone's order, which has left a new cart under the open checkout",
    async (device) => {
      jest.spyOn(NavigationController, "isRouteVisible").mockReturnValue(true);
      device.responses["GET rest/V2/carts/mine"] = { id: 8, items: [{ item_id: 2, qty: 1 }] };
      await loadCart(device);
    },
    "Jakarta",
  ],
  ["a day at the open checkout", passOneDay, "Jakarta"],
  ["a day away", restartAfterOneDay, "Bandung"],
  [
    "the removal of the address from the book",
    async (device) => {
      device.responses["GET rest/V1/customers/me"] = { ...sari, addresses: sari.addresses.slice(0, 1) };
      await device.restart();
    },
    undefined,
  ],
])("a member's order goes where it is to after %s", async (_name, detour, city) => {
  const device = openDevice();
  await device.signIn();
  const { checkout, unmount } = await device.openCheckout();
  await device.runStep(() => checkout.current.chooseAddress({ id: 2, city: "Jakarta" }));
  await device.runStep(() => updateCheckoutChoices({ method: transfer }));
  expect(checkout.current.address?.city).toBe("Jakarta");
  await unmount();

  await detour(device);
  const { address, choices } = (await device.openCheckout()).checkout.current;
  expect(address?.city).toBe(city);
  expect(choices.method).toEqual(city === "Jakarta" || !city ? transfer : undefined);
});

test.each<[string, (device: Device) => unknown, city: string | undefined]>([
  ["a look back into the cart", () => {}, "Surabaya"],
  ["an end by the system", ({ restart }) => restart(), "Surabaya"],
  ["a sign-in", ({ signIn }) => signIn(), "Surabaya"],
  [
    "the sign-in of somebody whose cart was full, when the guest had taken the goods out again",
    async (device) => {
      device.responses["GET rest/V2/guest-carts/g1"] = { id: 41, items: [] };
      await loadCart(device);
      await device.signIn();
    },
    "Bandung",
  ],
  [
    "a sign-in in another window, which has brought the goods along",
    async ({ runStep }) => {
      CartHelper.setGuestCartId("");
      await new StorageGateway().saveString(TokenType.Customer, "C1");
      await runStep(() => dispatch(getProfile()));
    },
    "Surabaya",
  ],
  [
    "an order, also by another window",
    async (device) => {
      CartHelper.setGuestCartId("g2");
      await loadCart(device);
    },
    undefined,
  ],
  [
    "a sign-in and a sign-out",
    async ({ signIn, runStep }) => {
      await signIn();
      await runStep(() => signOut());
    },
    undefined,
  ],
  ["a day at the open checkout", passOneDay, "Surabaya"],
  ["a day away", restartAfterOneDay, undefined],
])("a guest's order goes where it is to after %s", async (_name, detour, city) => {
  const isKept = city === "Surabaya";
  const device = openDevice();
  CartHelper.setGuestCartId("g1");
  await loadCart(device);
  const { checkout, unmount } = await device.openCheckout();
  await device.runStep(() => updateCheckoutChoices({ email: "ani@contoh.id", storeCode: "JKT02" }));
  await device.runStep(() => checkout.current.chooseAddress({ city: "Surabaya" }));
  await unmount();

  await detour(device);
  const { chosenAddress, choices } = (await device.openCheckout()).checkout.current;
  expect(choices.storeCode).toBe(isKept ? "JKT02" : undefined);
  expect(chosenAddress?.city).toBe(city);
  expect(choices.email).toBe(isKept && !CustomerHelper.isSignedIn() ? "ani@contoh.id" : undefined);
});

test("points stay chosen when the page ends under its shopper, and come back to who leaves it", async () => {
  const device = openDevice();
  await device.signIn();
  const sent: string[] = [];
  for (const verb of ["PUT rest/V1/carts/mine/loyalty/apply", "DELETE rest/V1/carts/mine/loyalty/remove"]) {
    device.responses[verb] = ({ request }: SentRequest) => sent.push(request.replace(/.*\//, ""));
  }
  const first = await device.openCheckout();
  await device.runStep(() => first.checkout.current.points.setUsed(true));
  await first.unmount();
  await device.restart();
  const second = await device.openCheckout();
  expect(second.checkout.current.points.isChosen).toBe(true);
  mockLeave();
  await second.unmount();
  expect((await device.openCheckout()).checkout.current.points.isChosen).toBeUndefined();
  expect(sent).toEqual(["remove", "apply", "apply", "remove", "remove"]);
});
