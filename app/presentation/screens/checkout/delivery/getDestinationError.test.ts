import { PAYMENT_TYPE } from "../../../../domain/payment/paymentMethods";
import { getString } from "../../../../theme/getString";
import { getDestinationError } from "./getDestinationError";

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
  expect(getDestinationError({ ...place, address: { ...place.address, street: [...place.address.street] } })).toBe(
    problem && getString(problem),
  );
});
