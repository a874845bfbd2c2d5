import type { Customer } from "./memberRecords";
import { applyProfileChange, type ProfileChange } from "./profileChange";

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
    "a new address is not the default beside others",
    { address: { city: "Bali" } },
    [home, office, { city: "Bali", default_shipping: false }],
  ],
  ["a known address takes its new form", { address: { id: 2, city: "Depok" } }, [home, { ...office, city: "Depok" }]],
  [
    "a new address that has been saved already stands there once",
    { address: { city: "Jakarta", customer_id: 7 } },
    [home, { ...office, customer_id: 7 }],
  ],
  ["an address is removed", { removedAddressId: 1 }, [office]],
  [
    "one address is the default",
    { defaultAddressId: 2 },
    [
      { ...home, default_shipping: false },
      { ...office, default_shipping: true },
    ],
  ],
])("%s", (_name, change, addresses) => {
  expect(applyProfileChange(siti, change)).toEqual({ ...siti, addresses });
});

test("the wish for the newsletter leaves all else alone", () => {
  const extension_attributes = { is_subscribed: false, company_id: 3 };
  expect(applyProfileChange({ ...siti, extension_attributes }, { isSubscribed: true })).toEqual({
    ...siti,
    extension_attributes: { is_subscribed: true, company_id: 3 },
  });
});

test("the first address is the default", () => {
  const profile = applyProfileChange({ ...siti, addresses: [] }, { address: { city: "Bali" } });
  expect(profile?.addresses).toEqual([{ city: "Bali", default_shipping: true }]);
});

test("what the shop has no use for, or gets in another form, goes back as it came", () => {
  const odd = { id: "1", region: "Bali", vat_id: null, street: "Jl. Kuta 3", custom_attributes: {} };
  const profile = { ...siti, taxvat: null, addresses: { 0: odd, 2: office } } as never;
  expect(applyProfileChange(profile, { defaultAddressId: 1 })).toEqual({
    ...siti,
    taxvat: null,
    addresses: [{ ...odd, default_shipping: true }, office],
  });
});

test.each([{ address: { id: 9, city: "Depok" } }, { defaultAddressId: 9 }])(
  "of an address that is gone nothing can be changed: %j",
  (change) => expect(applyProfileChange(siti, change)).toBeUndefined(),
);
