import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { createErrorResponse, RawResponse, respondInTurn, testShop } from "../testShop";
import { sendOrder } from "./orderOutcome";
import { PaymentManager } from "./PaymentManager";

const PLACE = "POST rest/V1/carts/mine/payment-information";
const CART = "GET rest/V2/carts/mine";
const noResponse = new RawResponse(0);
const respondAfter = (seconds: number, response: unknown) => () =>
  new Promise((resolve) => setTimeout(resolve, seconds * 1000, response));
const gatewayPage = new RawResponse(404, "<html><h1>404 Not Found</h1></html>");
const openCart = { id: 5, items: [] };

async function orderCart(orderResponse: unknown, cartResponse: unknown) {
  const { sent } = testShop({ [PLACE]: orderResponse, [CART]: cartResponse });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("5");
  const result = sendOrder({ cartId: "5", memberId: "" }, () => new PaymentManager("5", {}).placeOrder("banktransfer"));
  const outcome = result.catch(({ message }) => ({ errorMessage: message }));
  await jest.advanceTimersByTimeAsync(40_000);
  expect(sent(/payment-information/)).toHaveLength(1);
  return outcome;
}

test.each<[string, unknown, unknown, unknown]>([
  ["returns the order number", "1001", {}, { orderId: "1001", outcome: "placed" }],
  [
    "finds the order without a response if the cart is closed",
    noResponse,
    createErrorResponse(404),
    { outcome: "placed" },
  ],
  [
    "finds the order without a response if the cart is closed a little later",
    noResponse,
    respondInTurn(openCart, createErrorResponse(404)),
    { outcome: "placed" },
  ],
  [
    "finds the order without a response if the member has another cart",
    noResponse,
    { id: 6, items: [] },
    { outcome: "placed" },
  ],
  [
    "doesn't know the outcome if the cart can't be loaded either",
    noResponse,
    createErrorResponse(504),
    { outcome: "unknown" },
  ],
  ["doesn't know the outcome if a gateway sends its own 404 page", gatewayPage, gatewayPage, { outcome: "unknown" }],
  ["doesn't know the outcome without a response if the cart stays open", noResponse, openCart, { outcome: "unknown" }],
  [
    "finds an order that is created after a late 503",
    respondAfter(15, createErrorResponse(503)),
    respondInTurn(openCart, createErrorResponse(404)),
    { outcome: "placed" },
  ],
  [
    "doesn't know the outcome after a late 502 if the cart stays open",
    respondAfter(11, createErrorResponse(502)),
    openCart,
    { outcome: "unknown" },
  ],
  // `orderCart` waits for 40 seconds.
  [
    "stops looking for the order after 40 seconds if each response takes long",
    noResponse,
    respondAfter(14, openCart),
    { outcome: "unknown" },
  ],
  ["stops waiting for the cart", noResponse, new Promise(() => {}), { outcome: "unknown" }],
  ["throws an immediate 503 if the cart stays open", createErrorResponse(503), openCart, { errorMessage: "" }],
  [
    "throws a late rejection",
    respondAfter(15, createErrorResponse(400, "Stok habis")),
    openCart,
    { errorMessage: "Stok habis" },
  ],
  [
    "throws a 503 if the cart turns out to be open some seconds later",
    createErrorResponse(503),
    respondInTurn(createErrorResponse(503), createErrorResponse(503), openCart),
    { errorMessage: "" },
  ],
  ["finds the order after a proxy's error", createErrorResponse(503), createErrorResponse(404), { outcome: "placed" }],
  [
    "finds the order after an error of the back end",
    createErrorResponse(500, "Email gagal"),
    createErrorResponse(404),
    { outcome: "placed" },
  ],
  [
    "finds the order if the browser has sent it twice and the second request finds no cart",
    createErrorResponse(404),
    createErrorResponse(404),
    { outcome: "placed" },
  ],
  [
    "finds the order if the browser has sent it twice and the first request is still being processed",
    createErrorResponse(400, "The cart is locked for processing. Please try again later."),
    respondInTurn(openCart, openCart, createErrorResponse(404)),
    { outcome: "placed" },
  ],
  [
    "doesn't know the outcome after too many requests",
    createErrorResponse(429),
    createErrorResponse(429),
    { outcome: "unknown" },
  ],
  [
    "throws an error of the back end if the cart stays open",
    createErrorResponse(500, "Sibuk"),
    openCart,
    { errorMessage: "Sibuk" },
  ],
  [
    "throws an error for a web page instead of the order number if the cart stays open",
    "<!DOCTYPE html>",
    openCart,
    { errorMessage: "" },
  ],
  [
    "finds the order after `true` instead of the order number if the cart is closed",
    true,
    createErrorResponse(404),
    { outcome: "placed" },
  ],
  [
    "doesn't know the outcome after empty records instead of the order number and the cart",
    {},
    {},
    { outcome: "unknown" },
  ],
  ["throws a rejection", createErrorResponse(400, "Stok habis"), openCart, { errorMessage: "Stok habis" }],
])("%s", async (_name, orderResponse, cartResponse, outcome) =>
  expect(await orderCart(orderResponse, cartResponse)).toEqual(outcome),
);
