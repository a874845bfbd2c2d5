import { PAYMENT_TYPE } from "../../../domain/payment/paymentMethods";
import { findCheckoutProblem } from "./checkoutRules";

const address = { telephone: "081295550142", postcode: "40132", street: ["Jl. Melati No. 12"] };

const transfer = { code: "banktransfer", title: "Transfer", icon: 0 };
const sectionInStock = { items: [{ items: [{ item_id: 1 }] }] };
const cart = { items: [sectionInStock] };
const completeOrder = { type: PAYMENT_TYPE.HOME_DELIVERY, address, cart, amount: 50_000 };
type Order = Parameters<typeof findCheckoutProblem>[0] & Parameters<typeof findCheckoutProblem>[1];

test.each<[string, Partial<Order>, string | undefined]>([
  ["a complete order", {}, undefined],
  ["an empty cart without an address", { cart: { items: [] }, address: undefined }, "order"],
  ["a sold-out item", { cart: { items: [sectionInStock, { ...sectionInStock, out_of_stock: true }] } }, "soldOut"],
  ["a missing address and payment method", { address: undefined, method: undefined }, "delivery"],
  ["an address outside the delivery area", { destinationError: "Di luar jangkauan" }, "delivery"],
  ["a missing payment method", { method: undefined }, "order"],
  ["an unavailable payment method", { unavailableReason: "belowMinimum" }, "order"],
])("finds the section with the first problem, if any: %s", (_name, change, section) => {
  const problem = findCheckoutProblem({ ...completeOrder, ...change }, { method: transfer, ...change });
  expect(problem?.section).toBe(section);
});
