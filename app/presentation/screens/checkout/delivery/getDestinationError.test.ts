import { PAYMENT_TYPE } from "../../../../domain/payment/paymentMethods";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { getDestinationError } from "./getDestinationError";

type Destination = Parameters<typeof getDestinationError>[0];

const { HOME_DELIVERY, CLICK_AND_COLLECT } = PAYMENT_TYPE;

const address = { telephone: "081295550142", postcode: "40132", street: ["Jl. Melati No. 12"] };

test.each<[string, Destination, StringKey | undefined]>([
  ["a valid address", { type: HOME_DELIVERY, address }, undefined],
  ...["+6281295550142", "6281295550142", "81295550142", "0812-9555-0142"].map(
    (telephone): [string, Destination, undefined] => [
      `an address from the website with the phone number ${telephone}`,
      { type: HOME_DELIVERY, address: { ...address, telephone } },
      undefined,
    ],
  ),
  [
    "an address outside the delivery area",
    { type: HOME_DELIVERY, address, delivery: { isAvailable: false } },
    "addressNotAvailable",
  ],
  ["a wrong phone number", { type: HOME_DELIVERY, address: { ...address, telephone: "1" } }, "phoneError"],
  [
    "a store, which needs no phone number",
    { type: CLICK_AND_COLLECT, address: { ...address, telephone: "1" } },
    undefined,
  ],
  [
    "a postcode with a missing digit",
    { type: HOME_DELIVERY, address: { ...address, postcode: "4013" } },
    "postCodeWarning",
  ],
  [
    "a street that is too long",
    { type: HOME_DELIVERY, address: { ...address, street: ["x".repeat(201)] } },
    "addressWarning",
  ],
  [
    "a name with which the back end has rejected an order",
    { type: HOME_DELIVERY, address: { ...address, firstname: "Budi (Kantor)" }, rejectedName: "Budi (Kantor)" },
    "nameNotAccepted",
  ],
  [
    "an address before the total could be calculated",
    { type: HOME_DELIVERY, address, totalError: { status: 503, message: "", code: null } },
    undefined,
  ],
])("checks %s", (_name, destination, errorKey) => {
  expect(getDestinationError(destination)).toBe(errorKey && getString(errorKey));
});

test("shows why the back end has rejected the delivery", () => {
  const totalError = { status: 400, message: "Alamat tidak lengkap.", code: null };
  expect(getDestinationError({ type: HOME_DELIVERY, address, totalError })).toBe("Alamat tidak lengkap.");
});
