/*
 * Checks how shoppers narrow down a product listing, by comparing what the screens show with the
 * listing requests that the shop sends. Filtering has three levels: the listing, the filter screen
 * with its groups, and a screen with the options of one group. A selection moves up one level with
 * each click on the apply button, so most journeys apply twice before they look at the listing.
 * `openFilterScreen` starts each journey and empties the request log, so that later queries result
 * from the journey's own steps.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { journey, type Shop } from "./journey.ts";
import { findListingQueries, productsPath } from "./listingRequests.ts";
import { waitUntilFullyVisible } from "./waits.ts";

/** Previous screens stay in the page, so use the last match. */
const getLastButton = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true }).last();
/**
 * Unlike the buttons, checkboxes match a string anywhere in their name. Their names end with a
 * product count, as in "M(12)".
 */
const getLastCheckbox = (page: Page, name: string | RegExp) => page.getByRole("checkbox", { name }).last();
const applyFilters = (page: Page) => getLastButton(page, "Terapkan Filter").click();
const tapBackButton = (page: Page) => getLastButton(page, "Kembali").click();
const waitForHeading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true }).last().waitFor();

/**
 * Clears the log last, so the requests for the unfiltered listing don't count in later checks.
 * Responses that a journey replaces must be set up before this call.
 */
async function openFilterScreen(shop: Shop, path: string) {
  const { page } = shop;
  await page.goto(path);
  await getLastButton(page, "filter").click();
  await waitForHeading(page, "Filter");
  await shop.clearRequestLog();
}

/** The filter button of the listing shows the number of active filters, unless there are none. */
async function assertFilterCount(page: Page, count: number) {
  // The filter screen must be gone first, or the last matching button might not be the one of the
  // listing.
  await page.getByRole("heading", { name: "Filter", exact: true }).waitFor({ state: "detached" });
  // Zero is falsy, so a count of 0 gives "filter" and a count of 1 gives "filter1".
  assert.equal(await getLastButton(page, /^filter/).textContent(), `filter${count || ""}`);
}

journey("Requests the filtered products only after the filters are applied", async (shop) => {
  const { page } = shop;
  await openFilterScreen(shop, "/category/30111");
  await getLastButton(page, /^Ukuran/).click();
  const mediumSize = getLastCheckbox(page, /^M\(\d+\)$/);
  // Takes the number from the label, for example "12" from "M(12)". The listing must later show
  // exactly that many products.
  const productCount = (await mediumSize.textContent())?.match(/\d+/)?.[0];
  assert.equal(await getLastButton(page, "Hapus Semua").count(), 0);
  await mediumSize.click();
  await getLastButton(page, "Hapus Semua").waitFor();
  assert.deepEqual(await findListingQueries(shop), []);

  // The first click returns to the groups, where the size now counts as one filter. The second
  // click, below, opens the listing.
  await applyFilters(page);
  await getLastButton(page, /^Ukuran\s*1$/).waitFor();
  await getLastButton(page, "Hapus Semua").waitFor();
  await applyFilters(page);
  await page.getByText(`${productCount} Produk`).waitFor();
  await assertFilterCount(page, 1);
  const queries = await findListingQueries(shop);
  // `every` is true for an empty list, so the length is checked too.
  assert.ok(queries.length > 0 && queries.every(({ size, categoryId }) => size && categoryId === "30111"));

  await getLastButton(page, /^Urutkan/).click();
  await page.getByRole("radio", { name: "Popularitas" }).waitFor();
  // `count` doesn't wait, so the journey first waits for another option of the same list.
  // Otherwise this would also pass before the list has opened.
  assert.equal(await page.getByRole("radio", { name: "Relevansi" }).count(), 0);
});

journey("Filters by several subcategories", async (shop) => {
  const { page } = shop;
  await openFilterScreen(shop, "/category/30");
  await getLastButton(page, "Kategori").click();
  await getLastButton(page, /^Pilihan di/).waitFor();
  const subcategoriesButton = page.getByRole("button", { name: /^Pilihan di/ }).first();
  const category = (await subcategoriesButton.getAttribute("aria-label"))?.replace("Pilihan di ", "") ?? "";
  await subcategoriesButton.click();
  await waitForHeading(page, category);
  const checkboxes = page.getByRole("checkbox").filter({ visible: true });
  // Takes the last two visible options, whatever the catalogue contains. The labels include the
  // product counts, which are removed below: "Kemeja(8)" becomes "Kemeja".
  const labels = await checkboxes.evaluateAll((elements) => elements.slice(-2).map((element) => element.textContent));
  for (const label of labels) await getLastCheckbox(page, label).click();
  await applyFilters(page);
  const names = labels.map((label) => label.replace(/\(\d+\)$/, ""));
  const summary = `(${names.join(", ")})`;
  await page.getByText(summary, { exact: true }).waitFor();
  // On this level, the two subcategories appear as one checked category with their names in
  // parentheses.
  assert.equal(await page.getByRole("checkbox", { checked: true }).count(), 1);

  // The Back buttons of the shop and of the browser must discard a selection that wasn't applied.
  for (const leave of [tapBackButton, (page: Page) => page.goBack()]) {
    await getLastButton(page, `Pilihan di ${category}`).click();
    await waitForHeading(page, category);
    // This option is already selected, so the click removes it. If the shop kept that change, the
    // summary would lose a name.
    await getLastCheckbox(page, labels[0] ?? "").click();
    await leave(page);
    await page.getByRole("heading", { name: category, exact: true }).waitFor({ state: "detached" });
    await page.getByText(summary, { exact: true }).waitFor();
  }
  await applyFilters(page);
  await getLastButton(page, /^Kategori\s*1$/).waitFor();
  await applyFilters(page);
  await assertFilterCount(page, 1);
  const lastQuery = (await findListingQueries(shop)).at(-1);
  // Both subcategories are sent in one parameter, separated by a comma, although they count as a
  // single filter. The category of the listing itself must stay the same.
  assert.equal(lastQuery?.cat?.split(",").length, 2);
  assert.equal(lastQuery?.categoryId, "30");
});

journey("Ignores a selection that wasn't applied", async (shop) => {
  const { page } = shop;
  await openFilterScreen(shop, "/category/30111");
  await getLastButton(page, "Ukuran").click();
  await getLastCheckbox(page, /^S\(/).click();
  await tapBackButton(page);
  // The name must match exactly, so this also proves that no number follows it. A selected size
  // would give "Ukuran 1".
  await getLastButton(page, "Ukuran").waitFor();
  await getLastButton(page, "Tutup").click();
  await page.getByText("30 Produk").waitFor();
  await assertFilterCount(page, 0);
  assert.ok((await findListingQueries(shop)).every(({ size }) => size === undefined));
});

journey("Finds brands by any part of their visible name", async (shop) => {
  const { page, interceptNextRequest } = shop;
  // Gives 13 brands, two of them with HTML entities as the back end may send them. The colours
  // below get just the first 10, a list short enough to have no search field.
  const names = ["Tom &amp; Co", "L&#039;Étoile", ...Array.from("ABCDEFGHIJK", (letter) => `Merek ${letter}`)];
  const createFilterGroup = (field: string, title: string, options: string[]) => ({
    field,
    title,
    values: options.map((option, index) => ({ value: String(index + 1), title: option, count: 2, child: [] })),
  });
  const filter_groups = [
    createFilterGroup("brand", "Brand", names),
    createFilterGroup("color", "Warna", names.slice(0, 10)),
  ];
  await interceptNextRequest({ path: productsPath, body: { items: [], total_count: 25, filter_groups } });
  await openFilterScreen(shop, "/category/30111");
  await getLastButton(page, "Warna").click();
  await waitForHeading(page, "Warna");
  assert.equal(await page.getByRole("textbox").count(), 0);
  await tapBackButton(page);

  await getLastButton(page, "Brand").click();
  const search = page.getByRole("textbox", { name: "Cari Brand" });
  // Matches only the decoded name "Tom & Co". In the raw text, "amp;" would stand between the
  // ampersand and the space.
  await search.fill("m & c");
  await getLastCheckbox(page, "Merek A(2)").waitFor({ state: "detached" });
  assert.equal(await page.getByRole("checkbox").count(), 1);
  await getLastCheckbox(page, "Tom & Co(2)").click();
  for (const text of ["letoile", "L'étoile", "l’etoile"]) {
    // Hides the brand before each spelling is tried. Otherwise the wait below could succeed with
    // the result of the previous search.
    await search.fill("m & c");
    await getLastCheckbox(page, "L'Étoile(2)").waitFor({ state: "detached" });
    await search.fill(text);
    await getLastCheckbox(page, "L'Étoile(2)").waitFor();
  }
  await getLastButton(page, "Hapus").click();
  await page.getByText("Brand Terpilih").waitFor();
  // The selected brand has its own section now, and must not appear a second time among the other
  // brands.
  assert.equal(await page.getByRole("checkbox", { name: "Tom & Co(2)" }).count(), 1);
  assert.equal(await page.getByRole("checkbox", { checked: true }).count(), 1);
});

journey("Keeps the selected filters when the products can't be loaded", async (shop) => {
  const { page, interceptNextRequest } = shop;
  await openFilterScreen(shop, "/category/30111");
  await getLastButton(page, "Ukuran").click();
  await getLastCheckbox(page, /^M\(/).click();
  // Wait until the filter screen has loaded the options that are still available with this size.
  await Promise.all([page.waitForResponse(/[?&]size=/), applyFilters(page)]);
  await getLastButton(page, /^Ukuran\s*1$/).waitFor();
  // Set up only after the filter screen has its options, because that request could otherwise
  // receive the error instead of the listing.
  await interceptNextRequest({ path: productsPath, status: 500, body: { message: "Katalog sedang diperbarui" } });
  await applyFilters(page);
  await shop.waitForMessage("Katalog sedang diperbarui");
  await getLastButton(page, /^Ukuran\s*1$/).waitFor();
  // Applying again without selecting the size anew must be enough, as the error was meant for one
  // request.
  await applyFilters(page);
  await assertFilterCount(page, 1);

  // Scrolls down first, so that the check at the end can show that the listing has returned to the
  // top.
  await getLastButton(page, "Lihat Lebih Banyak").scrollIntoViewIfNeeded();
  await getLastButton(page, /^filter/).click();
  await getLastButton(page, "Hapus Semua").click();
  await getLastButton(page, "Hapus Semua").waitFor({ state: "detached" });
  // One click is enough here, because the filters were removed on the screen with the groups and
  // not inside one of them.
  await applyFilters(page);
  // The listing must scroll to the top when its products change.
  await waitUntilFullyVisible(page.getByText("30 Produk"));
  await assertFilterCount(page, 0);
});
