import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";

/** The shopper's answer to the device's tracking question: no until it comes, yes where the device has no such question. */
export function hasTrackingConsent(): boolean {
  const answer = MemoryGateway.get(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY)?.enable;
  return answer === "authorized" || answer === "unavailable";
}
