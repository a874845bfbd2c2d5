import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { testShop } from "../../../data/testShop";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { StorageGateway } from "../../../gateway/StorageGateway";
import { device } from "../../../platform/device";
import { loadDefaultSortData, processRegisterDevice } from "./homeDuties";

const storage = new StorageGateway();
const register = "POST rest/V1/device/register";

test("A device is registered once for each version, and again when that failed", async () => {
  jest.spyOn(device, "uniqueId").mockResolvedValue("phone");
  await storage.saveObject(MEMORY_GATEWAY.DEVICE_INFO, { device_id: "old", app_version: "0.1" });
  const refused = testShop({ [register]: { status: false } });
  await processRegisterDevice();
  expect(refused.sent(/device/)).toEqual([register]);
  expect(MemoryGateway.get(MEMORY_GATEWAY.DEVICE_ID)).toBeNull();

  const { sent } = testShop({ [register]: { status: true } });
  await processRegisterDevice();
  await processRegisterDevice();
  expect(sent(/device/)).toEqual([register]);
  expect(MemoryGateway.get(MEMORY_GATEWAY.DEVICE_ID)).toBe("phone");
});

test("An empty list of sort orders leaves the stored one", async () => {
  const orders = [{ code: "new", label: "Terbaru" }];
  for (const answer of [orders, []]) {
    testShop({ "GET /rest/V1/sortData": answer });
    await loadDefaultSortData();
    expect(await storage.getObject(MEMORY_GATEWAY.DEFAULT_SORT_DATA)).toEqual(orders);
  }
});
