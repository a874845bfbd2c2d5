import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";

/** If a device has no tracking permission ("unavailable"), no consent is needed. */
export function hasTrackingConsent(): boolean {
  const permission = MemoryGateway.get(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY)?.enable;
  return permission === "authorized" || permission === "unavailable";
}
