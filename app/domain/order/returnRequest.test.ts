import { RETURN_RESOLUTION } from "../../config/orderConstants";
import type { Address } from "../member/memberRecords";
import { createReturnRequest } from "./returnRequest";

const cityId = 21;
const address: Address = {
  firstname: "Siti",
  lastname: "Aminah",
  street: ["Jl. Braga 12", "Blok C3"],
  city: "Bandung",
  region: { region_id: 11, region: "Jawa Barat" },
  telephone: "081311112222",
  postcode: "40111",
  extension_attributes: { city_id: cityId, sub_district_id: "212" },
};
const order = { entity_id: 900, increment_id: "KV900", store_id: 1, status: "complete" };
const [, wrongSize] = RETURN_RESOLUTION;
const createChoice = (quantity: string, parent_item_id?: number) => ({
  item: { item_id: 11, parent_item_id },
  quantity,
  reason: wrongSize,
});
const districts = [
  { district_id: 211, default_name: "Cicendo" },
  { district_id: 212, default_name: "Coblong" },
];

test("creates the return request that the back end expects", () => {
  const typedQuantity = "02";
  const choices = [createChoice(typedQuantity, 10), createChoice("1")];
  const form = createReturnRequest({ order, choices, address, districts });
  expect(form).toMatchObject({ order_id: 900, order_increment_id: "KV900", customer_id: null, status: "pending" });
  expect(form.items).toMatchObject([
    {
      order_item_id: 10,
      qty_requested: 2,
      reason: "0",
      condition: "0",
      resolution: String(wrongSize.value),
      status: "pending",
    },
    { order_item_id: 11, qty_requested: 1 },
  ]);
  expect(form.comments).toMatchObject([
    { comment: "Pengembalian Dana", entity_id: 900, status: "complete", admin: true },
    { comment: "Pengembalian Dana" },
  ]);
  expect(form.extension_attributes.address_return).toMatchObject({
    fullname: "Siti Aminah",
    address_detail: "Jl. Braga 12, Blok C3 Bandung",
    province_id: 11,
    district_id: cityId,
    sub_district_id: "212",
    district_name: "Coblong",
  });
});

test("sends the label of an address if there is one, even if it is empty", () => {
  const getSentLabel = (...labels: string[]) => {
    const custom_attributes = labels.map((value) => ({ attribute_code: "label_alamat", value }));
    const form = createReturnRequest({ order, choices: [], address: { ...address, custom_attributes } });
    return form.extension_attributes.address_return.address_name;
  };
  expect([getSentLabel(), getSentLabel(""), getSentLabel("Rumah")]).toEqual([undefined, "", "Rumah"]);
});

test("leaves out the dot that replaces a missing last name", () => {
  const form = createReturnRequest({ order, choices: [], address: { ...address, firstname: "Budi", lastname: "." } });
  expect(form.extension_attributes.address_return.fullname).toBe("Budi");
});
