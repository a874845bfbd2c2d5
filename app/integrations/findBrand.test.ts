/*
 * Checks where brand labels come from: the device's copy first, the back end when that copy is
 * missing or lacks the brand. `testShop` answers the requests and records them, so the tests can
 * tell a lookup in saved labels from one that has loaded new ones.
 */
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { testShop } from "../data/testShop";
import type { OptionLabel } from "../domain/catalog/catalogRecords";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { findBrand, loadAttributeLabels } from "./findBrand";

const { ATTRIBUTE_KEY } = MEMORY_GATEWAY;
const createAttributes = (...options: OptionLabel[]) => [{ attribute_code: "brand", options }];
/**
 * In a link the space and the apostrophe both become "_", which makes "rumah_d_or" the name to
 * look for.
 */
const knownBrand = { label: "Rumah D'Or", value: "901" };
const savedAttributes = createAttributes(knownBrand);
/**
 * Holds one brand more than the saved labels, so finding "Fajar" proves that the newer list is in
 * use.
 */
const latestAttributes = createAttributes(knownBrand, { label: "Fajar", value: "902" });
const request = "GET rest/V1/products/attribute-sets/10/attributes";
const storage = new StorageGateway();

test("loads the labels at the first app launch", async () => {
  await storage.clear(ATTRIBUTE_KEY);
  const { sent } = testShop({ [request]: savedAttributes });
  expect(await findBrand("rumah_d_or")).toEqual({ brandName: "Rumah D'Or", brandId: "901" });
  expect(sent()).toEqual([request]);
});

test("finds brands in the saved labels, and only loads the latest labels for other brands", async () => {
  await storage.saveObject(ATTRIBUTE_KEY, savedAttributes);
  const { sent } = testShop({ [request]: latestAttributes });
  expect(await findBrand("rumah_d_or")).toMatchObject({ brandId: "901" });
  // Nothing has been sent, so the first brand came from the device's copy.
  expect(sent()).toEqual([]);
  expect(await findBrand("fajar")).toEqual({ brandName: "Fajar", brandId: "902" });
  // Even the latest labels lack this brand; its empty id then also serves as the name.
  expect(await findBrand("nobody")).toEqual({ brandName: "", brandId: "" });
});

test("keeps newer labels that arrive while the saved ones are being read", async () => {
  await storage.saveObject(ATTRIBUTE_KEY, savedAttributes);
  testShop({});
  const loading = loadAttributeLabels();
  // Runs before the awaited storage read can continue. If the saved labels then replaced these,
  // brand 902 would have no name.
  MemoryGateway.set(ATTRIBUTE_KEY, latestAttributes);
  expect((await loading).getBrand("902")).toBe("Fajar");
});
