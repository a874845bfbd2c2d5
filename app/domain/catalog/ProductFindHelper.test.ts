import type { ProductRecord } from "./Product";
import { ProductFindHelper } from "./ProductFindHelper";

const createVariant = (id: number, size: string, color: string, fields: ProductRecord = {}): ProductRecord => ({
  id,
  status: 1,
  custom_attributes: [
    { attribute_code: "size", value: size },
    { attribute_code: "color", value: color },
  ],
  ...fields,
});

const finder = new ProductFindHelper([
  createVariant(1, "167", "52", { extension_attributes: { is_salable: 0 } }),
  createVariant(2, "167", "52", { status: 2 }),
  createVariant(3, "168", "52"),
  createVariant(4, "167", "52"),
]);

test("finds the variant of a size and colour that can be bought", () => {
  expect(finder.findProduct("167", "52")?.id).toBe(4);
  expect(finder.findProduct("168", "53")).toBeUndefined();
});

test("finds the first variant of a size or colour, even if it can't be bought", () => {
  expect(finder.findFirstProductBySize("167")?.id).toBe(1);
  expect(finder.findFirstProductByColor("52")?.id).toBe(1);
  expect(new ProductFindHelper().findFirstProductByColor("52")).toBeUndefined();
});
