import { CustomerHelper } from "../../domain/member/CustomerHelper";
import { inTurn, refusal, testShop } from "../testShop";
import { PaymentManager } from "./PaymentManager";
import { placeOrderOnce } from "./placeOrderOnce";

const method = { code: "banktransfer", title: "Transfer", icon: 0 };
const PLACE = "POST rest/V1/carts/mine/payment-information";
const CART = "GET rest/V2/carts/mine";
const noAnswer = refusal(504);

test.each<[string, unknown, unknown, object]>([
  ["an answer gives the order", "1001", {}, { orderId: "1001" }],
  ["no answer and a closed cart: the order stands", noAnswer, refusal(404), {}],
  ["no answer, and the cart is closed a little later", noAnswer, inTurn({ id: 5, items: [] }, refusal(404)), {}],
])("%s", async (_name, placed, cart, expected) => {
  jest.useFakeTimers({ doNotFake: ["setImmediate", "queueMicrotask", "nextTick"] });
  const { sent } = testShop({ [PLACE]: placed, [CART]: cart });
  CustomerHelper.setSignedIn(true);
  const placement = placeOrderOnce(new PaymentManager("5", {}), method);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await placement).toEqual(expected);
  expect(sent(/payment-information/)).toHaveLength(1);
  jest.useRealTimers();
});

test("a refusal leaves no order behind, and can be tried again", async () => {
  testShop({ [PLACE]: refusal(400, "Stok habis") });
  CustomerHelper.setSignedIn(true);
  await expect(placeOrderOnce(new PaymentManager("5", {}), method)).rejects.toMatchObject({ message: "Stok habis" });
});
