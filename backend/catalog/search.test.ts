import assert from "node:assert/strict";
import { test } from "node:test";
import type { HandlerRequest } from "../handler.ts";
import { findProducts, putMatchingColorsFirst } from "./findProducts.ts";
import { listingHandlers } from "./listing.ts";
import { getColorByName, getSizes } from "./options.ts";
import { products } from "./products.ts";
import { getSuggestions, highlightTypedText } from "./suggestions.ts";

test("finds products by name, brand and category despite small typos", () => {
  const all = new Set(findProducts("kemeja"));
  assert.ok(all.size > 10);
  for (const typed of ["kemja", "KEMEJAA", "keemja"]) assert.deepEqual(new Set(findProducts(typed)), all, typed);
  assert.ok(findProducts("kemeja sagara").every(({ brand }) => brand.label === "Sagara"));
  assert.deepEqual(
    [findProducts("xyzzy"), findProducts("kur")].map(({ length }) => length),
    [0, 0],
  );
});

test("ignores words without a match, and lists the best matches first", () => {
  const idsOf = (keyword: string) => findProducts(keyword).map(({ id }) => id);
  const dresses = idsOf("gaun hitam");
  assert.deepEqual(idsOf("sepatu pria mrh"), idsOf("sepatu pria"));
  assert.deepEqual(idsOf("gaun hitam pesta").slice(0, dresses.length), dresses);
  assert.match(findProducts("sepatu pria")[0]?.name ?? "", /^(Sneakers|Loafers)/);
  assert.deepEqual(getSuggestions("sepatu pria mrh", 5), getSuggestions("sepatu pria", 5));
});

test("understands colours and synonyms, and shows the products in the searched colour", () => {
  const black = findProducts("gaun hitam").map(putMatchingColorsFirst("gaun hitam"));
  assert.deepEqual(new Set(findProducts("dress hitam")), new Set(findProducts("gaun hitam")));
  assert.ok(
    black.length > 10 && black.every(({ name, colors }) => /^Dress/.test(name) && colors[0]?.label === "Hitam"),
  );
  assert.equal(getSuggestions("gaun hitam", 2).length, 2);
});

test("lists only products that are in stock in the chosen size and colour", () => {
  const [size, color] = [getSizes("letters")[1], getColorByName("Hitam")];
  const query = { size: String(size?.id), color: String(color.id), limit: "999" };
  const { items, filter_groups } = listingHandlers.GetProductFromCategory({
    query,
    origin: "",
  } as unknown as HandlerRequest);
  const left = products.filter(({ variants }) =>
    variants.some((one) => one.size === size && one.color === color && one.stock > 0),
  );
  assert.deepEqual(new Set(items.map(({ id }) => id)), new Set(left.map(({ id }) => id)));
  const counts = filter_groups.find(({ field }) => field === "size")?.values;
  assert.equal(counts?.find(({ title }) => title === "M")?.count, left.length);
});

test("completes the typed text in suggestions, and highlights it in bold", () => {
  const [first = ""] = getSuggestions("kem", 5);
  assert.equal(highlightTypedText(first, "kem").slice(0, 10), "<b>kem</b>");
  assert.deepEqual(getSuggestions("kemja", 5), getSuggestions("kemeja", 5));
  assert.equal(highlightTypedText("tas & aksesori", "aksesori"), "tas &amp; <b>aksesori</b>");
  assert.deepEqual(getSuggestions(" & ", 5), []);
});
