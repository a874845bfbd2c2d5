type Attribute = { attribute_code: string; value: string };

/** Value of a custom attribute of a product, customer or category; empty text when it has none. */
export function attributeValue(attributes: readonly Attribute[] | null | undefined, code: string): string {
  return attributes?.find((attribute) => attribute.attribute_code === code)?.value || "";
}
