import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { products } from "../backend/catalog/products.ts";
import { journey, type Shop } from "./journey.ts";
import { waitUntilFullyVisible } from "./waits.ts";

/** Opens the cart of a member, which contains several products and a voucher. */
async function openFilledCart({ page, signIn }: Shop) {
  const headers = await signIn();
  await page.request.put("/rest/V1/carts/mine/coupons/HEMAT25", { headers });
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await quantityFields(page).first().waitFor();
}

const quantityFields = (page: Page) => page.getByRole("textbox", { name: /^Jumlah/ });
const parseAmounts = (text: string | null) =>
  (text?.match(/Rp [\d.]+/g) ?? []).map((amount) => Number(amount.replace(/\D/g, "")));

const readSummaryAmount = async (page: Page, label: string) =>
  parseAmounts(await page.getByText(label, { exact: true }).locator("..").textContent())[0];

async function assertTotalsAreCorrect(page: Page) {
  const fields = await quantityFields(page).all();
  const lines = await Promise.all(
    fields.map(async (field) => {
      const prices = parseAmounts(await field.locator("xpath=ancestor::div[contains(., 'Rp')][1]").textContent());
      return { quantity: Number(await field.inputValue()), price: prices[0] ?? 0, before: prices.at(-1) ?? 0 };
    }),
  );
  const sum = (read: (line: (typeof lines)[number]) => number) =>
    lines.reduce((total, line) => total + line.quantity * read(line), 0);
  const [full, sale, voucher] = [sum(({ before }) => before), sum(({ price }) => price), 25_000];
  assert.ok(full > sale && sale > voucher);
  assert.deepEqual(
    await Promise.all(
      ["Total Harga", "Total Diskon", "Total Promo", "Total Pembayaran"].map((label) => readSummaryAmount(page, label)),
    ),
    [full, full - sale, voucher, sale - voucher],
  );
  const count = lines.reduce((total, { quantity }) => total + quantity, 0);
  await page.getByText(`${count} Produk`).waitFor();
}

journey("Updates the totals after each change of a quantity", async (shop) => {
  const { page, interceptNextRequest, findRequests } = shop;
  await openFilledCart(shop);
  await assertTotalsAreCorrect(page);
  const field = quantityFields(page).first();
  const quantity = () => field.inputValue();
  const changed = () => page.waitForResponse((answer) => /totals/.test(answer.url()));
  const loading = page.getByText("Sedang Proses, harap tunggu");

  const steps: [name: string, quantity: string, step: () => Promise<void>][] = [
    [
      "plus, right out of the field",
      "3",
      async () => {
        await field.click();
        await page
          .getByRole("button", { name: /^Tambah/ })
          .first()
          .click();
      },
    ],
    [
      "minus",
      "2",
      () =>
        page
          .getByRole("button", { name: /^Kurangi/ })
          .first()
          .click(),
    ],
    ["typing", "4", () => field.fill("4").then(() => field.press("Enter"))],
  ];
  for (const [name, expected, step] of steps) {
    const before = await quantity();
    await interceptNextRequest({ method: "PUT", path: "rest/V1/carts/mine/items", delay: 1500 });
    const answered = changed();
    await step();
    await loading.waitFor();
    assert.equal(await quantity(), before, `${name}: the back end hasn't agreed yet`);
    await answered;
    await loading.waitFor({ state: "detached" });
    assert.equal(await quantity(), expected, name);
    await assertTotalsAreCorrect(page);
  }

  // Tapping the button also submits the typed quantity. The checkout opens only if the back end accepts it.
  const onward = page.getByRole("button", { name: "Belanja Sekarang" });
  await field.fill("999");
  await onward.click();
  await shop.waitForMessage("Jumlah yang diminta melebihi stok");
  assert.equal(await quantity(), "4");
  await assertTotalsAreCorrect(page);
  await field.fill("2");
  await interceptNextRequest({ method: "PUT", path: "rest/V1/carts/mine/items", delay: 1500 });
  await onward.hover();
  await page.mouse.down();
  // The loading indicator covers the button before the finger leaves it. The tap must still count.
  await loading.waitFor();
  await page.mouse.up();
  await page.getByText("Alamat Pengiriman").waitFor();
  assert.equal((await findRequests("PUT", "rest/V1/carts/mine/items")).length, 5);
});

journey("Keeps the quantity visible when the on-screen keyboard opens", async (shop) => {
  const { page } = shop;
  await openFilledCart(shop);
  const last = quantityFields(page).last();
  await last.click();
  await page.setViewportSize({ width: 390, height: 480 });
  await waitUntilFullyVisible(last);
});

journey("Asks for confirmation before it removes an item from the cart", async (shop) => {
  const { page, findRequests } = shop;
  await openFilledCart(shop);
  const lines = await quantityFields(page).count();
  const question = page.getByText("Hapus dari keranjang?");
  for (const answer of ["BATALKAN", "HAPUS"]) {
    await page
      .getByRole("button", { name: /^Kurangi/ })
      .last()
      .click();
    await question.waitFor();
    assert.equal((await findRequests("DELETE", "rest/V1/carts/mine/items")).length, 0);
    await page.getByRole("button", { name: answer, exact: true }).click();
    await question.waitFor({ state: "detached" });
  }
  await quantityFields(page)
    .nth(lines - 1)
    .waitFor({ state: "detached" });
  await assertTotalsAreCorrect(page);
});

journey("Opens the home page from an empty cart", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await page.getByText("Wah, keranjang kamu masih kosong nih").waitFor();
  await page.getByText("Pilihan Untukmu").waitFor();
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
});

journey("Keeps a guest's cart after a reload", async ({ page, waitForMessage }) => {
  const product = products.find(({ variants, stock }) => variants.length === 0 && stock > 0);
  await page.goto(`/product/${product?.id}`);
  await page.getByRole("button", { name: "Tambah", exact: true }).click();
  await waitForMessage("Produk Berhasil Ditambahkan ke Keranjang");
  await page.reload();
  await page.getByRole("tab", { name: "Keranjang" }).click();
  await quantityFields(page).waitFor();
  await page
    .getByText(product?.name ?? "", { exact: true })
    .first()
    .waitFor();
});

journey("Keeps the keyboard focus in the cart when its items change", async (shop) => {
  const { page } = shop;
  await openFilledCart(shop);
  const [first, second] = await Promise.all(
    [0, 1].map((line) => quantityFields(page).nth(line).getAttribute("aria-label")),
  );
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  const focused = (name?: string) => page.waitForFunction((name) => document.activeElement?.ariaLabel === name, name);
  await quantityFields(page).first().focus();
  await press("Tab", "Shift+Tab");
  for (const quantity of ["3", "1"]) {
    await Promise.all([page.waitForResponse(/totals/), press(quantity, "Enter")]);
    await page.getByText("Sedang Proses").waitFor({ state: "detached" });
    await focused(first ?? "");
    assert.equal(await quantityFields(page).first().inputValue(), quantity);
  }
  // The confirmation opens while Tab moves the focus on. Closing it must return the focus to the quantity.
  await press("0", "Tab");
  await page.getByRole("dialog").waitFor();
  await press("Escape");
  await focused(first ?? "");
  const nameOf = (label?: string | null) => label?.replace("Jumlah ", "");
  await press("Shift+Tab", "Shift+Tab");
  await focused(`Hapus ${nameOf(first)}`);
  await press("Enter");
  await page.getByRole("dialog").waitFor();
  await press("Tab", "Tab", "Enter");
  await focused(nameOf(second));
});

journey("Keeps the bar at the bottom readable when the text is twice as large", async (shop) => {
  const { page } = shop;
  await page.setViewportSize({ width: 360, height: 740 });
  await openFilledCart(shop);
  await page.addStyleTag({ content: "html { text-size-adjust: 200% !important }" });
  for (const title of ["Belanja Sekarang", "Bayar sekarang"]) {
    const button = page.getByRole("button", { name: title });
    await button.click({ trial: true });
    const parts = [page.getByText(/^Total:/), page.getByText("(Termasuk PPN)"), button];
    const [amount, tax, way] = await Promise.all(
      parts.map((part) => part.filter({ visible: true }).last().boundingBox()),
    );
    assert.ok(amount && tax && way);
    assert.ok(amount.y > 300, "The bar covers the page.");
    assert.ok(amount.y + amount.height <= tax.y && tax.y + tax.height <= way.y, "One lies over the other.");
    await button.click();
  }
  await page.getByText("Menunggu Pembayaran").waitFor();
});
