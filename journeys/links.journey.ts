import type { Page } from "playwright-core";
import { disabledProducts } from "../backend/catalog/products.ts";
import { journey } from "./journey.ts";
import { waitForNextFrames } from "./waits.ts";

const waitForText = (page: Page, text: string) => page.getByText(text, { exact: true }).first().waitFor();

const NOT_FOUND = "Yang kamu cari tidak ada atau sudah tidak tersedia.";

type Link = [path: string, textOnScreen: string];

const catalogLinks: Link[] = [
  ["/blus-katun-lengan-panjang-100001001.html?utm_campaign=register", "Panduan Ukuran"],
  ["/product/1001?utm_source=ig", "Panduan Ukuran"],
  ["/pria/pakaian.html", "Pakaian Pria"],
  ["/brand/cempaka_&_co?utm_source=ig", "CEMPAKA & CO"],
  ["/landing-akhir-tahun?af_dp=kelvanti%3A%2F%2F&pid=ig", "Diskon 50%"],
  ["/category/999999", NOT_FOUND],
  ["/brand/tidak_ada", NOT_FOUND],
  ["/product/999999", NOT_FOUND],
  [`/product/${disabledProducts[0]?.id}`, NOT_FOUND],
  ["/landing-tidak-ada", NOT_FOUND],
];

const otherLinks: Link[] = [
  ["/?af_dp=kelvanti%3A%2F%2Fcart&pid=ig", "Belanja Sekarang"],
  ["/checkout", "Pilih Metode Checkout"],
  ["/checkout/cart/", "Belanja Sekarang"],
  ["/customer/account/", "Syarat dan Ketentuan"],
  ["/wishlist/", "LUPA PASSWORD?"],
  ["/catalogsearch/result/?q=kemeja+batik", "kemeja batik"],
  ["/blog/?utm_source=ig", "BERITA TERBARU"],
  ["/blog/tidak-ada.html", NOT_FOUND],
  // The link of a wallet, in another browser than the one in which the shopper ordered.
  ["/gopay/payment-result/77", "Pesananmu sudah dibuat. Nomornya ada di emailmu."],
  // The shop really shows this sentence with a mistake.
  ["/atome/payment-cancel", "You are canceled the payment"],
];

for (const [target, links] of [
  ["products, brands and campaigns", catalogLinks],
  ["the cart, the account and the blog", otherLinks],
] as const) {
  journey(`Opens ${target} from links with and without campaign parameters`, async ({ page }) => {
    for (const [path, textOnScreen] of links) {
      await page.goto(path);
      await waitForText(page, textOnScreen);
    }
  });
}

journey("Says after a failed attempt that a category doesn't exist", async ({ page, interceptNextRequest }) => {
  for (const path of ["rest/V1/categories/999999", "rest/V1/catalog/category/products"]) {
    await interceptNextRequest({ path, status: 503 });
  }
  await page.goto("/category/999999");
  await page.getByRole("button", { name: "Coba Lagi" }).click();
  await waitForText(page, NOT_FOUND);
});

journey("Opens the same link after a tap if the back end has been overloaded for too long", async ({ page }) => {
  let isOverloaded = true;
  await page.route("**/rest/V1/products?*", (route) =>
    isOverloaded ? route.fulfill({ status: 503 }) : route.continue(),
  );
  await page.goto("/product/1001?utm_source=ig");
  const retryButton = page.getByRole("button", { name: "Coba Lagi" });
  await retryButton.waitFor();
  isOverloaded = false;
  await retryButton.click();
  await waitForText(page, "Panduan Ukuran");
  await page.getByRole("button", { name: "Kembali" }).click();
  await page.getByRole("tab", { name: "Beranda", selected: true }).waitFor();
});

journey(
  "Keeps a campaign page open when the member's profile arrives late",
  async ({ page, interceptNextRequest, signIn }) => {
    await signIn();
    await interceptNextRequest({ path: "rest/V1/customers/me", delay: 4000 });
    // When the profile arrives, the shop loads the campaign page again, because members may see different content.
    const secondPageResponse = page.waitForResponse(/customers\/me$/).then(() => page.waitForResponse(/cms-page/));
    await page.goto("/landing-akhir-tahun");
    await secondPageResponse;
    await waitForNextFrames(page);
    await waitForText(page, "Diskon 50%");
  },
);
