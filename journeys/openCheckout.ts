import type { Shop } from "./openShop.ts";

/** From a member's full cart to the checkout, without the goods that can't be delivered. */
export async function openCheckout({ page }: Shop) {
  await page.goto("/cart");
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  const removal = page.getByRole("button", { name: "HAPUS" });
  const title = page.getByRole("heading", { name: "Metode Pembayaran" });
  await removal.or(title).first().waitFor();
  if (await removal.isVisible()) await removal.click();
  await title.waitFor();
}

export async function chooseMethod({ page }: Shop, section: string, method: string | RegExp) {
  await page.getByRole("button", { name: "Pilih Metode Lain" }).click();
  await page.getByRole("button", { name: section, exact: true }).click();
  await page.getByRole("radio", { name: method }).click();
}
