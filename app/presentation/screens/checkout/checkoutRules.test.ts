import { PAYMENT_TYPE } from "../../../domain/payment/paymentMethods";
import { findCheckoutProblem } from "./checkoutRules";

const address = { telephone: "081295550142", postcode: "40132", street: ["Jl. Melati No. 12"] };

const transfer = { code: "banktransfer", title: "Transfer", icon: 0 };
const cartTotals = { items: [{ items: [{ items: [{ item_id: 1 }] }] }] };
const ready = { type: PAYMENT_TYPE.HOME_DELIVERY, address, cartTotals, method: transfer, amount: 50_000 };

test.each<[string, Partial<Parameters<typeof findCheckoutProblem>[0]>, string | undefined]>([
  ["nothing", {}, undefined],
  ["goods", { cartTotals: { items: [] }, address: undefined }, "order"],
  [
    "all but what is sold out",
    { cartTotals: { items: [...cartTotals.items, { ...cartTotals.items[0], out_of_stock: true }] } },
    "soldOut",
  ],
  ["an address", { address: undefined, method: undefined }, "delivery"],
  ["a place that can be reached", { destinationError: "Di luar jangkauan" }, "delivery"],
  ["a way to pay", { method: undefined }, "order"],
  ["a way that can pay for it", { unavailableReason: "belowMinimum" }, "order"],
])("before paying, %s is missing", (_name, change, place) => {
  expect(findCheckoutProblem({ ...ready, ...change })?.section).toBe(place);
});
