import { MEMORY_GATEWAY } from "../../config/storageKeys";
import { MemoryGateway } from "../../gateway/MemoryGateway";
import { indexOnce } from "../indexOnce";
import type { AttributeOptions, AttributeSet, OptionLabel } from "./catalogRecords";

/** The form in which links name a brand: "Rumah D'Or" is rumah_d_or. */
const linkForm = (label: string) => String(label).toLowerCase().replace(/[\s']/g, "_");

const findAttribute = indexOnce<AttributeOptions>((attribute) => attribute.attribute_code);
const findByValue = indexOnce<OptionLabel>((option) => String(option.value));
const findByLabel = indexOnce<OptionLabel>((option) => String(option.label).toLowerCase());
const findByLinkForm = indexOnce<OptionLabel>((option) => linkForm(option.label));

const NONE: OptionLabel[] = [];

const optionsOf = (attributes: AttributeSet, code: string): OptionLabel[] =>
  findAttribute(attributes, code)?.options ?? NONE;

const labelOf = (options: OptionLabel[], id: string | number | undefined): string =>
  findByValue(options, String(id))?.label ?? "";

/** Labels of brands, sizes and colours, as far as the catalogue's attributes have been loaded when it is made. */
export class AttributeHelper {
  readonly attributes = MemoryGateway.get(MEMORY_GATEWAY.ATTRIBUTE_KEY) ?? [];
  readonly brandOptions = optionsOf(this.attributes, "brand");
  readonly sizeOptions = optionsOf(this.attributes, "size");
  readonly colorOptions = optionsOf(this.attributes, "color");

  getBrand(id?: string | number): string {
    return labelOf(this.brandOptions, id);
  }

  getSize(id?: string | number): string {
    return labelOf(this.sizeOptions, id);
  }

  getColor(id?: string | number): string {
    return labelOf(this.colorOptions, id);
  }

  getBrandId(name: string): string {
    return findByLabel(this.brandOptions, name.toLowerCase())?.value ?? "";
  }

  /** Takes the form in which links name a brand. */
  getBrandIdbyName(name: string): string {
    return findByLinkForm(this.brandOptions, name.toLowerCase())?.value ?? "";
  }

  /** Swatch of a colour option. */
  static getHexColor(id: string): string {
    const swatches = MemoryGateway.get(MEMORY_GATEWAY.COLOR_ATTRIBUTE_KEY) ?? NONE;
    return findByValue(swatches, id)?.label ?? "#ffffff";
  }
}
