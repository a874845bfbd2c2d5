import assert from "node:assert/strict";
import { products } from "../backend/catalog/products.ts";
import { journey } from "./journey.ts";
import { getButton, getByText } from "./visibleElements.ts";
import { scrollDownUntil } from "./waits.ts";

const createReviews = (count: number, firstId: number) =>
  Array.from({ length: count }, (_none, index) => ({
    id: firstId + index,
    detail: `Ulasan nomor ${firstId + index}`,
    nickname: "Sari D.",
    ratings: [{ rating_name: "Quality", percent: 80, value: 4 }],
    review_created_at: "2024-03-05 02:07:00",
  }));

journey("Opens all reviews of a product from its page", async ({ page, interceptNextRequest }) => {
  const [product] = products;
  const path = `rest/V1/products/${product?.id}/reviews`;
  const totals = { summary_rate: "80", total_count: 23 };
  const firstPage = { ...totals, items: createReviews(20, 1) };
  await interceptNextRequest({ path, times: 2, body: firstPage });
  await interceptNextRequest({ path, body: { ...totals, items: createReviews(3, 21) } });
  await page.goto(`/product/${product?.id}`);
  await getButton(page, "4 / 5 23 Ulasan").click();
  await getByText(page, "Ulasan nomor 1").waitFor();
  await scrollDownUntil(page, () => getByText(page, "Ulasan nomor 23").isVisible());
  await getButton(page, "Kembali").click();
  await getButton(page, "4 / 5 23 Ulasan").waitFor();
});

journey("Reviews a product of an order that has arrived", async ({ page, signIn, waitForMessage }) => {
  await signIn();
  await page.goto("/orderlist");
  const openCompletedOrder = async () => {
    await getButton(page, "Selesai").click();
    await getButton(page, /^88\d+ Selesai/)
      .first()
      .click();
    await getByText(page, "Informasi Pengiriman").waitFor();
  };
  await openCompletedOrder();
  await getButton(page, "Tulis Ulasan").first().click();
  await page.getByRole("radio", { name: "4 / 5" }).click();
  const text = "Adem dan ringan, jadi nyaman dipakai seharian di luar rumah.";
  const review = page.getByLabel("Tulis Ulasan Menarik");
  await review.pressSequentially(text);
  assert.equal(await review.inputValue(), text);
  await getButton(page, "KIRIM").click();
  await waitForMessage("Terima kasih Budi Santoso sudah memberikan ulasanmu untuk produk ini");
  await getByText(page, "Sudah diulas").first().waitFor();

  await page.goto("/orderlist");
  await openCompletedOrder();
  await getByText(page, "Sudah diulas").first().waitFor();
});
