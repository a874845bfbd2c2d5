import { buildBrandIndexRows, groupBrandsByLetter } from "./brandIndex";

const toOptions = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

test("groups brands by their first letter, and all other names under #", () => {
  const letters = groupBrandsByLetter(
    toOptions(" ", "8 Penjuru", "adinda", "Vanda", "Éclat", "Wira", "Arumdalu", " Bentala", "& Co"),
  );
  expect(letters.map(({ letter, brands }) => `${letter}: ${brands.map(({ label }) => label.trim())}`)).toEqual([
    "A: adinda,Arumdalu",
    "B: Bentala",
    "W: Wira",
    "V: Vanda",
    "#: 8 Penjuru,Éclat,& Co",
  ]);
});

test.each([
  ["shows up to four brands of a letter", 4, [], ["letter", "brands", "brands"]],
  ["shows four of five brands until the letter is expanded", 5, [], ["letter", "brands", "brands", "seeAll"]],
  ["shows all brands of an expanded letter", 5, ["A"], ["letter", "brands", "brands", "brands"]],
])("%s", (_name, count, expandedLetters, kinds) => {
  const labels = Array.from({ length: count }, (_none, index) => `A${index}`);
  const letters = groupBrandsByLetter(toOptions(...labels));
  const rows = buildBrandIndexRows(letters, expandedLetters);
  expect(rows.map(({ kind }) => kind)).toEqual(kinds);
  expect(rows.at(-1)?.hasDivider).toBe(true);
});
