import type { ProductRecord } from "./Product";
import { ProductFindHelper } from "./ProductFindHelper";

const child = (id: number, size: string, color: string, members: ProductRecord = {}): ProductRecord => ({
  id,
  status: 1,
  custom_attributes: [
    { attribute_code: "size", value: size },
    { attribute_code: "color", value: color },
  ],
  ...members,
});

test("finds a variant that can be bought, or the first one of a size or colour even if it can't be bought", () => {
  const variants = new ProductFindHelper([
    child(1, "167", "52", { extension_attributes: { is_salable: 0 } }),
    child(2, "167", "52", { status: 2 }),
    child(3, "168", "52"),
    child(4, "167", "52"),
  ]);
  expect(variants.findProduct("167", "52")?.id).toBe(4);
  expect(variants.findProduct("168", "53")).toBeUndefined();
  expect(variants.findFirstProductBySize("167")?.id).toBe(1);
  expect(variants.findFirstProductByColor("52")?.id).toBe(1);
  expect(new ProductFindHelper().findFirstProductByColor("52")).toBeUndefined();
});
