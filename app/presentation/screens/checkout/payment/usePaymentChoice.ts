import { useEffect, useState } from "react";
import { updateCheckoutChoices } from "../../../../data/checkoutChoices";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { matchesSavedPaymentMethod, toSavedPaymentMethod } from "../../../../domain/payment/CheckoutChoices";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { getKredivoPaymentOptions, getUserSavedPaymentMethod } from "../../../../state/checkout";
import { selectStoreConfig } from "../../../../state/general";
import type { CheckoutState } from "../useCheckout";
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

/** The available payment methods, the chosen one, and what the shopper has entered for it. */
export function usePaymentChoice(checkout: CheckoutState) {
  const { type, choices } = checkout;
  const offered = usePaymentMethods(checkout);
  const { sections, order, zeroTotalMethod, cartId } = offered;
  const configs = useAppSelector((state) => selectStoreConfig(state).data);
  const walletLink = useWalletLinking(offered.isMember);
  const savedSelection = useLoad(getUserSavedPaymentMethod, cartId);

  const [proposedMethod, setProposedMethod] = useState<PaymentMethod>();
  const methods = sections.flatMap(({ sectionData }) => sectionData);
  // Look up the chosen method in the latest list, because its balance may have changed or it may no longer be offered.
  const shoppersMethod = choices.method && methods.find((method) => matchesSavedPaymentMethod(method, choices));
  const chosenMethod = shoppersMethod ?? methods.find((method) => isSamePaymentMethod(method, proposedMethod));
  const method = zeroTotalMethod ?? chosenMethod;
  const { installmentOption, setInstallmentOption, ...methodInput } = usePaymentMethodInput(chosenMethod);

  const isKredivo = method?.code === PAYMENT_METHOD_CODE.KREDIVO;
  const installmentPlans = useLoad(getKredivoPaymentOptions, isKredivo ? order.amount : undefined);
  const chosenPlan = installmentPlans.data?.find(
    (plan) => plan.id === installmentOption && isInstallmentPlanAvailable(plan),
  );

  const savedMethod = findSavedPaymentMethod(sections, savedSelection.data);
  const methodToSave = savedSelection.isLoading ? undefined : chosenMethod;
  const saving = useSavePaymentMethod(cartId, methodToSave, savedMethod, checkout.reload);

  const hasDeliveryMethods = Boolean(order.delivery?.payment_methods);
  const hasLoaded = offered.hasLoaded && !checkout.isBusy && !savedSelection.isLoading;
  const needsProposal = hasLoaded && hasDeliveryMethods && !method;
  // biome-ignore lint/correctness/useExhaustiveDependencies: propose a method only once for each delivery type.
  useEffect(() => {
    if (!needsProposal) return;
    if (savedMethod && !choices.method) {
      setProposedMethod(savedMethod);
      return;
    }
    const visibleSections = getVisiblePaymentSections(sections, offered.isMember);
    void findDefaultPaymentMethod(configs, visibleSections, type, order).then(setProposedMethod);
  }, [needsProposal, type, configs]);

  const canCheckMethod = chosenMethod && !zeroTotalMethod && hasDeliveryMethods;

  return {
    ...offered,
    ...walletLink,
    ...methodInput,
    method,
    /** The title of the method that the shopper has chosen, if it is no longer offered. */
    unavailableMethodTitle: offered.hasLoaded && !shoppersMethod ? choices.method?.title : undefined,
    installmentPlans,
    installmentOption: chosenPlan?.id,
    unavailableReason: canCheckMethod ? findMethodUnavailableReason(chosenMethod, order) : undefined,
    // If there is nothing to pay, the chosen method isn't used, so it needn't be saved.
    isUnsaved: saving.isUnsaved && !zeroTotalMethod,
    chooseMethod(chosen: PaymentMethod) {
      PaymentHelper.saveDefaultPayemnt(chosen);
      updateCheckoutChoices({ method: toSavedPaymentMethod(chosen) });
    },
    chooseInstallmentPlan(id: string) {
      // If the back end sends no minimum price, only the shortest plan is available.
      setInstallmentOption(method?.minPriceTotal === undefined ? SHORTEST_PLAN_ID : id);
    },
    saveAgain: saving.save,
    isBusy: offered.isLoading || saving.isBusy || walletLink.isBusy,
  };
}

const SHORTEST_PLAN_ID = "30_days";

export type PaymentChoiceState = ReturnType<typeof usePaymentChoice>;
