import { MEMORY_GATEWAY } from "../config/storageKeys";
import { GeneralRepository } from "../data/general/GeneralRepository";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import type { AttributeSet } from "../domain/catalog/catalogRecords";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";

const { ATTRIBUTE_KEY } = MEMORY_GATEWAY;

/**
 * The catalogue's labels. A link can come before they are loaded: then the copy of an earlier start serves, and at the
 * very first start they are asked for.
 */
export async function loadLabels(): Promise<AttributeHelper> {
  if (!MemoryGateway.get(ATTRIBUTE_KEY)) {
    const stored = await new StorageGateway().getObject<AttributeSet>(ATTRIBUTE_KEY);
    const attributes = stored ?? (await GeneralRepository.create().getAttributeSet());
    if (!MemoryGateway.get(ATTRIBUTE_KEY)) MemoryGateway.set(ATTRIBUTE_KEY, attributes);
  }
  return new AttributeHelper();
}

/** By the name that links give it; both empty when the catalogue doesn't have it. */
export async function findBrand(name: string): Promise<{ brandName: string; brandId: string }> {
  const labels = await loadLabels();
  const brandId = labels.getBrandIdbyName(name);
  return { brandId, brandName: brandId && labels.getBrand(brandId) };
}
