import { MEMORY_GATEWAY } from "../config/storageKeys";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { selectGetAllCategories } from "../state/category";
import { general } from "../state/general";
import type { RootState } from "./store";

const { getAttributeSet, getColorAttributeSet } = general.select;

/**
 * Names of brands, sizes, colours and categories are looked up in memory, where each start begins with nothing. Until
 * new ones have come, and when they can't be loaded, those that the device keeps serve.
 */
export function restoreCatalogue(state: RootState): void {
  MemoryGateway.set(MEMORY_GATEWAY.ATTRIBUTE_KEY, getAttributeSet(state).data ?? null);
  MemoryGateway.set(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY, getColorAttributeSet(state).data ?? null);
  MemoryGateway.set(MEMORY_GATEWAY.ALL_CATEGORIES, selectGetAllCategories(state).data ?? null);
}
