import type { ProductRecord } from "./Product";
import {
  findSelectedVariant,
  getAvailableOptions,
  type OptionSelection,
  preselectColorAndOnlySize,
  preselectSingleOptions,
  toggleProductOption,
} from "./productOptions";

const [RED, BLUE, GREEN] = ["11", "12", "13"] as const;
const [S, M, L] = ["21", "22", "23"] as const;

const option = (label: string, ...ids: string[]) =>
  ({ label, values: ids.map((id) => ({ value_index: Number(id) })) }) as never;

const shirt: ProductRecord = {
  type_id: "configurable",
  configurable_product_options: [option("Color", RED, BLUE, GREEN), option("Size", S, M, L)],
};

const createVariant = (
  id: number,
  color: string,
  size: string,
  { isSalable = true, isEnabled = true } = {},
): ProductRecord => ({
  id,
  status: isEnabled ? 1 : 2,
  extension_attributes: { is_salable: isSalable ? 1 : 0 },
  custom_attributes: [
    { attribute_code: "color", value: color },
    { attribute_code: "size", value: size },
  ],
});

const variants = [
  createVariant(1, RED, S),
  createVariant(2, RED, M, { isSalable: false }),
  createVariant(3, BLUE, M),
  createVariant(4, BLUE, L),
  createVariant(5, GREEN, S, { isEnabled: false }),
];

const choose = (color = "", size = ""): OptionSelection => ({ color, size });

test.each<[string, OptionSelection, string[], string[]]>([
  ["all options that can be bought", choose(), [RED, BLUE], [S, M, L]],
  ["the sizes of the chosen colour", choose(BLUE), [RED, BLUE], [M, L]],
  ["the colours of the chosen size", choose("", M), [BLUE], [S, M, L]],
  ["only options that fit both choices", choose(RED, S), [RED], [S]],
])("offers %s", (_name, choice, colors, sizes) => {
  const offered = getAvailableOptions(shirt, variants, choice);
  const ids = (values: { value_index: number }[]) => values.map(({ value_index }) => String(value_index));
  expect([ids(offered.colors), ids(offered.sizes)]).toEqual([colors, sizes]);
});

test("preselects the colour that was picked in a list or else the first one, and the size if there is only one", () => {
  expect(preselectColorAndOnlySize(shirt, variants)).toEqual(choose(RED));
  expect(preselectColorAndOnlySize(shirt, variants, BLUE)).toEqual(choose(BLUE));
  expect(preselectColorAndOnlySize(shirt, variants, GREEN)).toEqual(choose(RED));
  const onlyBlueLarge = [createVariant(1, BLUE, L), createVariant(2, RED, M, { isSalable: false })];
  expect(preselectColorAndOnlySize(shirt, onlyBlueLarge)).toEqual(choose(BLUE, L));
  expect(preselectColorAndOnlySize(shirt, [])).toEqual(choose());
});

test("keeps a colour that was picked before while it can be bought, and selects its only size", () => {
  expect(preselectSingleOptions(shirt, variants, BLUE)).toEqual(choose(BLUE));
  expect(preselectSingleOptions(shirt, variants, RED)).toEqual(choose(RED, S));
  expect(preselectSingleOptions(shirt, variants, GREEN)).toEqual(choose());
});

test("deselects an option that is selected again, and replaces it by another one", () => {
  expect(toggleProductOption(choose(RED, S), "color", RED)).toEqual(choose("", S));
  expect(toggleProductOption(choose(RED, S), "size", M)).toEqual(choose(RED, M));
});

test("finds the variant of a colour and a size, or the first variant of a colour", () => {
  expect(findSelectedVariant(shirt, variants, choose(BLUE, L))?.id).toBe(4);
  expect(findSelectedVariant(shirt, variants, choose(RED, M))).toBeUndefined();
  expect(findSelectedVariant(shirt, variants, choose(GREEN))?.id).toBe(5);
  expect(findSelectedVariant(shirt, variants, choose("", S))).toBeUndefined();
  const perfume = { ...shirt, configurable_product_options: [option("Size", S, M, L)] };
  expect(findSelectedVariant(perfume, variants, choose("", L))?.id).toBe(4);
});
