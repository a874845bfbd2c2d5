import { getString } from "./getString";

test("a search term stands in its text exactly as typed", () => {
  const term = `$& "kaos" {{suggest}} & <b>`;
  expect(getString("pencarianEmpty", { suggest: term })).toBe(
    `Mohon maaf hasil pencarian untuk "${term}" tidak dapat ditemukan.\n Silakan periksa ejaan kata atau gunakan kata kunci lain.`,
  );
});
