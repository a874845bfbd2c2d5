/*
 * Checks how the address form fills itself from a saved address when the lists it depends on
 * arrive late, are empty, have changed or can't be loaded. `openForm` renders the real screen with
 * responses prepared by method and path, and waits for pending work. The tests then look for the
 * texts that the member would see.
 */
import { act, render, screen } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, testShop } from "../../../data/testShop";
import type { Address } from "../../../domain/member/memberRecords";
import { countryCode } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { AddNewAddressScreen } from "./AddNewAddressScreen";

/**
 * The id is a string here but a number in the saved addresses below, so the form has to match
 * both.
 */
const provinces = [{ region_id: "3", name: "Jawa Barat" }];
/**
 * An address stores `value` as its `prefix_phone`, while the form shows `dial_code`.
 */
const countries = [
  { dial_code: "+62", value: "101" },
  { dial_code: "+65", value: "103" },
];

async function openForm(addressToEdit: Address, areaResponses = {}) {
  // `areaResponses` is spread last, so a test can add lists or replace the ones given here.
  const shop = testShop({
    "GET rest/V1/customer/country-codes": countries,
    "GET rest/V1/countries/ID/provinces": provinces,
    ...areaResponses,
  });
  const route = { key: "", name: "AddNewAddress" as const, params: { addressToEdit } };
  // The screen reads only `route` from its props, so `navigation` can stay undefined.
  await render(<AddNewAddressScreen route={route} navigation={undefined as never} />, { wrapper: shop.wrapper });
  await act(flushPendingWork);
  return shop;
}

test("shows a foreign phone number correctly, although the list of countries is loaded later", async () => {
  const custom_attributes = [{ attribute_code: "prefix_phone", value: "103" }];
  const { store } = await openForm({ id: 4, telephone: "81234567", custom_attributes });
  // The list is dispatched only after the form is open, so the visible phone field has to change
  // from its first state to "+65".
  await act(async () => {
    store.dispatch(countryCode());
    await flushPendingWork();
  });
  expect(screen.getByDisplayValue("81234567")).toBeOnTheScreen();
  expect(screen.getByText("+65")).toBeOnTheScreen();
});

test("lets the member select another province if the saved one no longer exists", async () => {
  // Province 545 isn't in `provinces`, which contains only 3, so the form must ask for a new
  // choice.
  await openForm({ id: 4, region: { region: "Jawa Kulon", region_id: 545 }, region_id: 545 });
  expect(screen.getByText(getString("selectProvince"))).toBeOnTheScreen();
});

/**
 * The areas have both a name and an id, so a case can change one of them and keep the other.
 */
const bandung: Address = {
  id: 4,
  region: { region: "Jawa Barat", region_id: 3 },
  region_id: 3,
  city: "Bandung",
  custom_attributes: [{ attribute_code: "sub_district", value: "Coblong" }],
  extension_attributes: { city_id: 300, sub_district_id: 30_000 },
};
/**
 * The paths contain the saved ids 3 and 300. The case with the new city id needs its own path with
 * 301.
 */
const CITIES = "GET rest/V1/provinces/3/cities";
const DISTRICTS = "GET rest/V1/cities/300/districts";

test.each([
  [
    "requires another city if the saved one was deleted",
    { [CITIES]: [{ city_id: "301", name: "Bogor" }] },
    ["Jawa Barat", getString("selectDistrict")],
  ],
  [
    "requires another district if the saved one was divided",
    { [DISTRICTS]: [{ district_id: "30001", name: "Coblong Utara" }] },
    [getString("selectSubDistrict")],
  ],
  [
    "shows the new name of a district that was renamed",
    { [DISTRICTS]: [{ district_id: "30000", name: "Coblong Utara" }] },
    ["Bandung", "Coblong Utara"],
  ],
  [
    "keeps a city that was created again with another id",
    {
      [CITIES]: [{ city_id: "301", name: "Bandung" }],
      "GET rest/V1/cities/301/districts": [{ district_id: "30100", name: "Coblong" }],
    },
    ["Bandung", "Coblong"],
  ],
  ["keeps the city and the district if the lists are empty", { [CITIES]: [], [DISTRICTS]: [] }, ["Bandung", "Coblong"]],
  [
    "keeps the city and the district if the lists can't be loaded",
    { [CITIES]: createErrorResponse(500), [DISTRICTS]: createErrorResponse(404) },
    ["Bandung", "Coblong"],
  ],
])("%s", async (_name, areaResponses, shownTexts) => {
  await openForm(bandung, areaResponses);
  // `getByText` throws if a text is missing or appears twice, so each text must be shown exactly
  // once.
  for (const text of shownTexts) expect(screen.getByText(text)).toBeOnTheScreen();
});
