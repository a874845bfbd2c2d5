import {
  applyAddressChange,
  findAddedAddress,
  formatAddressLines,
  formatAddressPhone,
  getFullName,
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

const saveOver = (newest: Address, ...[entry, edited = home, known]: Parameters<typeof toAddressRecord>) =>
  applyAddressChange(newest, toAddressRecord(entry, edited, known));

test("an edited address keeps what the form doesn't show", () => {
  const entry = { ...toAddressFormValues(home, countries), label: "Rumah" };
  const saved = saveOver(home, entry, home, countries);
  expect(saved).toMatchObject({ id: 4, lastname: "Tan", default_shipping: true, telephone: "81234567" });
  expect(saved.custom_attributes).toContainEqual({ attribute_code: "floor", value: "3" });
  expect(saved.region_id).toBe(11);
  expect(saved.extension_attributes).toEqual(home.extension_attributes);
  expect(toAddressFormValues(saved, countries)).toEqual(entry);
  // The list of countries may still be loading when the address is saved.
  expect(formatAddressPhone(saveOver(home, toAddressFormValues(home)), countries)).toBe("+6581234567");
});

test("of an edited address only what was changed is saved, and where it lies as a whole", () => {
  const moved = { ...home, street: ["Jl. Dago 5"], city: "Cimahi", postcode: "40511", telephone: "999" };
  const entry = toAddressFormValues(home, countries);
  expect(saveOver(moved, { ...entry, name: "Mei Lin" }, home, countries)).toEqual({
    ...moved,
    firstname: "Mei Lin",
    lastname: ".",
  });
  const corrected = { street: ["Jl. Braga 10"], city: "Bandung", postcode: "40111", telephone: "999" };
  expect(saveOver(moved, { ...entry, street: "Jl. Braga 10" }, home, countries)).toMatchObject(corrected);
});

test("a place whose id the back end doesn't know is chosen anew", () => {
  const fromElsewhere = { ...home, extension_attributes: { city_id: 21, sub_district_id: null } } as never;
  expect(toAddressFormValues(fromElsewhere)).toMatchObject({ city: { label: "Bandung" }, district: null });
});

test("a name that is typed anew stands on the parcel as it was typed", () => {
  expect(toAddressFormValues(home).name).toBe("Mei Tan");
  expect(getFullName(saveOver(home, { ...toAddressFormValues(home), name: "Mei Lin Tan" }))).toBe("Mei Lin Tan");
});

test.each([
  ["101", "081234567890"],
  ["+62", "081234567890"],
  ["107", "+65081234567890"],
  ["999", "081234567890"],
])("a phone number under the prefix %s reads %s", (value, line) => {
  const custom_attributes = [{ attribute_code: "prefix_phone", value }];
  expect(formatAddressPhone({ telephone: "081234567890", custom_attributes }, countries)).toBe(line);
});

test.each([
  ["B", ".", "B."],
  ["Budi Santoso", ".", "Budi Santoso"],
  ["Budi", "Santoso", "Budi Santoso"],
])("%s and %s read %s", (firstname, lastname, line) => expect(getFullName({ firstname, lastname })).toBe(line));

test("an address leaves no gap where it lacks something", () => {
  const { street, postcode, region, ...partial } = home;
  expect(formatAddressLines(partial, countries)).toEqual(["Mei Tan", "Coblong, Bandung", "+6581234567"]);
});

test.each([
  ["a new one, whose words were trimmed", [{ id: 1 }, { id: 3, city: "Solo" }, { id: 2 }], 3],
  ["the one that is like it", [{ id: 1, city: "Solo " }], 1],
])("an added address is %s", (_name, book, id) => {
  expect(findAddedAddress({ city: "Solo " }, book, [{ id: 1 }])?.id).toBe(id);
});

test("the default address stands after the others, and before those without a mark", () => {
  const addresses = [{ id: 1 }, { id: 2, default_shipping: true }, { id: 3, default_shipping: false }];
  expect(sortAddressBook(addresses).map(({ id }) => id)).toEqual([3, 2, 1]);
});
