import { useState } from "react";
import { AUTHEN_TYPE } from "../../../../config/memberConstants";
import { fetchPendingGoPayLink } from "../../../../data/checkout/fetchPendingGoPayLink";
import { useAppSelector } from "../../../../data/store";
import { useSend } from "../../../../data/useSend";
import { getPaymentMethodDetails } from "../../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { links } from "../../../../platform/links";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { selectCustomer } from "../../../../state/customer";

/** Leads to where a wallet is linked to the member's account. */
export function useWalletLinking(isMember: boolean) {
  const email = useAppSelector((state) => selectCustomer(state).data?.email);
  /** OVO's page on which the member agrees. */
  const [ovoPageUrl, setOvoPageUrl] = useState<string>();
  const openGoPayActivation = () => NavigationController.navigate(Routes.ActiveGopay);
  const goPay = useSend(() => fetchPendingGoPayLink(email), {
    success: (address) =>
      address ? void links.openPaymentUrl(address, walletSchemes).catch(openGoPayActivation) : openGoPayActivation(),
    // Whoever can't go on with a former attempt begins anew.
    error: openGoPayActivation,
    isReadOnly: true,
  });

  return {
    linkWallet({ code }: PaymentMethod) {
      if (!isMember)
        NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN, goToConfirmation: returnToCheckout });
      else if (code === PAYMENT_METHOD_CODE.GO_PAY) goPay.send();
      else NavigationController.navigate(Routes.ActiveOvo, { callback: setOvoPageUrl });
    },
    isBusy: goPay.isBusy,
    ovoPageUrl,
    closeOvoPage: () => setOvoPageUrl(undefined),
  };
}

const { walletSchemes } = getPaymentMethodDetails(PAYMENT_METHOD_CODE.GO_PAY);

const returnToCheckout = () => NavigationController.navigate(Routes.Checkout);
