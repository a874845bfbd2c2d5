import { changedProfile, type ProfileChange } from "./changedProfile";
import type { Customer } from "./memberRecords";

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
  [
    "a known address takes its new form",
    { address: { ...office, city: "Depok" } },
    [home, { ...office, city: "Depok" }],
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
  ["fields leave the addresses alone", { fields: { firstname: "Sari" } }, [home, office]],
])("%s", (_name, change, addresses) => {
  expect(changedProfile(siti, change)).toEqual({ ...siti, ...change.fields, addresses });
});

test("the first address is the default", () => {
  const { addresses } = changedProfile({ ...siti, addresses: [] }, { address: { city: "Bali" } });
  expect(addresses).toEqual([{ city: "Bali", default_shipping: true }]);
});
