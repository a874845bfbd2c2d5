import { indexOnce } from "../indexOnce";

type Attribute = { attribute_code: string; value: string };

const findAttribute = indexOnce<Attribute>((attribute) => attribute.attribute_code);

/** Value of a custom attribute of a product, customer or category; empty text when it has none. */
export function attributeValue(attributes: readonly Attribute[] | null | undefined, code: string): string {
  return String((attributes && findAttribute(attributes, code)?.value) || "");
}
