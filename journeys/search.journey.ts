// Finding products by typing.

import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { KlevuSearchRequest } from "../app/domain/catalog/KlevuSearchHelper.ts";
import { findProducts } from "../backend/catalog/findProducts.ts";
import { journey, type Shop } from "./journey.ts";
import { nextFrames, nextRequests, scrollUntil } from "./waits.ts";

const suggest = "rest/V1/klevu/search";
const results = "rest/V1/catalog/search/products";

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const heading = (page: Page, name: string | RegExp) => page.getByRole("heading", { name });
const field = (page: Page) => page.getByRole("textbox", { name: "Cari di Kelvanti" });
/** The number of products over the results. */
const total = (page: Page, keyword: string) =>
  heading(page, new RegExp(`^Hasil pencarian untuk: '${keyword}' \\(\\d+ produk\\)$`));

async function openSearch({ page }: Shop) {
  await page.goto("/");
  await button(page, "Cari di Kelvanti").click();
  await field(page).waitFor();
}

async function type(page: Page, text: string) {
  await field(page).pressSequentially(text, { delay: 40 });
}

async function search(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press("Enter");
}

async function askedPages({ requests }: Shop) {
  const all = await requests("GET", results);
  return all.map(({ query }) => Number(new URLSearchParams(query).get("p")));
}

journey("What is typed brings suggestions, and one of them the products for it", async (shop) => {
  const { page, requests, next } = shop;
  await next({
    path: suggest,
    body: {
      suggestionResults: [{ id: "autosuggestion", suggestions: [{ suggest: "<b>kemeja</b> pria &amp; wanita" }] }],
      queryResults: [
        { id: "categoryCompressed", records: [{ name: "Kemeja" }] },
        { id: "productList", records: [{ id: "77", name: "Kemeja Putih", price: "100000", salePrice: "99000" }] },
      ],
    },
  });
  await openSearch(shop);
  // No pause between the letters, however busy the machine is.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 1000);
  await type(page, "kem");
  await type(page, "eja");
  await page.clock.resume();
  await button(page, "kemeja pria & wanita").waitFor();

  const asked = await requests("POST", suggest);
  assert.equal(asked.length, 1);
  const body = asked[0]?.body as KlevuSearchRequest | undefined;
  assert.equal(body?.suggestions[0]?.query, "kemeja");
  assert.equal(body?.recordQueries.length, 2);

  const weight = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((element) => getComputedStyle(element).fontFamily);
  assert.notEqual(await weight("kemeja"), await weight("pria & wanita"));
  await heading(page, "Kategori").waitFor();
  await button(page, /^Kemeja$/).waitFor();
  await page.getByText("Rp 99.000").waitFor();
  const before = page.getByText("Rp 100.000");
  assert.match(await before.evaluate((element) => getComputedStyle(element).textDecorationLine), /line-through/);

  await next({ path: results, body: { items: [], total_count: 45 } });
  await button(page, "kemeja pria & wanita").click();
  await total(page, "kemeja pria & wanita").waitFor();
  assert.deepEqual(
    (await requests("GET", results)).map(({ query }) => Object.fromEntries(new URLSearchParams(query))),
    [
      {
        limit: "20",
        p: "1",
        product_list_order: "relevance",
        q: "kemeja pria & wanita",
      },
    ],
  );
});

journey("Recent searches stay on the device until the shopper removes them", async (shop) => {
  const { page } = shop;
  const recent = () => page.getByRole("button", { name: /^(sepatu|tas|rok|celana)$/ }).allTextContents();
  await openSearch(shop);
  await search(page, "sepatu");
  await total(page, "sepatu").waitFor();
  for (const keyword of ["tas", "rok", "celana"]) {
    await button(page, /^Cari: /).click();
    await search(page, keyword);
    await total(page, keyword).waitFor();
  }
  await button(page, "Cari: celana").click();
  assert.equal(await field(page).inputValue(), "celana");
  // Blanks are nothing to remember.
  await search(page, "  ");
  await button(page, /^Cari:/).click();
  await button(page, "Hapus").click();
  await heading(page, "Pencarian Terakhir").waitFor();
  assert.deepEqual(await recent(), ["celana", "rok", "tas"]);

  await button(page, /^tas$/).click();
  await total(page, "tas").waitFor();
  await page.reload();
  await button(page, "Cari di Kelvanti").click();
  await heading(page, "Pencarian Terakhir").waitFor();
  assert.deepEqual(await recent(), ["celana", "rok", "tas"]);
  await button(page, "Hapus").click();
  await page.reload();
  await button(page, "Cari di Kelvanti").click();
  await heading(page, "Pencarian Populer").waitFor();
  assert.equal(await heading(page, "Pencarian Terakhir").count(), 0);
});

journey("More results come as the shopper scrolls, also after one page has failed", async (shop) => {
  const { page, next, requests } = shop;
  const { length } = findProducts("sneakers");
  assert.ok(length > 40 && length < 60, "three pages");
  await openSearch(shop);
  await search(page, "sneakers");
  await total(page, "sneakers").waitFor();

  await next({ path: results, status: 500, body: { message: "Katalog sedang diperbarui" }, times: 1 });
  await scrollUntil(page, () => button(page, "Coba Lagi").isVisible());
  assert.deepEqual(await askedPages(shop), [1, 2]);

  await page.mouse.wheel(0, -100);
  await Promise.all([page.waitForResponse(/p=3/), scrollUntil(page, async () => (await askedPages(shop)).length > 3)]);
  await page.mouse.wheel(0, 20_000);
  await nextRequests(page);
  assert.deepEqual(await askedPages(shop), [1, 2, 2, 3]);
  const asked = await requests("GET", results);
  assert.equal(asked.filter(({ status }) => status === 200).length, 3);
});

journey("Without a connection the end of the results does not ask again and again", async (shop) => {
  const { page } = shop;
  await openSearch(shop);
  await search(page, "kemeja");
  await total(page, "kemeja").waitFor();
  let tries = 0;
  await page.route(`**/${results}*`, (route) => {
    tries++;
    return route.abort("internetdisconnected");
  });
  await scrollUntil(page, () => button(page, "Coba Lagi").isVisible());
  for (let turn = 0; turn < 20; turn++) {
    await page.mouse.wheel(0, 400);
    await nextFrames(page);
  }
  assert.ok(tries <= 2, `${tries} requests`);
  await page.unroute(`**/${results}*`);
  await Promise.all([page.waitForResponse(/p=2/), button(page, "Coba Lagi").click()]);
});

journey("Where nothing is found, popular searches lead on", async (shop) => {
  const { page } = shop;
  await openSearch(shop);
  await type(page, "yyy");
  // Who clears the field can type on.
  await button(page, "Hapus").click();
  await page.keyboard.type("zzz");
  await page.getByText('Pencarian untuk "zzz" tidak ditemukan').waitFor();
  await field(page).press("Enter");
  await button(page, "Cari: zzz").waitFor();
  await page.getByText('Pencarian untuk "zzz" tidak ditemukan').waitFor();
  await heading(page, "Mungkin Kamu Suka").waitFor();
  assert.equal(await button(page, "Filter").count(), 0);

  await button(page, /^batik$/).click();
  await total(page, "batik").waitFor();
  await button(page, "Cari: batik").click();
  await search(page, "zzz");
  await page.getByText('Pencarian untuk "zzz" tidak ditemukan').waitFor();
});

journey("Suggestions that can't be loaded are not taken for an empty result", async (shop) => {
  const { page, next } = shop;
  await openSearch(shop);
  await type(page, "kemeja");
  await heading(page, "Produk").waitFor();
  await next({ path: suggest, status: 500 });
  await Promise.all([page.waitForResponse(new RegExp(suggest)), type(page, " batik")]);
  await heading(page, "Produk").waitFor({ state: "detached" });
  assert.equal(await page.getByText("tidak ditemukan").count(), 0);

  // The icon searches what the field shows, not what was there before the last letters.
  await type(page, " pria");
  await button(page, /^Cari$/).click();
  await total(page, "kemeja batik pria").waitFor();
});

journey("A product among the suggestions opens with its colours and sizes", async (shop) => {
  const { page, next } = shop;
  await openSearch(shop);
  await type(page, "kemeja linen");
  const product = button(page, /Kemeja Linen.* Rp/).first();
  await next({ path: "rest/V1/products", status: 500, body: { message: "Katalog sedang diperbarui" } });
  await product.click();
  await shop.told("Katalog sedang diperbarui");
  await product.click();
  await button(page, "Tambah").waitFor();
  await page.getByText("Ukuran").first().waitFor();
  await page.goBack();
  assert.equal(await field(page).inputValue(), "kemeja linen");
});

journey("A keyword can bring a banner, whatever its link looks like", async (shop) => {
  const { page, next } = shop;
  const [bannerImg, redirectUrl] = ["/media/banner/batik.png", "kelvanti://brands?disc=50%"];
  await next({ path: "klevu-js-v1", body: { klevu_banner: [{ showForTerms: ["Batik"], bannerImg, redirectUrl }] } });
  await Promise.all([page.waitForResponse(/klevu-js-v1/), openSearch(shop)]);
  await search(page, "batik");
  await total(page, "batik").waitFor();
  await button(page, "batik, banner").click();
  await heading(page, "Brand Populer di Indonesia").waitFor();
});

journey("The search of the category pages shows the first products for what is typed", async (shop) => {
  const { page, next } = shop;
  await page.goto("/");
  await page.getByRole("tab", { name: "Kategori" }).click();
  await page.getByRole("button", { name: "Wanita", exact: true }).nth(1).click();
  await heading(page, "Pakaian").first().waitFor();
  await button(page, /^Cari$/)
    .last()
    .click();

  // Nothing is called missing while one of the two answers is on its way.
  await next({ path: results, body: { items: [], total_count: 0 }, delay: 1500 });
  await Promise.all([page.waitForResponse(/search\/ajax\/suggest/), type(page, "qqqq")]);
  assert.equal(await page.getByText("tidak dapat ditemukan").count(), 0);
  await page.getByText('"qqqq" tidak dapat ditemukan').waitFor();

  await field(page).fill("batik");
  await heading(page, "Pencarian populer untuk 'batik'").waitFor();
  await button(page, "LIHAT SEMUA").click();
  await heading(page, "Hasil pencarian untuk: 'batik'").waitFor();
});

journey("Results are filtered, and another keyword begins without filters", async (shop) => {
  const { page } = shop;
  const last = (name: string | RegExp) => button(page, name).last();
  const badge = page.getByRole("button", { name: /^filter/ });
  await openSearch(shop);
  await search(page, "kemeja");
  await total(page, "kemeja").waitFor();
  await badge.click();
  await last(/^Kategori/).click();
  const women = page.getByRole("checkbox", { name: /^Wanita/ });
  const count = (await women.textContent())?.match(/\d+/)?.[0];
  await women.click();
  await last("Terapkan Filter").click();
  await last(/^Kategori\s*1$/).waitFor();
  await last("Terapkan Filter").click();
  await heading(page, `Hasil pencarian untuk: 'kemeja' (${count} produk)`).waitFor();
  assert.equal(await badge.textContent(), "filter1");

  await button(page, /^Cari: /).click();
  await search(page, "tas");
  await total(page, "tas").waitFor();
  assert.equal(await badge.textContent(), "filter");
});
