import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";

/** False until the shopper has agreed. True on devices without such a permission. */
export function hasTrackingConsent(): boolean {
  const permission = MemoryGateway.get(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY)?.enable;
  return permission === "authorized" || permission === "unavailable";
}
