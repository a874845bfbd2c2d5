import { chooseMethod, openCheckout } from "./openCheckout.ts";
import type { Shop } from "./openShop.ts";

export const INSTANT_PAYMENT = "Pembayaran Instan";

/** The cart must contain products. `prepare` fills in what the payment method needs. */
export async function placeOrderAsMember(
  { page }: Shop,
  section: string,
  method: string | RegExp,
  prepare?: () => Promise<unknown>,
) {
  await openCheckout(page);
  await chooseMethod(page, section, method);
  await prepare?.();
  await page.getByRole("button", { name: "Bayar sekarang" }).dblclick();
}

export const findOrderRequests = ({ findRequests }: Shop) =>
  findRequests("POST", "rest/V1/carts/mine/payment-information");
