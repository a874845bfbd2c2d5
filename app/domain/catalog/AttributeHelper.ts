import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { createCachedLookup } from "../createCachedLookup";
import type { AttributeOptions, AttributeSet, OptionLabel } from "./catalogRecords";

/** The form in which links name a brand: "Rumah D'Or" is rumah_d_or. */
const toLinkName = (label: string) => String(label).toLowerCase().replace(/[\s']/g, "_");

const findAttribute = createCachedLookup<AttributeOptions>((attribute) => attribute.attribute_code);
const findByValue = createCachedLookup<OptionLabel>((option) => String(option.value));
const findByLabel = createCachedLookup<OptionLabel>((option) => String(option.label).toLowerCase());
const findByLinkName = createCachedLookup<OptionLabel>((option) => toLinkName(option.label));

const NONE: OptionLabel[] = [];

const getOptions = (attributes: AttributeSet, code: string): OptionLabel[] =>
  findAttribute(attributes, code)?.options ?? NONE;

const getOptionLabel = (options: OptionLabel[], id: string | number | undefined): string =>
  findByValue(options, String(id))?.label ?? "";

/** Labels of brands, sizes and colours, as far as the catalogue's attributes have been loaded when it is made. */
export class AttributeHelper {
  readonly attributes = MemoryGateway.get(MEMORY_GATEWAY.ATTRIBUTE_KEY) ?? [];
  readonly brandOptions = getOptions(this.attributes, "brand");
  readonly sizeOptions = getOptions(this.attributes, "size");
  readonly colorOptions = getOptions(this.attributes, "color");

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

  /** Takes the form in which links name a brand. */
  getBrandIdbyName(name: string): string {
    return findByLinkName(this.brandOptions, name.toLowerCase())?.value ?? "";
  }

  /** Swatch of a colour option. */
  static getHexColor(id: string): string {
    const swatches = MemoryGateway.get(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY) ?? NONE;
    return findByValue(swatches, id)?.label ?? "#ffffff";
  }
}
