import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { selectGetAllCategories } from "../state/category";
import { general } from "../state/general";
import type { RootState } from "./store";

const { getAttributeSet, getColorAttributeSet } = general.select;

/**
 * After an app launch, `MemoryGateway` is empty. This function fills it with the data that the device has saved, until
 * the back end sends newer data.
 */
export function copyCatalogueToMemory(state: RootState): void {
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, getAttributeSet(state).data ?? null);
  MemoryGateway.set(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY, getColorAttributeSet(state).data ?? null);
  MemoryGateway.set(MEMORY_GATEWAY.ALL_CATEGORIES, selectGetAllCategories(state).data ?? null);
}
