import { startGoPayLinking } from "../../../data/checkout/walletLinking";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { openProviderUrl } from "../../../integrations/openProviderUrl";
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

const openWalletLinkingPage = (url: string) =>
  void openProviderUrl(url, PAYMENT_METHOD_CODE.GO_PAY).catch(() => DropDownHolder.showErrorAlert());
