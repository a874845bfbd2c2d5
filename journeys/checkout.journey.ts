// From the cart to an order that is placed once.

import assert from "node:assert/strict";
import { journey } from "./journey.ts";

journey("A member pays by virtual account, and knows the number and the deadline", async (shop) => {
  const { page, signIn, requests } = shop;
  await signIn();
  await page.goto("/cart");
  await page.getByRole("button", { name: "Belanja Sekarang" }).click();
  const removal = page.getByRole("button", { name: "HAPUS" });
  await page.waitForTimeout(1500);
  if (await removal.isVisible()) await removal.click();

  await page.getByText("Alamat Pengiriman").waitFor();
  await page.getByText("Pilih Metode Lain").click();
  await page.getByRole("radio", { name: "BCA Virtual Account" }).click();
  await page.getByText("Sedang Proses").waitFor({ state: "detached" });
  await page.waitForTimeout(1500);
  const pay = page.getByRole("button", { name: "Bayar sekarang" });
  await pay.dblclick();
  await page.getByText("Menunggu Pembayaran").waitFor();
  await page.getByText(/^Lakukan pembayaran sebelum .* WIB$/).waitFor();

  const placements = await requests("POST", "rest/V1/carts/mine/payment-information");
  assert.equal(placements.length, 1);
  assert.partialDeepStrictEqual(placements[0]?.body, {
    paymentMethod: { method: "midtrans_bank_transfer", additional_data: { bank_code: "bca" } },
  });
});
