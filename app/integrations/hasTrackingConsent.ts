import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";

/** "unavailable" means that the device has no tracking permission, so no consent is needed. */
export function hasTrackingConsent(): boolean {
  const permission = MemoryGateway.get(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY)?.enable;
  return permission === "authorized" || permission === "unavailable";
}
