import type { Customer } from "./memberRecords";
import { applyProfileChange, findRejectedAddress, type ProfileChange } from "./profileChange";

const home = { id: 1, city: "Bandung", default_shipping: true };
const office = { id: 2, city: "Jakarta", default_shipping: false };
const siti: Customer = {
  id: 7,
  firstname: "Siti",
  lastname: "Aminah",
  email: "siti@contoh.id",
  addresses: [home, office],
};

test.each<[string, ProfileChange, object]>([
  [
    "adds an address that isn't the default one",
    { address: { city: "Bali" } },
    [home, office, { city: "Bali", default_shipping: false }],
  ],
  ["changes an existing address", { address: { id: 2, city: "Depok" } }, [home, { ...office, city: "Depok" }]],
  [
    "doesn't add an address twice",
    { address: { city: "Jakarta", customer_id: 7 } },
    [home, { ...office, customer_id: 7 }],
  ],
  ["removes an address", { removedAddressId: 1 }, [office]],
  [
    "changes the default address",
    { defaultAddressId: 2 },
    [
      { ...home, default_shipping: false },
      { ...office, default_shipping: true },
    ],
  ],
])("%s", (_name, change, addresses) => {
  expect(applyProfileChange(siti, change)).toEqual({ ...siti, addresses });
});

test("changes only the subscription to the newsletter", () => {
  const extension_attributes = { is_subscribed: false, company_id: 3 };
  expect(applyProfileChange({ ...siti, extension_attributes }, { wantsNewsletter: true })).toEqual({
    ...siti,
    extension_attributes: { is_subscribed: true, company_id: 3 },
  });
});

test.each<[string, unknown, ProfileChange, unknown]>([
  ["leaves out a default that is being deleted", "1", { removedAddressId: 1 }, undefined],
  ["leaves out a default that was deleted on another device", "9", { wantsNewsletter: true }, undefined],
  ["keeps the other defaults", "1", { removedAddressId: 2 }, "1"],
  ["keeps a default whose id is a number", 1, { defaultAddressId: 2 }, 1],
])("%s", (_name, id, change, expected) => {
  const profile = { ...siti, default_billing: id, default_shipping: id } as Customer;
  expect(applyProfileChange(profile, change)).toMatchObject({ default_billing: expected, default_shipping: expected });
});

test("makes the first address the default one", () => {
  const profile = applyProfileChange({ ...siti, addresses: [] }, { address: { city: "Bali" } });
  expect(profile?.addresses).toEqual([{ city: "Bali", default_shipping: true }]);
});

test("keeps unknown fields, and values in another format, as the back end sent them", () => {
  const unusual = { id: "1", region: "Bali", vat_id: null, street: "Jl. Kuta 3", custom_attributes: {} };
  const profile = { ...siti, taxvat: null, addresses: { 0: unusual, 2: office } } as never;
  expect(applyProfileChange(profile, { defaultAddressId: 1 })).toEqual({
    ...siti,
    taxvat: null,
    addresses: [{ ...unusual, default_shipping: true }, office],
  });
});

test.each([{ address: { id: 9, city: "Depok" } }, { defaultAddressId: 9 }])(
  "can't change an address that has been deleted: %j",
  (change) => expect(applyProfileChange(siti, change)).toBeUndefined(),
);

test.each<[object, object, object?]>([
  [{ fieldName: "regionId" }, { region_id: 0 }],
  [{ fieldName: "regionId", value: "545" }, { region_id: 545 }, { region_id: 0 }],
  [{ fieldName: "telephone" }, { telephone: " " }],
])("finds the address that the back end rejects with %j", (parameters, fields, acceptedFields = {}) => {
  const complete = { id: 1, telephone: "0811", region_id: 3 };
  const addresses = [
    { ...complete, ...acceptedFields },
    { ...complete, id: 2, ...fields },
  ];
  const findAddress = (parameters: object) =>
    findRejectedAddress({ ...siti, addresses }, { status: 400, message: "", code: null, parameters });
  expect(findAddress(parameters)).toMatchObject({ id: 2 });
  expect(findAddress({ fieldName: "company" })).toBeUndefined();
});
