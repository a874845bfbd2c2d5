/*
 * Checks against a fake shop when `registerThisDevice` sends a request: after a rejected attempt
 * it sends again, and after a successful one it stays silent.
 */
import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { StorageGateway } from "../../gateway/StorageGateway";
import { device } from "../../platform/device";
import { testShop } from "../testShop";
import { registerThisDevice } from "./registerThisDevice";

const storage = new StorageGateway();
const register = "POST rest/V1/device/register";

test("registers a device once for each version of the application, and again after a failure", async () => {
  jest.spyOn(device, "getUniqueId").mockResolvedValue("phone");
  // A registration left by an earlier version, which must not count for the present one.
  await storage.saveObject(MEMORY_GATEWAY.DEVICE_INFO, { device_id: "old", app_version: "0.1" });
  const rejecting = testShop({ [register]: { status: false } });
  await registerThisDevice().catch(() => {});
  expect(rejecting.sent(/device/)).toEqual([register]);
  // The id is kept in memory only once the shop has accepted the device.
  expect(MemoryGateway.get(MEMORY_GATEWAY.DEVICE_ID)).toBeNull();

  const { sent } = testShop({ [register]: { status: true } });
  await registerThisDevice();
  await registerThisDevice();
  // Two calls but one request: the second finds the device registered.
  expect(sent(/device/)).toEqual([register]);
  expect(MemoryGateway.get(MEMORY_GATEWAY.DEVICE_ID)).toBe("phone");
});
