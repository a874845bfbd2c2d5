import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";

/** "unavailable" means that the operating system doesn't require any consent. */
export function hasTrackingConsent(): boolean {
  const permission = MemoryGateway.get(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY)?.enable;
  return permission === "authorized" || permission === "unavailable";
}
