import { MEMORY_GATEWAY } from "../config/storageKeys";
import { testShop } from "../data/testShop";
import { StorageGateway } from "../gateway/StorageGateway";
import { findBrand } from "./findBrand";

const attributes = [{ attribute_code: "brand", options: [{ label: "Rumah D'Or", value: "901" }] }];
const request = "GET rest/V1/products/attribute-sets/10/attributes";

test("finds brands in the saved labels, and loads the labels at the first app launch", async () => {
  const storage = new StorageGateway();
  await storage.clear(MEMORY_GATEWAY.ATTRIBUTE_KEY);
  const first = testShop({ [request]: attributes });
  expect(await findBrand("rumah_d_or")).toEqual({ brandName: "Rumah D'Or", brandId: "901" });
  expect(first.sent()).toEqual([request]);

  await storage.saveObject(MEMORY_GATEWAY.ATTRIBUTE_KEY, attributes);
  const later = testShop({});
  expect(await findBrand("rumah_d_or")).toMatchObject({ brandId: "901" });
  expect(await findBrand("nobody")).toEqual({ brandName: "", brandId: "" });
  expect(later.sent()).toEqual([]);
});
