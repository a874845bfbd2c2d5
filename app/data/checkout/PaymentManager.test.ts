import { CartHelper } from "../../domain/cart/CartHelper";
import { testShop } from "../testShop";
import { PaymentManager } from "./PaymentManager";

const address = { firstname: "Sari", city: "Bandung", postcode: "40111" };

test.each([
  ["delivery", undefined, "kelvanti_shipping", false],
  ["a store that takes part", "JKT01", "clickncollect_JKT01", false],
  ["a store that doesn't", "JKT02", "clickncollect_JKT02", true],
])("%s is estimated", async (_name, store, method, shippingNotAvailable) => {
  const offers = [{ method_code: "kelvanti_shipping" }, { method_code: "clickncollect_JKT01" }];
  testShop({ "POST rest/V1/guest-carts/g1/estimate-shipping-methods": offers });
  CartHelper.setGuestCartId("g1");
  expect(await new PaymentManager("g1", address).estimateShippingMethod(store)).toMatchObject({
    shippingNotAvailable,
    request: { addressInformation: { shipping_address: address, shipping_method_code: method } },
  });
});
