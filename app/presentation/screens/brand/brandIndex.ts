import type { OptionLabel } from "../../../domain/catalog/catalogRecords";

/** The order in which the screen shows the letters. It isn't alphabetical at the end. */
const LETTERS = [..."ABCDEFGHIJKLMNOPQRSTUWVXZY#"];

/** The heading of all brands that start with a digit, a symbol or an accented letter. */
const OTHER_INITIALS = "#";

const MAX_COLLAPSED_BRANDS = 4;

const BRANDS_IN_ROW = 2;

export type IndexRow = { letter: string; hasDivider: boolean } & (
  | { kind: "letter"; canExpand: boolean; canCollapse: boolean }
  | { kind: "brands"; brands: OptionLabel[] }
  | { kind: "seeAll" }
);

export type LetterGroup = { letter: string; brands: OptionLabel[] };

export function groupBrandsByLetter(options: readonly OptionLabel[]): LetterGroup[] {
  const brandsByLetter = new Map<string, OptionLabel[]>(LETTERS.map((letter) => [letter, []]));
  for (const option of options) {
    const name = option.label.trim();
    // Skip the first option of the attribute, which is blank and means "no brand".
    if (!name) continue;
    const initial = name.charAt(0).toUpperCase();
    const group = brandsByLetter.get(initial) ?? brandsByLetter.get(OTHER_INITIALS);
    group?.push(option);
  }
  return [...brandsByLetter].map(([letter, brands]) => ({ letter, brands })).filter(({ brands }) => brands.length > 0);
}

const collapsedRows = new WeakMap<LetterGroup, IndexRow[]>();
const expandedRows = new WeakMap<LetterGroup, IndexRow[]>();

/** Caches the rows of each letter, so that expanding one letter doesn't render the others again. */
export function buildBrandIndexRows(groups: readonly LetterGroup[], expandedLetters: readonly string[]): IndexRow[] {
  return groups.flatMap((group) => {
    const isExpanded = expandedLetters.includes(group.letter);
    const cache = isExpanded ? expandedRows : collapsedRows;
    const rows = cache.get(group) ?? buildLetterRows(group, isExpanded);
    cache.set(group, rows);
    return rows;
  });
}

function buildLetterRows({ letter, brands }: LetterGroup, isExpanded: boolean): IndexRow[] {
  const isLong = brands.length > MAX_COLLAPSED_BRANDS;
  const canExpand = isLong && !isExpanded;
  const visibleBrands = canExpand ? brands.slice(0, MAX_COLLAPSED_BRANDS) : brands;
  const rows: IndexRow[] = [{ letter, hasDivider: true, kind: "letter", canExpand, canCollapse: isLong && isExpanded }];
  for (let start = 0; start < visibleBrands.length; start += BRANDS_IN_ROW) {
    const end = start + BRANDS_IN_ROW;
    const hasDivider = end >= visibleBrands.length && !canExpand;
    rows.push({ letter, hasDivider, kind: "brands", brands: visibleBrands.slice(start, end) });
  }
  if (canExpand) rows.push({ letter, hasDivider: true, kind: "seeAll" });
  return rows;
}
