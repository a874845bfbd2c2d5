import type { Page } from "playwright-core";

/** The member's cart must contain products. */
export async function openCheckout(page: Page) {
  await page.goto("/cart");
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  await page.getByText("Lihat Detail Pesanan").waitFor();
}

export async function chooseMethod(page: Page, section: string, method: string | RegExp) {
  await page.getByRole("button", { name: "Pilih Metode Lain" }).click();
  await page.getByRole("button", { name: section, exact: true }).click();
  await page.getByRole("radio", { name: method }).click();
}
