import { CartHelper } from "../../domain/cart/CartHelper";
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
