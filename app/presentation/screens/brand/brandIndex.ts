import type { OptionLabel } from "../../../domain/catalog/catalogRecords";

/** In the order of the page. */
const LETTERS = [..."ABCDEFGHIJKLMNOPQRSTUWVXZY#"];

/** For names that begin with a digit, a sign or a foreign letter. */
const OTHER_INITIALS = "#";

/** How many brands of a letter are shown before the shopper asks for all. */
const MAX_COLLAPSED_BRANDS = 4;

const BRANDS_IN_ROW = 2;

/** A line of the index. All are of one height, so that a list of thousands knows where each stands. */
export type IndexRow = { letter: string; isLast: boolean } & (
  | { kind: "letter"; canExpand: boolean; canCollapse: boolean }
  | { kind: "brands"; brands: OptionLabel[] }
  | { kind: "seeAll" }
);

export type LetterGroup = { letter: string; brands: OptionLabel[] };

/** The brands by their first letters; letters without any are left out. */
export function groupBrandsByLetter(options: readonly OptionLabel[]): LetterGroup[] {
  const found = new Map<string, OptionLabel[]>(LETTERS.map((letter) => [letter, []]));
  for (const option of options) {
    // The attribute's first option stands for none.
    const name = option.label.trim();
    if (name) (found.get(name.charAt(0).toUpperCase()) ?? found.get(OTHER_INITIALS))?.push(option);
  }
  return [...found].flatMap(([letter, brands]) => (brands.length > 0 ? { letter, brands } : []));
}

const rowCache = new WeakMap<LetterGroup, Map<boolean, IndexRow[]>>();

/** The rows of a letter stay the same ones, so that opening another letter draws nothing of it again. */
export function buildIndexRows(letters: readonly LetterGroup[], opened: readonly string[]): IndexRow[] {
  return letters.flatMap((letter) => {
    const isOpen = opened.includes(letter.letter);
    const cachedRows = rowCache.get(letter) ?? new Map<boolean, IndexRow[]>();
    rowCache.set(letter, cachedRows);
    const rows = cachedRows.get(isOpen) ?? buildLetterRows(letter, isOpen);
    cachedRows.set(isOpen, rows);
    return rows;
  });
}

function buildLetterRows({ letter, brands }: LetterGroup, isOpen: boolean): IndexRow[] {
  const isLong = brands.length > MAX_COLLAPSED_BRANDS;
  const shown = isLong && !isOpen ? brands.slice(0, MAX_COLLAPSED_BRANDS) : brands;
  const rows: IndexRow[] = [
    { letter, isLast: true, kind: "letter", canExpand: isLong && !isOpen, canCollapse: isLong && isOpen },
  ];
  for (let place = 0; place < shown.length; place += BRANDS_IN_ROW) {
    const isLast = place + BRANDS_IN_ROW >= shown.length && shown.length === brands.length;
    rows.push({ letter, isLast, kind: "brands", brands: shown.slice(place, place + BRANDS_IN_ROW) });
  }
  if (shown.length < brands.length) rows.push({ letter, isLast: true, kind: "seeAll" });
  return rows;
}
