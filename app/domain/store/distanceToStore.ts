import type { Position } from "../../platform/position";
import { haversineFormulaHelper } from "./haversineFormulaHelper";
import type { Store } from "./storeRecords";

/** In kilometres; 0 when the shopper's or the store's place isn't known. */
export function distanceToStore(position?: Position, store?: Store): number {
  if (!position?.latitude || !position.longitude || !store?.latitude || !store.longitude) return 0;
  const { latitude, longitude } = position;
  return haversineFormulaHelper(latitude, longitude, Number(store.latitude), Number(store.longitude)) || 0;
}
