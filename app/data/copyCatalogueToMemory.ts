import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { selectGetAllCategories } from "../state/category";
import { general } from "../state/general";
import type { RootState } from "./store";

const { getAttributeSet, getColorAttributeSet } = general.select;

/**
 * `MemoryGateway` is empty after an app launch. Fills it with the catalogue data that the device has saved, until the
 * back end sends new data.
 */
export function copyCatalogueToMemory(state: RootState): void {
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, getAttributeSet(state).data ?? null);
  MemoryGateway.set(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY, getColorAttributeSet(state).data ?? null);
  MemoryGateway.set(MEMORY_GATEWAY.ALL_CATEGORIES, selectGetAllCategories(state).data ?? null);
}
