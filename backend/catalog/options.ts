export type Option = { id: number; label: string };
/** Some colours have a `swatch` instead of a colour code in the response: the path of a picture, or an empty text. */
export type Color = Option & { hex: string; swatch?: string };

const colorRows = [
  [11, "Putih", "#ffffff"],
  [12, "Hitam", "#23232a"],
  [13, "Navy", "#1f2f52"],
  [14, "Krem", "#ead9bf"],
  [15, "Marun", "#7c2331"],
  [16, "Sage", "#9db09a"],
  [17, "Dusty Pink", "#dba6a5"],
  [18, "Terakota", "#c0643f"],
  [19, "Abu-Abu", "#a3a7ad"],
  [20, "Cokelat", "#7a5237"],
  [21, "Mustard", "#d9a436"],
  [22, "Biru Langit", "#9cc3e0"],
  [23, "Hijau Zaitun", "#6a6f45"],
  [24, "Lilac", "#b9a7d3"],
  [25, "Denim", "#4d6d94", "/d/e/denim.jpg"],
  [26, "Emas", "#c9a227"],
  [27, "Perak", "#c3c8ce"],
  [28, "Merah", "#c8202f"],
  [29, "Emerald", "#1f6b55", ""],
  [30, "Kayu", "#c49a6c"],
] as const;

export const colors: Color[] = colorRows.map(([id, label, hex, swatch]) => ({ id, label, hex, swatch }));

export type ColorName = (typeof colorRows)[number][1];

export function getColorByName(name: ColorName): Color {
  const color = colors.find(({ label }) => label === name);
  if (!color) throw new Error(`Unknown colour: ${name}`);
  return color;
}

/** Filters list the sizes in this order. `kidsShoes` must come before `waists`, so that 26 is listed before 28. */
const sizeNames = {
  letters: ["S", "M", "L", "XL", "XXL"],
  kidsShoes: ["26", "28", "30", "32", "34"],
  waists: ["28", "30", "32", "34", "36"],
  womenShoes: ["36", "37", "38", "39", "40", "41"],
  menShoes: ["39", "40", "41", "42", "43", "44"],
  kids: ["2-3 Th", "4-5 Th", "6-7 Th", "8-9 Th", "10-11 Th"],
  beds: ["120 x 200", "160 x 200", "180 x 200"],
  bottles: ["30 ml", "50 ml", "100 ml"],
} as const;

export type SizeSystem = keyof typeof sizeNames;

export const sizes: Option[] = [...new Set(Object.values(sizeNames).flat())].map((label, index) => ({
  id: 161 + index,
  label,
}));

export function getSizesOfSystem(system: SizeSystem): Option[] {
  const names: readonly string[] = sizeNames[system];
  return sizes.filter(({ label }) => names.includes(label));
}
