import assert from "node:assert/strict";
import { test } from "node:test";
import { renderSizeChart } from "../content/renderSizeChart.ts";
import { products } from "./products.ts";

test("lists sizes in ascending order, and shows their measurements in the size chart", () => {
  const numbered = products.filter(({ sizes }) => sizes.every(({ label }) => /^\d\d$/.test(label)) && sizes.length > 0);
  for (const { name, sizes } of numbered) {
    const labels = sizes.map(({ label }) => label);
    assert.deepEqual(labels, [...labels].sort(), name);
  }
  const chartOf = (kind: string) =>
    renderSizeChart(numbered.find(({ name }) => name.startsWith(kind)) ?? assert.fail(kind));
  assert.match(chartOf("Jeans"), /Lingkar pinggang.*<td>28<\/td><td>71<\/td>/);
  assert.match(chartOf("Sneakers"), /Panjang kaki/);
});
