import { watchForReturnsFromWallet } from "../../../data/checkout/recentPayments";
import { openProviderUrl } from "../../../integrations/openProviderUrl";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { PayableOrder } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { canEmbedProviderPage } from "./ProviderPage";

/** Opens the page inside the application if possible, and otherwise in the browser or the wallet's application. */
export function openPaymentPage(redirectUrl: string, order: PayableOrder): void {
  const { code } = order.paymentMethod;
  if (canEmbedProviderPage(code)) {
    NavigationController.navigate(Routes.CheckoutWeb, { ...order, redirectUrl });
    return;
  }
  watchForReturnsFromWallet(order.orderId);
  void openProviderUrl(redirectUrl, code).catch(showPaymentPageError);
}

export const showPaymentPageError = () => DropDownHolder.showErrorAlert(getString("paymentPageNotOpened"));
