import type { Product } from "../catalog/products.ts";

type Chart = { columns: string[]; row: (index: number, label: string) => (string | number)[] };

const charts: [fits: (label: string, product: Product) => boolean, chart: Chart][] = [
  [
    (label) => /^[SMLX]+$/.test(label),
    {
      columns: ["Dada (cm)", "Pinggang (cm)", "Panjang (cm)"],
      row: (index) => [92 + index * 6, 74 + index * 6, 64 + index * 2],
    },
  ],
  [
    // The size of trousers is the waist measurement in inches.
    (label, { look }) => look.drawing === "trousers" && /^\d\d$/.test(label),
    { columns: ["Lingkar pinggang (cm)"], row: (_index, label) => [Math.round(Number(label) * 2.54)] },
  ],
  [
    (label) => /^(2|3|4)\d$/.test(label),
    { columns: ["Panjang kaki (cm)"], row: (_index, label) => [((Number(label) * 2) / 3 - 1).toFixed(1)] },
  ],
  [
    (label) => /Th$/.test(label),
    { columns: ["Tinggi badan (cm)"], row: (index) => [`${92 + index * 12} - ${103 + index * 12}`] },
  ],
];

const renderCells = (tag: string, values: (string | number)[]) =>
  values.map((value) => `<${tag}>${value}</${tag}>`).join("");

export function renderSizeChart(product: Product): string {
  const { sizes } = product;
  const chart = charts.find(([fits]) => fits(sizes[0]?.label ?? "", product))?.[1];
  if (!chart) return "";
  const head = `<tr>${renderCells("th", ["Ukuran", ...chart.columns])}</tr>`;
  const rows = sizes.map(({ label }, index) => `<tr>${renderCells("td", [label, ...chart.row(index, label)])}</tr>`);
  return `<table width="100%" cellpadding="8" style="text-align:center;border-collapse:collapse" border="1">${head}${rows.join("")}</table>`;
}
