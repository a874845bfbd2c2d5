import assert from "node:assert/strict";
import { test } from "node:test";
import { renderSizeChart } from "../content/renderSizeChart.ts";
import { type Product, products } from "./products.ts";

test("lists sizes in ascending order, and shows their measurements in the size chart", () => {
  const hasNumericSizes = ({ sizes }: Product) => sizes.length > 0 && sizes.every(({ label }) => /^\d\d$/.test(label));
  const productsWithNumericSizes = products.filter(hasNumericSizes);
  for (const { name, sizes } of productsWithNumericSizes) {
    const labels = sizes.map(({ label }) => label);
    assert.deepEqual(labels, [...labels].sort(), name);
  }
  const renderChart = (kind: string) =>
    renderSizeChart(productsWithNumericSizes.find(({ name }) => name.startsWith(kind)) ?? assert.fail(kind));
  assert.match(renderChart("Jeans"), /Lingkar pinggang.*<td>28<\/td><td>71<\/td>/);
  assert.match(renderChart("Sneakers"), /Panjang kaki/);
});
