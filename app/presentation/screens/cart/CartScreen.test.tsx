import { act, fireEvent, screen, userEvent } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { createErrorResponse, flushPendingWork, RawResponse, respondInTurn, testShop } from "../../../data/testShop";
import { CartHelper } from "../../../domain/cart/CartHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { appEvents } from "../../../platform/appEvents";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { EmptyScreen, renderInTab } from "../../../routing/renderInTab";
import { addItemToCart, selectHasSavedItems, setHasSavedItems } from "../../../state/cart";
import { putReOrder } from "../../../state/order";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { CartScreen } from "./CartScreen";

const createSection = (...items: object[]) => ({ out_of_stock: false, items: [{ items }] });
const inStock = createSection({ item_id: 1, sku: "S-1", name: "Blus", qty: 1, price: 100_000 });
const soldOut = {
  ...createSection(
    { item_id: 2, sku: "S-2-1", parent_sku: "S-2", name: "Rok", qty: 1, price: 200_000 },
    { item_id: 3, sku: "S-3", parent_sku: "", name: "Topi", qty: 1, price: 50_000 },
  ),
  out_of_stock: true,
};

async function openCart(shopper: "member" | "guest", sections: object[], responses = {}) {
  const isMember = shopper === "member";
  const cart = isMember ? "carts/mine" : "guest-carts/g1";
  const totals = { grand_total: 100_000, base_grand_total: 90_000, items: sections };
  const shop = testShop({
    [`GET rest/V2/${cart}`]: { id: 5, items: [] },
    [`GET rest/V2/${cart}/totals`]: totals,
    "POST rest/V1/wishlists/S-2": true,
    "POST rest/V1/wishlists/S-3": true,
    [`DELETE rest/V1/${cart}/items/2`]: true,
    [`DELETE rest/V1/${cart}/items/3`]: true,
    ...responses,
  });
  CustomerHelper.setSignedIn(isMember);
  CartHelper.setGuestCartId(isMember ? "" : "g1");
  await renderInTab(
    { [Routes.Cart]: CartScreen, [Routes.Checkout]: EmptyScreen, [Routes.MidCheckout]: EmptyScreen },
    shop.wrapper,
  );
  await act(flushPendingWork);
  return shop;
}

async function tapButtons(...names: string[]) {
  const shopper = userEvent.setup();
  for (const name of names) {
    await shopper.press(screen.getByRole("button", { name }));
    await act(flushPendingWork);
  }
}

const CHANGE_REQUESTS = /POST .*wishlists|DELETE .*items/;
const getCurrentRouteName = () => NavigationController.navigationRef.getCurrentRoute()?.name;

test.each([
  [
    "moves a member's sold-out items to the wishlist",
    "member",
    Routes.Checkout,
    [
      "POST rest/V1/wishlists/S-2",
      "POST rest/V1/wishlists/S-3",
      "DELETE rest/V1/carts/mine/items/2",
      "DELETE rest/V1/carts/mine/items/3",
    ],
  ],
  [
    "removes a guest's sold-out items",
    "guest",
    Routes.MidCheckout,
    ["DELETE rest/V1/guest-carts/g1/items/2", "DELETE rest/V1/guest-carts/g1/items/3"],
  ],
] as const)("%s before opening the checkout", async (_name, shopper, route, requests) => {
  const { sent } = await openCart(shopper, [inStock, soldOut]);
  await tapButtons("Belanja Sekarang", "HAPUS");
  expect(sent(CHANGE_REQUESTS)).toEqual(requests);
  expect(getCurrentRouteName()).toBe(route);
});

test("removes a sold-out gift that the back end refuses in the wishlist, and opens the checkout", async () => {
  const showFailure = jest.fn();
  const removeListener = appEvents.on("failure", showFailure);
  const gift = { ...createSection({ item_id: 2, sku: "S-2", name: "Rok", free_item: true }), out_of_stock: true };
  const { sent } = await openCart("member", [inStock, gift], {
    "POST rest/V1/wishlists/S-2": createErrorResponse(400, "Cannot add product without stock to wishlist."),
  });
  await tapButtons("Belanja Sekarang", "HAPUS");
  removeListener();
  expect(sent(/DELETE .*items/)).toEqual(["DELETE rest/V1/carts/mine/items/2"]);
  expect(showFailure.mock.calls).toEqual([[getString("removedWithoutWishlist", { names: "Rok" })]]);
  expect(getCurrentRouteName()).toBe(Routes.Checkout);
});

test("keeps a sold-out item in the cart if it is unknown whether the wishlist contains it", async () => {
  const alert = jest.spyOn(DropDownHolder, "showErrorAlert");
  const { sent } = await openCart("member", [inStock, soldOut], {
    "POST rest/V1/wishlists/S-2": createErrorResponse(500, "Sibuk"),
  });
  await tapButtons("Belanja Sekarang", "HAPUS");
  expect(sent(/DELETE .*items/)).toEqual(["DELETE rest/V1/carts/mine/items/3"]);
  expect(alert.mock.calls).toEqual([["Sibuk"]]);
  expect(getCurrentRouteName()).toBe(Routes.Cart);
});

test("shows `grand_total` as the total, not `base_grand_total`", async () => {
  await openCart("guest", [inStock]);
  expect(screen.getByText("Total: Rp 100.000")).toBeOnTheScreen();
});

test("prevents the checkout from pointing out older items that the member has seen here", async () => {
  const { store } = await openCart("member", [inStock]);
  await act(() => store.dispatch(setHasSavedItems(true)));
  expect(selectHasSavedItems(store.getState()).data).toBe(false);
});

const getSentQuantities = ({ requests }: Pick<ReturnType<typeof testShop>, "requests">) =>
  requests
    .filter(({ request }) => request.startsWith("PUT"))
    .map(({ body }) => (body as { cartItem: { qty: number } }).cartItem.qty);

test.each([
  ["from the refused quantity if too few pieces are left", 5, 400, [4, 3, 2]],
  ["from the cart's quantity if the request failed", 5, 404, [4, 4, 4]],
  ["without removing the item if even a single piece was refused", 3, 400, [2, 1, 1]],
])("counts further taps on the minus button %s", async (_name, qty, status, quantities) => {
  const section = createSection({ item_id: 1, sku: "S-1", name: "Blus", qty, price: 100_000 });
  const shop = await openCart("guest", [section], {
    "PUT rest/V1/guest-carts/g1/items/1": createErrorResponse(status, "The requested qty is not available"),
  });
  await tapButtons("Kurangi jumlah Blus", "Kurangi jumlah Blus", "Kurangi jumlah Blus");
  expect(getSentQuantities(shop)).toEqual(quantities);
  expect(screen.getByLabelText("Jumlah Blus")).toHaveDisplayValue(String(qty));
});

describe("on phones, where a field keeps the focus when the shopper taps a button or closes the keyboard", () => {
  async function typeQuantity(text: string) {
    const shop = await openCart("guest", [inStock], { "PUT rest/V1/guest-carts/g1/items/1": { item_id: 1 } });
    await fireEvent.changeText(screen.getByLabelText("Jumlah Blus"), text);
    return shop;
  }

  test("saves a typed quantity once, and then opens the checkout", async () => {
    const shop = await typeQuantity("3");
    await tapButtons("Belanja Sekarang");
    expect(getSentQuantities(shop)).toEqual([3]);
    expect(getCurrentRouteName()).toBe(Routes.MidCheckout);
    await fireEvent(screen.getByLabelText("Jumlah Blus", { includeHiddenElements: true }), "blur");
    expect(getSentQuantities(shop)).toEqual([3]);
  });

  test("asks whether to remove an item with the typed quantity 0, and then stays in the cart", async () => {
    const { sent } = await typeQuantity("0");
    await tapButtons("Belanja Sekarang", "HAPUS");
    expect(sent(CHANGE_REQUESTS)).toEqual(["DELETE rest/V1/guest-carts/g1/items/1"]);
    expect(getCurrentRouteName()).toBe(Routes.Cart);
  });

  test("saves a typed quantity when the keyboard closes", async () => {
    const shop = await typeQuantity("3");
    await act(async () => {
      DeviceEventEmitter.emit("keyboardDidHide");
      await flushPendingWork();
    });
    expect(getSentQuantities(shop)).toEqual([3]);
  });
});

test("doesn't open the checkout after removing all sold-out items", async () => {
  const { sent } = await openCart("guest", [inStock, soldOut]);
  await tapButtons("Hapus Semua", "HAPUS");
  expect(sent(CHANGE_REQUESTS)).toHaveLength(2);
  expect(getCurrentRouteName()).toBe(Routes.Cart);
});

test("hides an item that the back end has already removed", async () => {
  const bag = createSection({ item_id: 4, name: "Tas", qty: 1 });
  await openCart("guest", [], {
    "GET rest/V2/guest-carts/g1/totals": respondInTurn({ items: [inStock, bag] }, { items: [inStock] }),
    "DELETE rest/V1/guest-carts/g1/items/4": createErrorResponse(404, "Barang ini sudah tidak ada."),
  });
  await tapButtons("Hapus Tas", "HAPUS");
  expect(screen.queryByText("Tas")).toBeNull();
  expect(screen.getByText("Blus")).toBeOnTheScreen();
});

const cartNotFound = {
  message: "No such entity with %fieldName = %fieldValue",
  parameters: { fieldName: "cartId", fieldValue: "5469" },
};
const cartNotFoundResponse = new RawResponse(404, JSON.stringify(cartNotFound));

test.each([
  ["was ordered in another browser tab", () => CartHelper.resetCart(), 0, undefined],
  ["may have been ordered there, because the response got lost", () => {}, 1, cartNotFoundResponse],
  ["was deleted", () => {}, 1, createErrorResponse(400, '"quoteId" wajib diisi. Masukkan dan coba lagi.')],
])("shows an empty cart and a message when the cart %s", async (_name, finishOrder, changeCount, rejection) => {
  const alertView = { show: jest.fn(), closeError() {} };
  DropDownHolder.setDropDown(alertView);
  const { sent } = await openCart("guest", [inStock], {
    "GET rest/V2/guest-carts/g1": respondInTurn({ id: 5469, items: [{ item_id: 1 }] }, { id: 5469, is_active: false }),
    "GET rest/V2/guest-carts/g1/totals": respondInTurn({ items: [inStock] }, cartNotFoundResponse),
    "PUT rest/V1/guest-carts/g1/items/1": rejection,
  });
  finishOrder();
  await tapButtons("Tambah jumlah Blus");
  expect(sent(/PUT/)).toHaveLength(changeCount);
  const messages = new Set(alertView.show.mock.calls.map(([{ message }]) => message));
  expect([...messages]).toEqual([getString("cartClosed")]);
  expect(screen.getByText(getString("cartEmptyMessage"))).toBeOnTheScreen();
});

test.each([
  ["a product is added", addItemToCart({ sku: "S-1", qty: 1 }), "POST rest/V1/carts/mine/items"],
  ["an order is repeated", putReOrder(7), "PUT rest/V1/orders/mine/7/re-order"],
])("doesn't call the cart empty after %s, even if it loads slowly", async (_name, addProducts, request) => {
  const { store } = await openCart("member", [], {
    "GET rest/V2/carts/mine/totals": respondInTurn({ items: [] }, new Promise(() => {})),
    [request]: true,
  });
  expect(screen.getByText(getString("cartEmptyMessage"))).toBeOnTheScreen();
  store.dispatch(addProducts);
  await act(flushPendingWork);
  expect(screen.queryByText(getString("cartEmptyMessage"), { includeHiddenElements: true })).toBeNull();
});
