import { MEMORY_GATEWAY } from "../config/storageKeys";
import { fetchDirectly } from "../data/sendRequest";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { AttributeOptions } from "../domain/catalog/catalogRecords";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { getAttributeSet } from "../state/general";

const { ATTRIBUTE_KEY } = MEMORY_GATEWAY;

/**
 * A link can open before the labels are loaded. If so, uses the copy from an earlier app launch, or requests the labels
 * if there is no copy.
 */
export async function loadAttributeLabels(): Promise<AttributeHelper> {
  const areLoaded = () => Boolean(MemoryGateway.get(ATTRIBUTE_KEY));
  if (areLoaded()) return new AttributeHelper();
  const savedLabels = await new StorageGateway().getObject(ATTRIBUTE_KEY, [AttributeOptions]);
  if (!savedLabels?.length) await fetchDirectly(getAttributeSet);
  else if (!areLoaded()) MemoryGateway.set(ATTRIBUTE_KEY, savedLabels);
  return new AttributeHelper();
}

/**
 * `name` is the brand's spelling in links. `brandName` and `brandId` are empty if the catalogue doesn't contain the
 * brand.
 */
export async function findBrand(name: string): Promise<{ brandName: string; brandId: string }> {
  const labels = await loadAttributeLabels();
  const brandId = labels.getBrandIdbyName(name);
  return { brandId, brandName: brandId && labels.getBrand(brandId) };
}
