import { buildBrandIndex, type IndexRow } from "./brandIndex";

const toOptions = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

test("groups brands by their first letter, and all other names under #", () => {
  const index = buildBrandIndex(
    toOptions(" ", "8 Penjuru", "adinda", "Vanda", "Éclat", "Wira", "Arumdalu", " Bentala", "& Co"),
  );
  const getNames = (row: IndexRow) => (row.kind === "brands" ? row.brands.map(({ label }) => label.trim()) : []);
  expect(index.map(({ letter, expandedRows }) => `${letter}: ${expandedRows.flatMap(getNames)}`)).toEqual([
    "A: adinda,Arumdalu",
    "B: Bentala",
    "W: Wira",
    "V: Vanda",
    "#: 8 Penjuru,Éclat,& Co",
  ]);
});

test.each([
  ["shows up to four brands of a letter", 4, "collapsedRows", ["letter", "brands", "brands"]],
  [
    "shows four of five brands until the letter is expanded",
    5,
    "collapsedRows",
    ["letter", "brands", "brands", "seeAll"],
  ],
  ["shows all brands of an expanded letter", 5, "expandedRows", ["letter", "brands", "brands", "brands"]],
] as const)("%s", (_name, count, version, kinds) => {
  const labels = Array.from({ length: count }, (_none, index) => `A${index}`);
  const rows = buildBrandIndex(toOptions(...labels))[0]?.[version] ?? [];
  expect(rows.map(({ kind }) => kind)).toEqual(kinds);
  expect(rows.at(-1)?.hasDivider).toBe(true);
});
