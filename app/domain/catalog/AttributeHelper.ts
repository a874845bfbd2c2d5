import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { appEvents } from "../../platform/appEvents";
import { createCachedLookup } from "../createCachedLookup";
import type { AttributeOptions, AttributeSet, OptionLabel } from "./catalogRecords";

const toBrandSlug = (label: string) => String(label).toLowerCase().replace(/[\s']/g, "_");

const findAttribute = createCachedLookup<AttributeOptions>((attribute) => attribute.attribute_code);
const findByValue = createCachedLookup<OptionLabel>((option) => String(option.value));
const findByLabel = createCachedLookup<OptionLabel>((option) => String(option.label).toLowerCase());
const findByBrandSlug = createCachedLookup<OptionLabel>((option) => toBrandSlug(option.label));

const NO_OPTIONS: OptionLabel[] = [];

const getAttributeOptions = (attributes: AttributeSet, code: string): OptionLabel[] =>
  findAttribute(attributes, code)?.options ?? NO_OPTIONS;

/** Ignores the blank option at the beginning of a list, which has the id "" of a missing or unselected option. */
function getOptionLabel(options: OptionLabel[], id: string | number = ""): string {
  if (id === "") return "";
  const option = findByValue(options, String(id));
  if (!option) appEvents.emit("unknownOption", String(id));
  return option?.label ?? "";
}

/** Looks up the labels of brands, sizes and colours. An instance doesn't know attributes that are loaded later. */
export class AttributeHelper {
  readonly attributes = MemoryGateway.get(MEMORY_GATEWAY.ATTRIBUTE_KEY) ?? [];
  readonly brandOptions = getAttributeOptions(this.attributes, "brand");
  readonly sizeOptions = getAttributeOptions(this.attributes, "size");
  readonly colorOptions = getAttributeOptions(this.attributes, "color");

  getBrand(id?: string | number): string {
    return getOptionLabel(this.brandOptions, id);
  }

  getSize(id?: string | number): string {
    return getOptionLabel(this.sizeOptions, id);
  }

  getColor(id?: string | number): string {
    return getOptionLabel(this.colorOptions, id);
  }

  getBrandId(name: string): string {
    return findByLabel(this.brandOptions, name.toLowerCase())?.value ?? "";
  }

  /** Takes the name in a link, such as "rumah_d_or". */
  getBrandIdbyName(name: string): string {
    return findByBrandSlug(this.brandOptions, name.toLowerCase())?.value ?? "";
  }

  static getHexColor(id: string): string {
    const swatches = MemoryGateway.get(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY) ?? NO_OPTIONS;
    const swatch = findByValue(swatches, id)?.label;
    // A swatch can also be empty, or the path of a picture.
    return !swatch || swatch.startsWith("/") ? "#ffffff" : swatch;
  }
}
