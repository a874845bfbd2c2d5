/*
 * Sends cart requests through a Redux store whose flow answers without a back end, and records
 * what the handlers of `useRequest` and `useOutcome` are told. The tests share the store, so each
 * keeps its own `heard` list to tell the listeners apart.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from "redux";
import { CartItem } from "../domain/cart/Cart";
import { addItemToCart, cart, type NewCartItem } from "../state/cart";
import { flow } from "./flow";
import { createFlowRunner } from "./flowRunner";
import { useOutcome, useRequest } from "./useOutcome";

const item = (sku: string): NewCartItem => ({ sku, qty: 1 });

const addToCart = flow(addItemToCart, async ({ sku, qty }) => {
  // A quantity below 1 is how a test makes a request fail. The thrown object reaches the `error`
  // handler.
  if (qty < 1) throw { status: 400, message: "Stok habis", code: 0 };
  return Object.assign(new CartItem(), { sku, qty });
});

const store = createStore(
  combineReducers({ cartReducers: cart.reducer }),
  applyMiddleware(createFlowRunner([addToCart])),
);
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/** A screen that adds to the cart, and what it hears of that. */
async function openScreen() {
  const heard: string[] = [];
  const handlers = {
    success: ({ sku }: CartItem) => heard.push(sku),
    error: ({ message }: { message: string }, { sku }: NewCartItem) => heard.push(`${sku}: ${message}`),
  };
  const { result, unmount } = await renderHook(() => useRequest(addItemToCart, handlers), { wrapper });
  return { heard, send: result.current, close: unmount };
}

test("A screen hears how each of its own requests ended, and of no other", async () => {
  // Dispatched directly, so this request is in no screen's set of own requests.
  store.dispatch(addItemToCart(item("earlier")));
  const listing = await openScreen();
  const product = await openScreen();
  await act(async () => {
    listing.send(item("shirt"));
    // Sent before the first outcome arrives: both must be heard, not just the later one.
    listing.send(item("hat"));
    product.send({ ...item("shoe"), qty: 0 });
  });
  expect([listing.heard, product.heard]).toEqual([["shirt", "hat"], ["shoe: Stok habis"]]);
});

test("A closed screen hears nothing more", async () => {
  const { heard, send, close } = await openScreen();
  const closed = close();
  // Goes out once closing has begun, so its outcome finds the listener removed.
  send(item("shirt"));
  await closed;
  // Gives the outcome time to arrive. Without this, the empty list would prove nothing.
  await act(async () => {});
  expect(heard).toEqual([]);
});

test("A screen can listen for what something else asks for", async () => {
  const heard: string[] = [];
  await renderHook(
    () => useOutcome(addItemToCart, { success: ({ sku }) => heard.push(sku) }, ({ sku }) => sku !== "hat"),
    { wrapper },
  );
  await act(async () => {
    // Has the right type, but the `matches` function turns its payload down.
    store.dispatch(addItemToCart(item("hat")));
    store.dispatch(addItemToCart(item("shirt")));
  });
  expect(heard).toEqual(["shirt"]);
});
