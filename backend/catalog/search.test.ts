import assert from "node:assert/strict";
import { test } from "node:test";
import { findProducts } from "./findProducts.ts";
import { marked, suggestions } from "./suggestions.ts";

test("products are found by words of name, brand and category, with small errors forgiven", () => {
  const all = new Set(findProducts("kemeja"));
  assert.ok(all.size > 10);
  for (const typed of ["kemja", "KEMEJAA", "keemja"]) assert.deepEqual(new Set(findProducts(typed)), all, typed);
  assert.ok(findProducts("kemeja sagara").every(({ brand }) => brand.label === "Sagara"));
  assert.deepEqual(
    [findProducts("xyzzy"), findProducts("kur")].map(({ length }) => length),
    [0, 0],
  );
});

test("suggestions go on from what was typed, which stands in bold", () => {
  const [first = ""] = suggestions("kem");
  assert.equal(marked(first, "kem").slice(0, 10), "<b>kem</b>");
  assert.deepEqual(suggestions("kemja"), suggestions("kemeja"));
  assert.equal(marked("tas & aksesori", "aksesori"), "tas &amp; <b>aksesori</b>");
  assert.deepEqual(suggestions(" & "), []);
});
