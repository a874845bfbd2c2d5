import { MEMORY_GATEWAY } from "../../config/storageKeys";
import type { OrderId } from "../../domain/payment/checkoutRecords";
import { parseJsonAs } from "../../gateway/parseJson";
import { keyValueStorage } from "../../platform/keyValueStorage";

const STORAGE_KEY = MEMORY_GATEWAY.REPORTED_ORDERS;

/** Older orders don't open again, because the device saves an unpaid order only for a day. */
const MAX_SAVED_IDS = 20;

const idsReportedSinceLaunch = new Set<string>();

/** Returns `true` only once for each order, even after a restart or in another browser tab. */
export function claimPurchaseReport(orderId: OrderId): boolean {
  const reportedIds = parseJsonAs(keyValueStorage.getString(STORAGE_KEY), [""]) ?? [];
  const id = String(orderId);
  if (reportedIds.includes(id) || idsReportedSinceLaunch.has(id)) return false;
  idsReportedSinceLaunch.add(id);
  try {
    keyValueStorage.set(STORAGE_KEY, JSON.stringify([id, ...reportedIds].slice(0, MAX_SAVED_IDS)));
  } catch {
    // If the storage is full, the purchase is only remembered until the application ends.
  }
  return true;
}
