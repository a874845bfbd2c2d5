import type { Product } from "../catalog/products.ts";

type Chart = {
  isSuitable: (sizeLabel: string, product: Product) => boolean;
  columns: string[];
  getMeasurements: (sizeIndex: number, sizeLabel: string) => (string | number)[];
};

const cmPerInch = 2.54;

const clothesChart: Chart = {
  isSuitable: (label) => /^[SMLX]+$/.test(label),
  columns: ["Dada (cm)", "Pinggang (cm)", "Panjang (cm)"],
  getMeasurements: (index) => [92 + index * 6, 74 + index * 6, 64 + index * 2],
};

/** The size label of trousers is the waist measurement in inches. */
const trousersChart: Chart = {
  isSuitable: (label, { look }) => look.drawing === "trousers" && /^\d\d$/.test(label),
  columns: ["Lingkar pinggang (cm)"],
  getMeasurements: (_index, label) => [Math.round(Number(label) * cmPerInch)],
};

/** A European shoe size is 1.5 × (length of the foot in cm + 1). */
const shoesChart: Chart = {
  isSuitable: (label) => /^(2|3|4)\d$/.test(label),
  columns: ["Panjang kaki (cm)"],
  getMeasurements: (_index, label) => [((Number(label) * 2) / 3 - 1).toFixed(1)],
};

const childrenChart: Chart = {
  isSuitable: (label) => /Th$/.test(label),
  columns: ["Tinggi badan (cm)"],
  getMeasurements: (index) => [`${92 + index * 12} - ${103 + index * 12}`],
};

// The first suitable chart is used. `shoesChart` also accepts sizes of trousers, so `trousersChart` must come first.
const charts = [clothesChart, trousersChart, shoesChart, childrenChart];

const renderTableCells = (tag: string, values: (string | number)[]) =>
  values.map((value) => `<${tag}>${value}</${tag}>`).join("");

export function renderSizeChart(product: Product): string {
  const { sizes } = product;
  const chart = charts.find(({ isSuitable }) => isSuitable(sizes[0]?.label ?? "", product));
  if (!chart) return "";
  const head = `<tr>${renderTableCells("th", ["Ukuran", ...chart.columns])}</tr>`;
  const rows = sizes.map(
    ({ label }, index) => `<tr>${renderTableCells("td", [label, ...chart.getMeasurements(index, label)])}</tr>`,
  );
  return `<table width="100%" cellpadding="8" style="text-align:center;border-collapse:collapse" border="1">${head}${rows.join("")}</table>`;
}
