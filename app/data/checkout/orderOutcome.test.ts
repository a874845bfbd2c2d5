import { CartHelper } from "../../domain/cart/CartHelper";
import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { errorResponse, RawResponse, respondInTurn, testShop } from "../testShop";
import { sendOrder } from "./orderOutcome";
import { PaymentManager } from "./PaymentManager";

const PLACE = "POST rest/V1/carts/mine/payment-information";
const CART = "GET rest/V2/carts/mine";
const noAnswer = new RawResponse(0);
const after = (seconds: number, answer: unknown) => () =>
  new Promise((resolve) => setTimeout(resolve, seconds * 1000, answer));
const open = { id: 5, items: [] };

async function order(placed: unknown, cart: unknown) {
  const { sent } = testShop({ [PLACE]: placed, [CART]: cart });
  CustomerHelper.setSignedIn(true);
  CartHelper.setQuoteId("5");
  const placement = sendOrder({ cartId: "5", memberId: "" }, () =>
    new PaymentManager("5", {}).placeOrder("banktransfer"),
  );
  const end = placement.catch(({ message }) => message);
  await jest.advanceTimersByTimeAsync(40_000);
  expect(sent(/payment-information/)).toHaveLength(1);
  return end;
}

test.each<[string, unknown, unknown, unknown]>([
  ["an answer gives the order", "1001", {}, { orderId: "1001", outcome: "placed" }],
  ["no answer and a closed cart: the order stands", noAnswer, errorResponse(404), { outcome: "placed" }],
  [
    "no answer, and the cart is closed a little later",
    noAnswer,
    respondInTurn(open, errorResponse(404)),
    { outcome: "placed" },
  ],
  ["no answer, and there is another cart already", noAnswer, { id: 6, items: [] }, { outcome: "placed" }],
  ["nobody answers at all: it may stand", noAnswer, errorResponse(504), { outcome: "unknown" }],
  ["no answer, and the cart stays open: the order can still come", noAnswer, open, { outcome: "unknown" }],
  [
    "503 after a while, and the order is made later",
    after(15, errorResponse(503)),
    respondInTurn(open, errorResponse(404)),
    { outcome: "placed" },
  ],
  ["502 after a while, and the cart stays open", after(11, errorResponse(502)), open, { outcome: "unknown" }],
  ["503 at once, and the cart stays open", errorResponse(503), open, ""],
  ["a refusal after a while", after(15, errorResponse(400, "Stok habis")), open, "Stok habis"],
  ["a proxy's error after the order was made", errorResponse(503), errorResponse(404), { outcome: "placed" }],
  [
    "the shop's own error after the order was made",
    errorResponse(500, "Email gagal"),
    errorResponse(404),
    { outcome: "placed" },
  ],
  [
    "no cart for an order that the browser has sent twice",
    errorResponse(404),
    errorResponse(404),
    { outcome: "placed" },
  ],
  ["too many requests, also for a look at the cart", errorResponse(429), errorResponse(429), { outcome: "unknown" }],
  ["the shop's own error, and the cart stays open", errorResponse(500, "Sibuk"), open, "Sibuk"],
  ["a page in place of the number, and the cart stays open", "<!DOCTYPE html>", open, ""],
  ["true in place of the number, and a closed cart", true, errorResponse(404), { outcome: "placed" }],
  ["an empty record in place of the number and of the cart", {}, {}, { outcome: "unknown" }],
  ["a refusal leaves no order behind", errorResponse(400, "Stok habis"), open, "Stok habis"],
])("%s", async (_name, placed, cart, end) => expect(await order(placed, cart)).toEqual(end));
