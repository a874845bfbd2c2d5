import { useEffect, useState } from "react";
import { updateCheckoutChoices } from "../../../../data/checkoutChoices";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { useSessionId } from "../../../../data/useSessionId";
import { isSavedPaymentMethod, toSavedPaymentMethod } from "../../../../domain/payment/CheckoutChoices";
import { applyCardChange, type CardChange } from "../../../../domain/payment/cardEntry";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { getKredivoPaymentOptions, getUserSavedPaymentMethod } from "../../../../state/checkout";
import { selectStoreConfig } from "../../../../state/general";
import type { CheckoutState } from "../useCheckout";
import { findDefaultMethod, findSavedMethod, getVisibleSections, isPlanAvailable } from "./choiceRules";
import { findUnavailableReason, getMethodKey, isSameMethod } from "./methodRules";
import { usePaymentMethods } from "./usePaymentMethods";
import { useSavePaymentMethod } from "./useSavePaymentMethod";
import { useWalletLinking } from "./useWalletLinking";

/** What the shopper has entered for the chosen method. `payAttempts` counts the taps on the pay button. */
type MethodInput = Pick<PaymentChoice, "card" | "installmentOption"> & {
  session?: string;
  key: string;
  payAttempts: number;
};

/** The available payment methods, the chosen one, and what the shopper has entered for it. */
export function usePaymentChoice(checkout: CheckoutState) {
  const { type, choices } = checkout;
  const offered = usePaymentMethods(checkout);
  const { sections, order, zeroTotalMethod, cartId } = offered;
  const configs = useAppSelector((state) => selectStoreConfig(state).data);
  const walletLink = useWalletLinking(offered.isMember);
  const savedSelection = useLoad(getUserSavedPaymentMethod, cartId);

  // Look up the chosen or proposed method in the latest list, so that its balance is current and the method is still
  // offered.
  const [proposedMethod, setProposedMethod] = useState<PaymentMethod>();
  const methods = sections.flatMap(({ sectionData }) => sectionData);
  const wanted = choices.method && methods.find((one) => isSavedPaymentMethod(one, choices));
  const chosen = wanted ?? methods.find((one) => isSameMethod(one, proposedMethod));
  const method = zeroTotalMethod ?? chosen;

  const session = useSessionId();
  const key = getMethodKey(chosen);
  const [entry, setEntry] = useState<MethodInput>({ session, key, payAttempts: 0 });
  // Never send the entered data with another method or for another member. While the methods of a new cart are loading,
  // `chosen` is undefined, and the data is kept.
  if (entry.session !== session || (chosen && entry.key !== key)) setEntry({ session, key, payAttempts: 0 });

  const installmentPlans = useLoad(
    getKredivoPaymentOptions,
    method?.code === PAYMENT_METHOD_CODE.KREDIVO ? order.amount : undefined,
  );
  const savedMethod = findSavedMethod(sections, savedSelection.data);
  const saving = useSavePaymentMethod(
    cartId,
    savedSelection.isLoading ? undefined : chosen,
    savedMethod,
    checkout.reload,
  );

  const isCartLoaded = !checkout.isBusy && !savedSelection.isLoading;
  const needsProposal = offered.hasLoaded && isCartLoaded && Boolean(order.delivery?.payment_methods) && !method;
  // biome-ignore lint/correctness/useExhaustiveDependencies: propose a method only once for each delivery type.
  useEffect(() => {
    if (!needsProposal) return;
    if (savedMethod && !choices.method) setProposedMethod(savedMethod);
    else
      void findDefaultMethod(configs, getVisibleSections(sections, offered.isMember), type, order).then(
        setProposedMethod,
      );
  }, [needsProposal, type, configs]);

  return {
    ...offered,
    ...walletLink,
    method,
    /** The title of the method that the shopper has chosen, if it is no longer offered. */
    unavailableMethodTitle: offered.hasLoaded && !wanted ? choices.method?.title : undefined,
    card: entry.card,
    installmentPlans,
    installmentOption: installmentPlans.data?.find(
      (plan) => plan.id === entry.installmentOption && isPlanAvailable(plan),
    )?.id,
    unavailableReason:
      chosen && !zeroTotalMethod && order.delivery?.payment_methods ? findUnavailableReason(chosen, order) : undefined,
    // If there is nothing to pay, the chosen method isn't used, so it needn't be saved.
    isUnsaved: saving.isUnsaved && !zeroTotalMethod,
    /** From the first attempt on, all missing fields show an error. */
    payAttempts: entry.payAttempts,
    countPayAttempt: () => setEntry((before) => ({ ...before, payAttempts: before.payAttempts + 1 })),
    /** Only methods that the shopper has chosen are saved on the device, not proposed ones. */
    chooseMethod(wanted: PaymentMethod) {
      PaymentHelper.saveDefaultPayemnt(wanted);
      updateCheckoutChoices({ method: toSavedPaymentMethod(wanted) });
    },
    changeCard: (change: CardChange) =>
      setEntry((before) => ({ ...before, card: applyCardChange(before.card, change) })),
    chooseInstallmentPlan(id: string) {
      // If the back end sends no minimum price, only the shortest plan is available.
      const installmentOption = method?.minPriceTotal === undefined ? SHORTEST_PLAN_ID : id;
      setEntry((before) => ({ ...before, installmentOption }));
    },
    saveAgain: saving.save,
    isBusy: offered.isLoading || saving.isBusy || walletLink.isBusy,
  };
}

const SHORTEST_PLAN_ID = "30_days";

export type PaymentChoiceState = ReturnType<typeof usePaymentChoice>;
