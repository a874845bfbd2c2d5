import { createCachedLookup } from "../createCachedLookup";

type Attribute = { attribute_code: string; value: string };

const findAttribute = createCachedLookup<Attribute>((attribute) => attribute.attribute_code);

/** The back end's value for a product without a picture. */
const NO_PICTURE = "no_selection";

export function getAttributeValue(attributes: readonly Attribute[] | null | undefined, code: string): string {
  const attribute = attributes && findAttribute(attributes, code);
  const value = String(attribute?.value || "");
  return value === NO_PICTURE ? "" : value;
}
