import { CartHelper } from "../../domain/cart/CartHelper";
import type { CheckoutAddress } from "../../domain/member/memberRecords";
import { testShop } from "../testShop";
import { PaymentManager } from "./PaymentManager";

const address = { firstname: "Sari", city: "Bandung", postcode: "40111" };

test.each([
  ["a delivery", undefined, "kelvanti_shipping", false],
  ["a pickup in a participating store", "JKT01", "clickncollect_JKT01", false],
  ["a pickup in another store", "JKT02", "clickncollect_JKT02", true],
])("finds out whether the back end offers %s", async (_name, store, method, shippingNotAvailable) => {
  const offers = [{ method_code: "kelvanti_shipping" }, { method_code: "clickncollect_JKT01" }];
  testShop({ "POST rest/V1/guest-carts/g1/estimate-shipping-methods": offers });
  CartHelper.setGuestCartId("g1");
  expect(await new PaymentManager("g1", address).estimateShippingMethod(store)).toMatchObject({
    shippingNotAvailable,
    request: { addressInformation: { shipping_address: address, shipping_method_code: method } },
  });
});

test("replaces all fields of the cart's previous address", async () => {
  const { requests } = testShop({ "POST rest/V1/guest-carts/g1/estimate-shipping-methods": [] });
  CartHelper.setGuestCartId("g1");
  const district = { attribute_code: "sub_district", value: "Coblong" };
  await new PaymentManager("g1", { ...address, custom_attributes: [district] }).estimateShippingMethod();
  const [{ body } = {}] = requests;
  const { custom_attributes, ...sentFields } = (body as { address: CheckoutAddress }).address;
  // The back end keeps the previous value of each field that the request leaves out.
  const previousFields = { middlename: "Dewi", company: "PT Maju Jaya", fax: "021", vat_id: "01.2", region_id: 3 };
  const savedFields = Object.entries({ ...previousFields, ...sentFields }).filter(([, value]) => value !== null);
  expect(Object.fromEntries(savedFields)).toEqual(address);
  expect(custom_attributes?.map(({ value }) => value)).toEqual(["", "", "Coblong"]);
});
