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

/** Opens the screens on which members link a wallet to their account. */
export function useWalletLinking(isMember: boolean) {
  const email = useAppSelector((state) => selectCustomer(state).data?.email);
  /** The OVO page on which the member confirms the link. */
  const [ovoPageUrl, setOvoPageUrl] = useState<string>();
  const openGoPayActivation = () => NavigationController.navigate(Routes.ActiveGopay);
  // Continue an earlier attempt to link GoPay at its URL. If there is no such URL, start a new attempt.
  const goPay = useSend(() => fetchPendingGoPayLink(email), {
    success(url) {
      if (url) void links.openPaymentUrl(url, walletSchemes).catch(openGoPayActivation);
      else openGoPayActivation();
    },
    error: openGoPayActivation,
    isReadOnly: true,
  });

  return {
    linkWallet({ code }: PaymentMethod) {
      if (!isMember) openSignInScreen();
      else if (code === PAYMENT_METHOD_CODE.GO_PAY) goPay.send();
      else NavigationController.navigate(Routes.ActiveOvo, { callback: setOvoPageUrl });
    },
    isBusy: goPay.isBusy,
    ovoPageUrl,
    closeOvoPage: () => setOvoPageUrl(undefined),
  };
}

const { walletSchemes } = getPaymentMethodDetails(PAYMENT_METHOD_CODE.GO_PAY);

const openSignInScreen = () =>
  NavigationController.navigate(Routes.Authen, {
    type: AUTHEN_TYPE.LOGIN,
    goToConfirmation: () => NavigationController.navigate(Routes.Checkout),
  });
