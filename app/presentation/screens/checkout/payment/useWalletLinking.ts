import { useState } from "react";
import { AUTHEN_TYPE } from "../../../../config/memberConstants";
import { fetchPendingGoPayLink } from "../../../../data/checkout/fetchPendingGoPayLink";
import { useAppSelector } from "../../../../data/store";
import { useSend } from "../../../../data/useSend";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { openProviderUrl } from "../../../../integrations/openProviderUrl";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { selectCustomer } from "../../../../state/customer";

export function useWalletLinking(isMember: boolean) {
  const email = useAppSelector((state) => selectCustomer(state).data?.email);
  const [ovoLinkingUrl, setOvoLinkingUrl] = useState<string>();
  // If the member has already started to link GoPay, continue on GoPay's page. Otherwise open the activation screen.
  const goPay = useSend(() => fetchPendingGoPayLink(email), {
    success: (pendingUrl) => (pendingUrl ? openGoPayPage(pendingUrl) : openGoPayActivation()),
    error: openGoPayActivation,
    isReadOnly: true,
  });

  return {
    linkWallet({ code }: PaymentMethod) {
      if (!isMember) openSignInScreen();
      else if (code === PAYMENT_METHOD_CODE.GO_PAY) goPay.send();
      else NavigationController.navigate(Routes.ActiveOvo, { callback: setOvoLinkingUrl });
    },
    isBusy: goPay.isBusy,
    /** OVO's page, which the checkout shows above the payment methods. */
    ovoLinkingUrl,
    closeOvoLinking: () => setOvoLinkingUrl(undefined),
  };
}

const openGoPayActivation = () => NavigationController.navigate(Routes.ActiveGopay);

const openGoPayPage = (url: string) => void openProviderUrl(url, PAYMENT_METHOD_CODE.GO_PAY).catch(openGoPayActivation);

const openSignInScreen = () =>
  NavigationController.navigate(Routes.Authen, {
    type: AUTHEN_TYPE.LOGIN,
    goToConfirmation: () => NavigationController.navigate(Routes.Checkout),
  });
