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
import { defaultMethod, isOpenPlan, methodOfCart, shownSections } from "./choiceRules";
import { isSameMethod, keyOf, obstacleOf } from "./methodRules";
import { useMethodSaving } from "./useMethodSaving";
import { useMethods } from "./useMethods";
import { useWalletLink } from "./useWalletLink";

/** What is typed for the chosen method: its card, its plan. `checks` counts how often the shopper wanted to pay with it. */
type Entry = Pick<PaymentChoice, "card" | "installmentOption"> & {
  session?: string;
  key: string;
  checks: number;
};

/** What the order can be paid with, and what the shopper has chosen of it. */
export function usePaymentChoice(checkout: CheckoutState) {
  const { type, plan } = checkout;
  const offered = useMethods(checkout);
  const { sections, order, free, cartId } = offered;
  const configs = useAppSelector((state) => selectStoreConfig(state).data);
  const walletLink = useWalletLink(offered.isMember);
  const ofCart = useLoad(getUserSavedPaymentMethod, cartId);

  // The newest record of what was chosen, or else proposed: with today's balance, and only as long as it is offered.
  const [proposed, propose] = useState<PaymentMethod>();
  const methods = sections.flatMap(({ sectionData }) => sectionData);
  const wanted = plan.method && methods.find((one) => isSavedPaymentMethod(one, plan));
  const chosen = wanted ?? methods.find((one) => isSameMethod(one, proposed));
  const method = free ?? chosen;

  const session = useSessionId();
  const key = keyOf(chosen);
  const [entry, setEntry] = useState<Entry>({ session, key, checks: 0 });
  // What was typed for one method never goes out with another, nor by another member. It waits for those of a new cart.
  if (entry.session !== session || (chosen && entry.key !== key)) setEntry({ session, key, checks: 0 });

  const plans = useLoad(
    getKredivoPaymentOptions,
    method?.code === PAYMENT_METHOD_CODE.KREDIVO ? order.amount : undefined,
  );
  const former = methodOfCart(sections, ofCart.data);
  const saving = useMethodSaving(cartId, ofCart.isLoading ? undefined : chosen, former, checkout.reload);

  const isAnswered = !checkout.isBusy && !ofCart.isLoading;
  const needsProposal = offered.isKnown && isAnswered && Boolean(order.delivery?.payment_methods) && !method;
  // biome-ignore lint/correctness/useExhaustiveDependencies: one proposal for each kind of delivery.
  useEffect(() => {
    if (!needsProposal) return;
    if (former && !plan.method) propose(former);
    else void defaultMethod(configs, shownSections(sections, offered.isMember), type, order).then(propose);
  }, [needsProposal, type, configs]);

  return {
    ...offered,
    ...walletLink,
    method,
    /** The shopper's own choice, when it can't be had. */
    lost: offered.isKnown && !wanted ? plan.method?.title : undefined,
    card: entry.card,
    plans,
    installmentOption: plans.data?.find((plan) => plan.id === entry.installmentOption && isOpenPlan(plan))?.id,
    obstacle: chosen && !free && order.delivery?.payment_methods ? obstacleOf(chosen, order) : undefined,
    // An order that costs nothing is paid by no chosen method.
    isUnsaved: saving.isUnsaved && !free,
    /** From the first on, whatever is missing shows at its place. */
    checks: entry.checks,
    check: () => setEntry((before) => ({ ...before, checks: before.checks + 1 })),
    /** By the shopper's own hand: the phone remembers it. */
    chooseMethod(wanted: PaymentMethod) {
      PaymentHelper.saveDefaultPayemnt(wanted);
      updateCheckoutChoices({ method: toSavedPaymentMethod(wanted) });
    },
    changeCard: (change: CardChange) =>
      setEntry((before) => ({ ...before, card: applyCardChange(before.card, change) })),
    choosePlan(id: string) {
      // Where the back end names no smallest price, only the shortest plan is open.
      const installmentOption = method?.minPriceTotal === undefined ? SHORTEST_PLAN : id;
      setEntry((before) => ({ ...before, installmentOption }));
    },
    saveAgain: saving.save,
    isBusy: offered.isLoading || saving.isBusy || walletLink.isBusy,
  };
}

const SHORTEST_PLAN = "30_days";

export type ChosenPayment = ReturnType<typeof usePaymentChoice>;
