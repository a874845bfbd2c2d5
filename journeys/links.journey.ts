// Links in messages, advertisements and shared products.

import type { Page } from "playwright-core";
import { journey } from "./journey.ts";
import { waitForNextFrames } from "./waits.ts";

const waitForText = (text: string) => (page: Page) => page.getByText(text, { exact: true }).first().waitFor();

const links: [address: string, arrives: (page: Page) => Promise<void>][] = [
  ["/blus-katun-lengan-panjang-100001001.html?utm_campaign=register", waitForText("Panduan Ukuran")],
  ["/product/1001?utm_source=ig", waitForText("Panduan Ukuran")],
  ["/brand/cempaka_&_co?utm_source=ig", waitForText("CEMPAKA & CO")],
  ["/?af_dp=kelvanti%3A%2F%2Fcart&pid=ig", waitForText("Belanja Sekarang")],
  ["/checkout", waitForText("Pilih Metode Checkout")],
  ["/blog/?utm_source=ig", waitForText("BERITA TERBARU")],
  ["/atome/payment-cancel", waitForText("You are canceled the payment")],
];

journey("Opens the right screen for links with and without campaign parameters", async ({ page }) => {
  for (const [address, arrives] of links) {
    await page.goto(address);
    await arrives(page);
  }
});

journey(
  "Keeps a campaign page open when the member's profile arrives late",
  async ({ page, interceptNextRequest, signIn }) => {
    await signIn();
    await interceptNextRequest({ path: "rest/V1/customers/me", delay: 4000 });
    // Members may see different content, so the shop then loads the page again.
    const shownAnew = page.waitForResponse(/customers\/me$/).then(() => page.waitForResponse(/cms-page/));
    await page.goto("/landing-akhir-tahun");
    await shownAnew;
    await waitForNextFrames(page);
    await waitForText("Diskon 50%")(page);
  },
);
