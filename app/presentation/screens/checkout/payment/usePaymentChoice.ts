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

/** What is typed for the chosen method: its card, its plan. `payAttempts` counts how often the shopper wanted to pay with it. */
type MethodInput = Pick<PaymentChoice, "card" | "installmentOption"> & {
  session?: string;
  key: string;
  payAttempts: number;
};

/** What the order can be paid with, and what the shopper has chosen of it. */
export function usePaymentChoice(checkout: CheckoutState) {
  const { type, choices } = checkout;
  const offered = usePaymentMethods(checkout);
  const { sections, order, zeroTotalMethod, cartId } = offered;
  const configs = useAppSelector((state) => selectStoreConfig(state).data);
  const walletLink = useWalletLinking(offered.isMember);
  const savedSelection = useLoad(getUserSavedPaymentMethod, cartId);

  // The newest record of what was chosen, or else proposed: with today's balance, and only as long as it is offered.
  const [proposedMethod, setProposedMethod] = useState<PaymentMethod>();
  const methods = sections.flatMap(({ sectionData }) => sectionData);
  const wanted = choices.method && methods.find((one) => isSavedPaymentMethod(one, choices));
  const chosen = wanted ?? methods.find((one) => isSameMethod(one, proposedMethod));
  const method = zeroTotalMethod ?? chosen;

  const session = useSessionId();
  const key = getMethodKey(chosen);
  const [entry, setEntry] = useState<MethodInput>({ session, key, payAttempts: 0 });
  // What was typed for one method never goes out with another, nor by another member. It waits for those of a new cart.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: one proposal for each kind of delivery.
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
    /** The shopper's own choice, when it can't be had. */
    unavailableMethodTitle: offered.hasLoaded && !wanted ? choices.method?.title : undefined,
    card: entry.card,
    installmentPlans,
    installmentOption: installmentPlans.data?.find(
      (plan) => plan.id === entry.installmentOption && isPlanAvailable(plan),
    )?.id,
    unavailableReason:
      chosen && !zeroTotalMethod && order.delivery?.payment_methods ? findUnavailableReason(chosen, order) : undefined,
    // An order that costs nothing is paid by no chosen method.
    isUnsaved: saving.isUnsaved && !zeroTotalMethod,
    /** From the first on, whatever is missing shows at its place. */
    payAttempts: entry.payAttempts,
    countPayAttempt: () => setEntry((before) => ({ ...before, payAttempts: before.payAttempts + 1 })),
    /** By the shopper's own hand: the phone remembers it. */
    chooseMethod(wanted: PaymentMethod) {
      PaymentHelper.saveDefaultPayemnt(wanted);
      updateCheckoutChoices({ method: toSavedPaymentMethod(wanted) });
    },
    changeCard: (change: CardChange) =>
      setEntry((before) => ({ ...before, card: applyCardChange(before.card, change) })),
    chooseInstallmentPlan(id: string) {
      // Where the back end names no smallest price, only the shortest plan is open.
      const installmentOption = method?.minPriceTotal === undefined ? SHORTEST_PLAN_ID : id;
      setEntry((before) => ({ ...before, installmentOption }));
    },
    saveAgain: saving.save,
    isBusy: offered.isLoading || saving.isBusy || walletLink.isBusy,
  };
}

const SHORTEST_PLAN_ID = "30_days";

export type PaymentChoiceState = ReturnType<typeof usePaymentChoice>;
