import assert from "node:assert/strict";
import { test } from "node:test";
import type { HandlerRequest } from "../handler.ts";
import { findProducts, putMatchingColorsFirst } from "./findProducts.ts";
import { listingHandlers } from "./listing.ts";
import { getColorByName, sizes } from "./options.ts";
import { products } from "./products.ts";
import { getSearchSuggestions, highlightTypedText } from "./suggestions.ts";

test("finds products by name, brand and category despite small typos", () => {
  const shirts = new Set(findProducts("kemeja"));
  assert.ok(shirts.size > 10);
  for (const typo of ["kemja", "KEMEJAA", "keemja"]) assert.deepEqual(new Set(findProducts(typo)), shirts, typo);
  assert.ok(findProducts("kemeja sagara").every(({ brand }) => brand.label === "Sagara"));
  assert.deepEqual(findProducts("xyzzy"), []);
  const typoInShortWord = "kur";
  assert.deepEqual(findProducts(typoInShortWord), []);
});

test("ignores words without a match, and lists the best matches first", () => {
  const findProductIds = (keyword: string) => findProducts(keyword).map(({ id }) => id);
  const blackDresses = findProductIds("gaun hitam");
  assert.deepEqual(findProductIds("sepatu pria mrh"), findProductIds("sepatu pria"));
  assert.deepEqual(findProductIds("gaun hitam pesta").slice(0, blackDresses.length), blackDresses);
  assert.match(findProducts("sepatu pria")[0]?.name ?? "", /^(Sneakers|Loafers)/);
  assert.deepEqual(getSearchSuggestions("sepatu pria mrh", 5), getSearchSuggestions("sepatu pria", 5));
});

test("understands colours and synonyms, and shows the products in the searched colour", () => {
  const blackDresses = putMatchingColorsFirst(findProducts("gaun hitam"), "gaun hitam");
  assert.deepEqual(new Set(findProducts("dress hitam")), new Set(findProducts("gaun hitam")));
  assert.ok(blackDresses.length > 10);
  assert.ok(blackDresses.every(({ name, colors }) => /^Dress/.test(name) && colors[0]?.label === "Hitam"));
  assert.equal(getSearchSuggestions("gaun hitam", 2).length, 2);
});

test("lists only products that are in stock in the chosen size and colour", () => {
  const size = sizes.find(({ label }) => label === "M");
  const color = getColorByName("Hitam");
  const query = { size: String(size?.id), color: String(color.id), limit: "999" };
  const { items, filter_groups } = listingHandlers.GetProductFromCategory({
    query,
    origin: "",
  } as unknown as HandlerRequest);
  const availableProducts = products.filter(({ variants }) =>
    variants.some((variant) => variant.size === size && variant.color === color && variant.stock > 0),
  );
  assert.deepEqual(new Set(items.map(({ id }) => id)), new Set(availableProducts.map(({ id }) => id)));
  const sizeOptions = filter_groups.find(({ field }) => field === "size")?.values;
  assert.equal(sizeOptions?.find(({ title }) => title === "M")?.count, availableProducts.length);
});

test("completes the typed text in suggestions, and highlights it in bold", () => {
  const [firstSuggestion = ""] = getSearchSuggestions("kem", 5);
  assert.equal(highlightTypedText(firstSuggestion, "kem").slice(0, 10), "<b>kem</b>");
  assert.deepEqual(getSearchSuggestions("kemja", 5), getSearchSuggestions("kemeja", 5));
  assert.equal(highlightTypedText("tas & aksesori", "aksesori"), "tas &amp; <b>aksesori</b>");
  assert.deepEqual(getSearchSuggestions(" & ", 5), []);
});
