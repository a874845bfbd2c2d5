import { buildIndexRows, groupBrandsByLetter } from "./brandIndex";

const options = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

test("every brand stands under a letter", () => {
  const letters = groupBrandsByLetter(
    options(" ", "8 Penjuru", "adinda", "Vanda", "Éclat", "Wira", "Arumdalu", " Bentala", "& Co"),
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
  ["four brands stand all", 4, [], ["letter", "brands", "brands"]],
  ["of five the shopper sees four at first", 5, [], ["letter", "brands", "brands", "seeAll"]],
  ["an opened letter shows all", 5, ["A"], ["letter", "brands", "brands", "brands"]],
])("%s", (_name, count, opened, kinds) => {
  const letters = groupBrandsByLetter(options(...Array.from({ length: count }, (_none, place) => `A${place}`)));
  const rows = buildIndexRows(letters, opened);
  expect(rows.map(({ kind }) => kind)).toEqual(kinds);
  expect(rows.at(-1)?.isLast).toBe(true);
});
