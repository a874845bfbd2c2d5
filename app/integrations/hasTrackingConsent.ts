import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";

/** Devices without a tracking permission ("unavailable") need no consent. */
export function hasTrackingConsent(): boolean {
  const permission = MemoryGateway.get(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY)?.enable;
  return permission === "authorized" || permission === "unavailable";
}
