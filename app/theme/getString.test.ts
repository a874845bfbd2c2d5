import { getString } from "./getString";

test("inserts a search term exactly as the shopper has typed it", () => {
  const term = `$& "kaos" {{suggest}} & <b>`;
  expect(getString("pencarianEmpty", { suggest: term })).toBe(
    `Mohon maaf hasil pencarian untuk "${term}" tidak dapat ditemukan.\n Silakan periksa ejaan kata atau gunakan kata kunci lain.`,
  );
});
