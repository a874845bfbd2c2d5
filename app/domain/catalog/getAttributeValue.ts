import { createCachedLookup } from "../createCachedLookup";

type Attribute = { attribute_code: string; value: string };

const findAttribute = createCachedLookup<Attribute>((attribute) => attribute.attribute_code);

/** Value of a custom attribute of a product, customer or category; empty text when it has none. */
export function getAttributeValue(attributes: readonly Attribute[] | null | undefined, code: string): string {
  return String((attributes && findAttribute(attributes, code)?.value) || "");
}
