import { PAYMENT_TYPE } from "../../../domain/payment/paymentMethods";
import { getString } from "../../../theme/getString";
import { problemBeforePaying, problemOfPlace } from "./checkoutRules";

const { HOME_DELIVERY, CLICK_AND_COLLECT } = PAYMENT_TYPE;

const address = { telephone: "081295550142", postcode: "40132", street: ["Jl. Melati No. 12"] };

test.each([
  ["all is well", { type: HOME_DELIVERY, address }, undefined],
  ["no courier goes there", { type: HOME_DELIVERY, address, delivery: { isAvailable: false } }, "addressNotAvailable"],
  ["the phone number is wrong", { type: HOME_DELIVERY, address: { ...address, telephone: "1" } }, "phoneError"],
  ["nobody is called about a store", { type: CLICK_AND_COLLECT, address: { ...address, telephone: "1" } }, undefined],
  ["a digit is missing", { type: HOME_DELIVERY, address: { ...address, postcode: "4013" } }, "postCodeWarning"],
  ["no label holds it", { type: HOME_DELIVERY, address: { ...address, street: ["x".repeat(201)] } }, "addressWarning"],
] as const)("a place is checked: %s", (_name, place, problem) => {
  expect(problemOfPlace({ ...place, address: { ...place.address, street: [...place.address.street] } })).toBe(
    problem && getString(problem),
  );
});

const transfer = { code: "banktransfer", title: "Transfer", icon: 0 };
const cartTotals = { items: [{ items: [{ items: [{ item_id: 1 }] }] }] };
const ready = { type: HOME_DELIVERY, address, cartTotals, method: transfer, amount: 50_000 };

test.each<[string, Partial<Parameters<typeof problemBeforePaying>[0]>, string | undefined]>([
  ["nothing", {}, undefined],
  ["goods", { cartTotals: { items: [] }, address: undefined }, "order"],
  [
    "all but what is sold out",
    { cartTotals: { items: [...cartTotals.items, { ...cartTotals.items[0], out_of_stock: true }] } },
    "soldOut",
  ],
  ["an address", { address: undefined, method: undefined }, "delivery"],
  ["a place that can be reached", { problemOfPlace: "Di luar jangkauan" }, "delivery"],
  ["a way to pay", { method: undefined }, "order"],
  ["a way that can pay for it", { obstacle: "minimum" }, "order"],
])("before paying, %s is missing", (_name, change, place) => {
  expect(problemBeforePaying({ ...ready, ...change })?.place).toBe(place);
});
