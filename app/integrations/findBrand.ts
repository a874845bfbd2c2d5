import { MEMORY_GATEWAY } from "../config/storageKeys";
import { sendReadOnlyRequest } from "../data/sendRequest";
import { AttributeHelper } from "../domain/catalog/AttributeHelper";
import { AttributeOptions } from "../domain/catalog/catalogRecords";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { StorageGateway } from "../gateway/StorageGateway";
import { getAttributeSet } from "../state/general";

const { ATTRIBUTE_KEY } = MEMORY_GATEWAY;

/** Loads the names of brands, sizes and colours from the device or, if it has no copy, from the back end. */
export async function loadAttributeLabels(): Promise<AttributeHelper> {
  if (!MemoryGateway.get(ATTRIBUTE_KEY)) {
    // `[AttributeOptions]` means that the device has saved a list of these records.
    const savedLabels = await new StorageGateway().getObject(ATTRIBUTE_KEY, [AttributeOptions]);
    // The back end may have sent newer labels meanwhile.
    const labels = MemoryGateway.get(ATTRIBUTE_KEY) ?? savedLabels;
    if (!labels?.length) return fetchAttributeLabels();
    MemoryGateway.set(ATTRIBUTE_KEY, labels);
  }
  return new AttributeHelper();
}

async function fetchAttributeLabels(): Promise<AttributeHelper> {
  // The epic of this request stores the labels in `MemoryGateway`, from which `AttributeHelper` reads them.
  await sendReadOnlyRequest(getAttributeSet);
  return new AttributeHelper();
}

/** Finds a brand by its name in a link, such as "rumah_d_or". Returns empty texts for an unknown brand. */
export async function findBrand(name: string): Promise<{ brandName: string; brandId: string }> {
  let labels = await loadAttributeLabels();
  // The brand may be newer than the labels on the device.
  if (!labels.getBrandIdbyName(name)) labels = await fetchAttributeLabels();
  const brandId = labels.getBrandIdbyName(name);
  return { brandId, brandName: brandId && labels.getBrand(brandId) };
}
