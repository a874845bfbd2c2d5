import { startOvoLinking } from "../../../data/checkout/walletLinking";
import { PAYMENT_METHOD_CODE } from "../../../domain/payment/paymentMethods";
import { openProviderUrl } from "../../../integrations/openProviderUrl";
import type { ScreenProps } from "../../../routing/routeParams";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { canEmbedProviderPage } from "../../components/payment/ProviderPage";
import { WalletActivation } from "./WalletActivation";

export function ActiveOvo({ navigation, route: { params } }: ScreenProps<"ActiveOvo">) {
  const openLinkingPage = (url: string) => {
    if (canEmbedProviderPage(PAYMENT_METHOD_CODE.OVO)) {
      // The checkout, which has opened this screen, shows the page.
      params?.callback?.(url);
      navigation.goBack();
    } else openProviderUrl(url, PAYMENT_METHOD_CODE.OVO).catch(() => DropDownHolder.showErrorAlert());
  };
  return (
    <WalletActivation
      logo={appImage.Icons.OvoLogo}
      guide={getString("activateOvoGuide1")}
      phoneLabel={getString("activateOvoGuide2")}
      requestLinkingUrl={startOvoLinking}
      onLinkingUrl={openLinkingPage}
    />
  );
}
