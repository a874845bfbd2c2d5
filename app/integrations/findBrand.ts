import { MEMORY_GATEWAY } from "../config/storageKeys";
import { fetchDirectly } from "../data/sendRequest";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { AttributeOptions } from "../domain/catalog/catalogRecords";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { getAttributeSet } from "../state/general";

const { ATTRIBUTE_KEY } = MEMORY_GATEWAY;

/**
 * The catalogue's labels. A link can come before they are loaded: then the copy of an earlier start serves, and at the
 * very first start they are asked for.
 */
export async function loadAttributeLabels(): Promise<AttributeHelper> {
  if (!MemoryGateway.get(ATTRIBUTE_KEY)) {
    const stored = await new StorageGateway().getObject(ATTRIBUTE_KEY, [AttributeOptions]);
    if (!stored?.length) await fetchDirectly(getAttributeSet);
    else if (!MemoryGateway.get(ATTRIBUTE_KEY)) MemoryGateway.set(ATTRIBUTE_KEY, stored);
  }
  return new AttributeHelper();
}

/** By the name that links give it; both empty when the catalogue doesn't have it. */
export async function findBrand(name: string): Promise<{ brandName: string; brandId: string }> {
  const labels = await loadAttributeLabels();
  const brandId = labels.getBrandIdbyName(name);
  return { brandId, brandName: brandId && labels.getBrand(brandId) };
}
