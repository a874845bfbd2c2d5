import { createCachedLookup } from "../createCachedLookup";

type Attribute = { attribute_code: string; value: string };

const findAttribute = createCachedLookup<Attribute>((attribute) => attribute.attribute_code);

export function getAttributeValue(attributes: readonly Attribute[] | null | undefined, code: string): string {
  const attribute = attributes && findAttribute(attributes, code);
  return String(attribute?.value || "");
}
