import type { OptionLabel } from "../../../domain/catalog/catalogRecords";

/** The order in which the screen shows the letters. It isn't alphabetical at the end. */
const LETTERS = [..."ABCDEFGHIJKLMNOPQRSTUWVXZY#"];

/** The heading of all brands that start with a digit, a symbol or an accented letter. */
const OTHER_INITIALS = "#";

const MAX_COLLAPSED_BRANDS = 4;

const BRANDS_IN_ROW = 2;

type RowContent =
  | { kind: "letter"; canExpand: boolean; isExpanded: boolean }
  | { kind: "brands"; brands: OptionLabel[] }
  | { kind: "seeAll" };

export type IndexRow = RowContent & { key: string; letter: string; hasDivider: boolean };

type IndexLetter = { letter: string; collapsedRows: IndexRow[]; expandedRows: IndexRow[] };

export function buildBrandIndex(options: readonly OptionLabel[]): IndexLetter[] {
  // The first option of the attribute is blank and means "no brand".
  const allBrands = options.filter(({ label }) => label.trim() !== "");
  return LETTERS.flatMap((letter) => {
    const brands = allBrands.filter((brand) => getIndexLetter(brand) === letter);
    if (brands.length === 0) return [];
    const collapsedRows = buildRows({ letter, brands, isExpanded: false });
    const expandedRows = buildRows({ letter, brands, isExpanded: true });
    return { letter, collapsedRows, expandedRows };
  });
}

function getIndexLetter({ label }: OptionLabel): string {
  const initial = label.trim().charAt(0).toUpperCase();
  return LETTERS.includes(initial) ? initial : OTHER_INITIALS;
}

type Letter = { letter: string; brands: OptionLabel[]; isExpanded: boolean };

function buildRows({ letter, brands, isExpanded }: Letter): IndexRow[] {
  const canExpand = brands.length > MAX_COLLAPSED_BRANDS;
  const visibleBrands = isExpanded ? brands : brands.slice(0, MAX_COLLAPSED_BRANDS);
  const rows: RowContent[] = [{ kind: "letter", canExpand, isExpanded }];
  for (let index = 0; index < visibleBrands.length; index += BRANDS_IN_ROW) {
    rows.push({ kind: "brands", brands: visibleBrands.slice(index, index + BRANDS_IN_ROW) });
  }
  if (canExpand && !isExpanded) rows.push({ kind: "seeAll" });
  return rows.map((row, index) => {
    const hasDivider = row.kind === "letter" || index === rows.length - 1;
    return { ...row, key: `${letter}${index}`, letter, hasDivider };
  });
}
