import { startGoPayLinking } from "../../../data/checkout/walletLinking";
import { getPaymentMethodDetails } from "../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { links } from "../../../platform/links";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { WalletActivation } from "./WalletActivation";

/** Opens GoPay, where the member agrees to link the wallet. GoPay then returns to the checkout. */
export const ActiveGopay = () => (
  <WalletActivation
    logo={appImage.Icons.GoPayLogo}
    guide={getString("activateGoPayGuide1")}
    phoneLabel={getString("activateGoPayGuide2")}
    requestLinkingUrl={startGoPayLinking}
    onLinkingUrl={openWalletLinkingPage}
  />
);

const { walletSchemes } = getPaymentMethodDetails(PAYMENT_METHOD_CODE.GO_PAY);

const openWalletLinkingPage = (url: string) =>
  void links.openPaymentUrl(url, walletSchemes).catch(() => DropDownHolder.showErrorAlert());
