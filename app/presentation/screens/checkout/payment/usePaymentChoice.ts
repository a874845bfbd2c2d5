import { useEffect, useState } from "react";
import { choosePaymentMethod } from "../../../../data/checkoutChoices";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { matchesSavedPaymentMethod } from "../../../../domain/payment/CheckoutChoices";
import { isLinkableWallet } from "../../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { getKredivoPaymentOptions, getUserSavedPaymentMethod } from "../../../../state/checkout";
import { selectStoreConfig } from "../../../../state/general";
import type { CheckoutState } from "../useCheckout";
import { useLimitedWait } from "../useLimitedWait";
import {
  findDefaultPaymentMethod,
  findSavedPaymentMethod,
  getVisiblePaymentSections,
  isInstallmentPlanAvailable,
} from "./choiceRules";
import { findMethodUnavailableReason, isSamePaymentMethod } from "./methodRules";
import { usePaymentMethodInput } from "./usePaymentMethodInput";
import { usePaymentMethods } from "./usePaymentMethods";
import { useSavePaymentMethod } from "./useSavePaymentMethod";
import { useWalletLinking } from "./useWalletLinking";

/** The amount isn't sent, but makes `useLoad` request the plans again when the total changes. */
const getInstallmentPlans = getKredivoPaymentOptions.withArguments((_amount: number) => undefined);

/**
 * The available payment methods, the chosen one, and what the shopper has entered for it. The first of these is chosen:
 * 1. the method for orders that cost nothing
 * 2. the method that the shopper has tapped, also in an earlier visit, because the device saves it
 * 3. the method in the back end's cart, which can come from another device, unless a tapped method is no longer offered
 * 4. the shop's default method
 */
export function usePaymentChoice(checkout: CheckoutState) {
  const { type, choices } = checkout;
  const paymentMethods = usePaymentMethods(checkout);
  const { isMember, sections, orderConditions, zeroTotalMethod, cartId, hasLoaded } = paymentMethods;
  const shopConfigs = useAppSelector((state) => selectStoreConfig(state).data);
  const walletLink = useWalletLinking(isMember);
  const paymentInCart = useLoad(getUserSavedPaymentMethod, cartId);

  const [preselectedMethod, setPreselectedMethod] = useState<PaymentMethod>();
  const methods = sections.flatMap(({ sectionData }) => sectionData);
  // Look up the method in the latest list, because its balance may have changed or it may no longer be offered.
  const methodFromShopper = choices.method && methods.find((method) => matchesSavedPaymentMethod(method, choices));
  const selectedMethod = methodFromShopper ?? methods.find((method) => isSamePaymentMethod(method, preselectedMethod));
  const method = zeroTotalMethod ?? selectedMethod;
  const { installmentPlanId, setInstallmentPlanId, ...methodInput } = usePaymentMethodInput(selectedMethod);

  const isKredivo = method?.code === PAYMENT_METHOD_CODE.KREDIVO;
  const installmentPlans = useLoad(getInstallmentPlans, isKredivo ? orderConditions.amount : undefined);
  const chosenPlan = installmentPlans.data?.find(
    (plan) => plan.id === installmentPlanId && isInstallmentPlanAvailable(plan),
  );

  // The checkout offers the methods of the cart, which `getPaymentMethods` loads. `delivery.payment_methods` is another
  // list: what the back end accepts for this delivery. It arrives with the total. Until then, the order may turn out to
  // cost nothing, so the shopper can't choose a method yet.
  const canChooseMethod = Boolean(orderConditions.delivery?.payment_methods);
  const methodInCart = findSavedPaymentMethod(sections, paymentInCart.data);
  const saving = useSavePaymentMethod({
    cartId,
    method: canChooseMethod && !paymentInCart.isLoading ? method : undefined,
    methodInCart,
    onSaved: checkout.recalculateTotal,
  });

  const isEverythingLoaded = hasLoaded && !checkout.isBusy && !paymentInCart.isLoading;
  const needsPreselection = isEverythingLoaded && canChooseMethod && !method;
  const isWaitingForBalances = useLimitedWait(orderConditions.walletProblem === "balanceLoading");
  // biome-ignore lint/correctness/useExhaustiveDependencies: preselect only once, unless the type or the known wallets change.
  useEffect(() => {
    if (!needsPreselection) return;
    if (methodInCart && !choices.method) {
      setPreselectedMethod(methodInCart);
      return;
    }
    const visibleSections = getVisiblePaymentSections(sections, isMember);
    const options = { shopConfigs, sections: visibleSections, type, orderConditions, isWaitingForBalances };
    void findDefaultPaymentMethod(options).then(setPreselectedMethod);
  }, [needsPreselection, type, shopConfigs, orderConditions.walletProblem, isWaitingForBalances]);

  // After a restart, a saved card can only be found in the list of cards.
  const isSavedCardPossible = method ? method.additionalData?.savedCard : choices.method !== undefined;
  // The card may have been deleted elsewhere, or the wallet topped up.
  const isMethodLoading =
    paymentMethods.isLoading ||
    (isSavedCardPossible && paymentMethods.savedCards.isLoading) ||
    (method && isLinkableWallet(method) && paymentMethods.areWalletsLoading);
  const isReloading = useLimitedWait(Boolean(isMethodLoading));

  const isMethodUsed = selectedMethod && !zeroTotalMethod && canChooseMethod;

  return {
    ...paymentMethods,
    ...walletLink,
    ...methodInput,
    method,
    canChooseMethod,
    /** Set if the method that the shopper has chosen is no longer offered. */
    unavailableMethodTitle: hasLoaded && !methodFromShopper ? choices.method?.title : undefined,
    installmentPlans,
    installmentPlanId: chosenPlan?.id,
    unavailableReason: isMethodUsed ? findMethodUnavailableReason(selectedMethod, orderConditions) : undefined,
    // If there is nothing to pay, the selected method isn't used, so the failure doesn't matter.
    hasSaveFailed: saving.hasSaveFailed && !zeroTotalMethod,
    chooseMethod: choosePaymentMethod,
    chooseInstallmentPlan(id: string) {
      // A payment method without a minimum price only offers the plan of 30 days. So this plan is selected even if the
      // shopper taps another one.
      const isOnlyShortestOffered = method?.minPriceTotal === undefined;
      setInstallmentPlanId(isOnlyShortestOffered ? SHORTEST_PLAN_ID : id);
    },
    saveMethodAgain: saving.save,
    isBusy: isReloading || (paymentMethods.isLoading && !hasLoaded) || saving.isBusy || walletLink.isBusy,
  };
}

const SHORTEST_PLAN_ID = "30_days";

export type PaymentChoiceState = ReturnType<typeof usePaymentChoice>;
