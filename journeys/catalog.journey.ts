import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { getCategoryByPath } from "../backend/catalog/categories.ts";
import { journey } from "./journey.ts";
import { findListingQueries } from "./listingRequests.ts";
import { getButton, getHeading } from "./visibleElements.ts";
import { waitForNextFrames } from "./waits.ts";

/** On the tab "Kategori", each department has two buttons: one in the strip at the top, and one in the list. */
const getDepartmentInStrip = (page: Page, name: string) => getButton(page, name).first();
const getDepartmentInList = (page: Page, name: string) => getButton(page, name).nth(1);
const getProductCountText = (page: Page) => page.getByText(/^\d+ Produk$/);

journey("Opens products through the levels of a department", async (shop) => {
  const { page } = shop;
  await page.goto("/");
  await page.getByRole("tab", { name: "Kategori" }).click();
  await getDepartmentInList(page, "Wanita").click();
  await getHeading(page, "Pakaian").waitFor();
  await getButton(page, "Atasan").click();
  await getHeading(page, "Atasan").waitFor();
  await getButton(page, "Blus").click();

  await getHeading(page, "Blus").waitFor();
  assert.equal(await getProductCountText(page).textContent(), "30 Produk");
  const [query, ...otherQueries] = await findListingQueries(shop);
  const { id } = getCategoryByPath("Wanita", "Pakaian", "Atasan", "Blus");
  assert.deepEqual([query?.cat, query?.limit], [String(id), "20"]);
  assert.deepEqual(otherQueries, []);
});

journey("Scrolls the menu in a low window, even with the mouse beside the shop", async ({ page }) => {
  await page.setViewportSize({ width: 700, height: 370 });
  const isButtonOnScreen = async (name: string) => {
    await waitForNextFrames(page);
    const { y = 0, height = 0 } = (await getButton(page, name).boundingBox()) ?? {};
    return y > 0 && y + height <= 370;
  };
  await page.goto("/");
  await getButton(page, "Menu").click();
  await getButton(page, "Pria").last().click();
  await getButton(page, "Semua Kategori Pria").waitFor();
  assert.equal(await isButtonOnScreen("Semua Kategori Pria"), true);
  assert.equal(await isButtonOnScreen("Kelvanti Corporate"), false);
  await page.mouse.move(20, 200);
  await page.mouse.wheel(0, 2000);
  assert.ok(await isButtonOnScreen("Kelvanti Corporate"));
});

journey("Loads the departments again after an error", async ({ page, interceptNextRequest }) => {
  await interceptNextRequest({ path: "rest/V1/mega-menus/category-footer", status: 503 });
  await page.goto("/");
  await page.getByRole("tab", { name: "Kategori" }).click();
  await getButton(page, "Coba Lagi").click();
  await getDepartmentInList(page, "Wanita").waitFor();
});

journey("Opens departments, related categories and promotions from the strip at the top", async (shop) => {
  const { page } = shop;
  await page.goto(`/category/${getCategoryByPath("Wanita", "Pakaian", "Atasan").id}`);
  await getHeading(page, "Atasan").waitFor();
  await getButton(page, "Bawahan Pakaian").click();
  await getHeading(page, "Bawahan").waitFor();
  await getHeading(page, "Atasan").waitFor({ state: "detached" });
  // Men and children have a category with the same name.
  const { id } = getCategoryByPath("Wanita", "Pakaian", "Bawahan");
  assert.equal((await findListingQueries(shop)).at(-1)?.cat, String(id));

  await getButton(page, "Kembali").click();
  await page.getByRole("tab", { name: "Kategori" }).click();
  await getDepartmentInStrip(page, "Pria").click();
  await getHeading(page, "Pria").waitFor();
  await getButton(page, "Kembali").click();
  await getButton(page, "Promo").last().click();
  await getHeading(page, "Promo").waitFor();
});

journey("Opens a subcategory from the strip above a listing", async ({ page }) => {
  await page.goto(`/category/${getCategoryByPath("Pria", "Pakaian").id}`);
  await getHeading(page, "Pakaian").waitFor();
  await getButton(page, "Pakaian Pria").click();
  // The first button with this name is in the strip. The second one, below it, only changes the current listing.
  await getButton(page, "Luaran").first().click();
  await getHeading(page, "Luaran").waitFor();
  await getHeading(page, "Pakaian").waitFor({ state: "detached" });
});
