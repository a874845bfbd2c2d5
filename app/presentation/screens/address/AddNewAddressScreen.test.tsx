import { act, render, screen } from "@testing-library/react-native";
import { flushPendingWork, testShop } from "../../../data/testShop";
import type { Address } from "../../../domain/member/memberRecords";
import { countryCode } from "../../../state/customer";
import { getString } from "../../../theme/getString";
import { AddNewAddressScreen } from "./AddNewAddressScreen";

const provinces = [{ region_id: "3", name: "Jawa Barat" }];
const countries = [
  { dial_code: "+62", value: "101" },
  { dial_code: "+65", value: "103" },
];

async function openForm(addressToEdit: Address) {
  const shop = testShop({
    "GET rest/V1/customer/country-codes": countries,
    "GET rest/V1/countries/ID/provinces": provinces,
  });
  const route = { key: "", name: "AddNewAddress" as const, params: { addressToEdit } };
  await render(<AddNewAddressScreen route={route} navigation={undefined as never} />, { wrapper: shop.wrapper });
  await act(flushPendingWork);
  return shop;
}

test("shows a foreign phone number correctly, although the list of countries is loaded later", async () => {
  const custom_attributes = [{ attribute_code: "prefix_phone", value: "103" }];
  const { store } = await openForm({ id: 4, telephone: "81234567", custom_attributes });
  await act(async () => {
    store.dispatch(countryCode());
    await flushPendingWork();
  });
  expect(screen.getByDisplayValue("81234567")).toBeOnTheScreen();
  expect(screen.getByText("+65")).toBeOnTheScreen();
});

test("lets the member select another province if the saved one no longer exists", async () => {
  await openForm({ id: 4, region: { region: "Jawa Kulon", region_id: 545 }, region_id: 545 });
  expect(screen.getByText(getString("selectProvince"))).toBeOnTheScreen();
});
