import {
  type AddressFormValues,
  findAddedAddress,
  formatAddressLines,
  formatAddressPhone,
  getFullName,
  mergeAddressFields,
  sortAddressBook,
  toAddressFormValues,
  toAddressRecord,
} from "./address";
import type { Address } from "./memberRecords";

const countries = [
  { dial_code: "+62", value: "101" },
  { dial_code: "+65", value: "107" },
];

const home: Address = {
  id: 4,
  firstname: "Mei",
  lastname: "Tan",
  telephone: "81234567",
  street: ["Jl. Braga 1"],
  region: { region: "Jawa Barat", region_id: 11, region_code: "ID-11" },
  region_id: 11,
  city: "Bandung",
  postcode: "40111",
  default_shipping: true,
  custom_attributes: [
    { attribute_code: "floor", value: "3" },
    { attribute_code: "prefix_phone", value: "107" },
    { attribute_code: "sub_district", value: "Coblong" },
  ],
  extension_attributes: { sub_district: "Coblong", city_id: 21, sub_district_id: "2100" },
};

/** Saves the form for the address `home`. `newest` is the same address, which another device may have changed. */
const saveForm = (newest: Address, values: AddressFormValues, knownCountries?: typeof countries) =>
  mergeAddressFields(newest, toAddressRecord(values, home, knownCountries));

test("keeps the fields of an edited address that the form doesn't show", () => {
  const entry = { ...toAddressFormValues(home, countries), label: "Rumah" };
  const saved = saveForm(home, entry, countries);
  expect(saved).toMatchObject({ id: 4, lastname: "Tan", default_shipping: true, telephone: "81234567" });
  expect(saved.custom_attributes).toContainEqual({ attribute_code: "floor", value: "3" });
  expect(saved.region_id).toBe(11);
  expect(saved.extension_attributes).toEqual(home.extension_attributes);
  expect(toAddressFormValues(saved, countries)).toEqual(entry);
  // The list of countries may still be loading when the shopper saves the address.
  expect(formatAddressPhone(saveForm(home, toAddressFormValues(home)), countries)).toBe("+6581234567");
});

test("saves only the changed fields of an edited address, but its location as a whole", () => {
  const moved = { ...home, street: ["Jl. Dago 5"], city: "Cimahi", postcode: "40511", telephone: "999" };
  const entry = toAddressFormValues(home, countries);
  expect(saveForm(moved, { ...entry, name: "Mei Lin" }, countries)).toEqual({
    ...moved,
    firstname: "Mei Lin",
    lastname: ".",
  });
  const corrected = { street: ["Jl. Braga 10"], city: "Bandung", postcode: "40111", telephone: "999" };
  expect(saveForm(moved, { ...entry, street: "Jl. Braga 10" }, countries)).toMatchObject(corrected);
});

test("lets the shopper select a district again if its id is missing", () => {
  const homeWithoutDistrictId = { ...home, extension_attributes: { city_id: 21, sub_district_id: null } } as never;
  expect(toAddressFormValues(homeWithoutDistrictId)).toMatchObject({ city: { label: "Bandung" }, district: null });
});

test("keeps a changed name as the shopper has typed it", () => {
  expect(toAddressFormValues(home).name).toBe("Mei Tan");
  expect(getFullName(saveForm(home, { ...toAddressFormValues(home), name: "Mei Lin Tan" }))).toBe("Mei Lin Tan");
});

test.each([
  ["101", "081234567890"],
  ["+62", "081234567890"],
  ["107", "+65081234567890"],
  ["999", "081234567890"],
])("formats a phone number with the prefix %s as %s", (value, expected) => {
  const custom_attributes = [{ attribute_code: "prefix_phone", value }];
  expect(formatAddressPhone({ telephone: "081234567890", custom_attributes }, countries)).toBe(expected);
});

test.each([
  ["B", ".", "B."],
  ["Budi Santoso", ".", "Budi Santoso"],
  ["Siti", "Aminah, S.Pd.", "Siti Aminah, S.Pd."],
  ["I", "Wayan Sudarma", "I Wayan Sudarma"],
])("joins the names %s and %s to %s", (firstname, lastname, fullName) =>
  expect(getFullName({ firstname, lastname })).toBe(fullName),
);

test("leaves out the lines that an address lacks", () => {
  const { street, postcode, region, ...partial } = home;
  expect(formatAddressLines(partial, countries)).toEqual(["Mei Tan", "Coblong, Bandung", "+6581234567"]);
});

test.each([
  [
    "the newest address, although the back end has trimmed its text",
    [{ id: 1 }, { id: 3, city: "Solo" }, { id: 2 }],
    3,
  ],
  ["an older address with the same content", [{ id: 1, city: "Solo " }], 1],
])("finds an added address: %s", (_name, book, id) => {
  expect(findAddedAddress({ city: "Solo " }, book, [{ id: 1 }])?.id).toBe(id);
});

test("sorts the default address after the others, and before those that lack `default_shipping`", () => {
  const addresses = [{ id: 1 }, { id: 2, default_shipping: true }, { id: 3, default_shipping: false }];
  expect(sortAddressBook(addresses).map(({ id }) => id)).toEqual([3, 2, 1]);
});
