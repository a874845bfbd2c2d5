import { useEffect, useState } from "react";
import { useAppSelector } from "../../../../data/store";
import { useLoad } from "../../../../data/useLoad";
import { type CardChange, changedCard } from "../../../../domain/payment/cardEntry";
import { PaymentHelper } from "../../../../domain/payment/PaymentHelper";
import type { PaymentChoice } from "../../../../domain/payment/paymentChoice";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { getKredivoPaymentOptions, getUserSavedPaymentMethod } from "../../../../state/checkout";
import { selectStoreConfig } from "../../../../state/general";
import type { CheckoutState } from "../useCheckout";
import { defaultMethod, isOpenPlan, methodOfCart, shownSections } from "./choiceRules";
import { isSameMethod, obstacleOf } from "./methodRules";
import { useMethodSaving } from "./useMethodSaving";
import { useMethods } from "./useMethods";
import { useWalletLink } from "./useWalletLink";

/** What the order can be paid with, and what the shopper has chosen of it. */
export function usePaymentChoice(checkout: CheckoutState) {
  const offered = useMethods(checkout);
  const { sections, order, free, cartId } = offered;
  const [choice, setChoice] = useState<PaymentChoice>({});
  const [checks, setChecks] = useState(0);
  const configs = useAppSelector((state) => selectStoreConfig(state).data);
  const walletLink = useWalletLink(offered.isMember);
  const ofCart = useLoad(getUserSavedPaymentMethod, cartId);

  // The newest record of what was chosen: with today's balance, and only as long as it is offered.
  const chosen = sections.flatMap(({ sectionData }) => sectionData).find((one) => isSameMethod(one, choice.method));
  const method = free ?? chosen;
  const plans = useLoad(
    getKredivoPaymentOptions,
    method?.code === PAYMENT_METHOD_CODE.KREDIVO ? order.amount : undefined,
  );

  const { save, isUnsaved, isBusy: isSaving } = useMethodSaving(cartId, choice.method, checkout.reload);
  const choose = (wanted: PaymentMethod) => {
    // What was typed for one method never goes out with another.
    setChoice((before) => (isSameMethod(before.method, wanted) ? before : { method: wanted }));
    setChecks(0);
    save(wanted);
  };

  // A member who signs out takes the card along.
  useEffect(() => (offered.isMember ? () => setChoice({}) : undefined), [offered.isMember]);

  const isAnswered = !checkout.isBusy && !ofCart.isLoading && !ofCart.error;
  const needsProposal = offered.isKnown && isAnswered && Boolean(order.delivery?.payment_methods) && !method;
  // biome-ignore lint/correctness/useExhaustiveDependencies: one proposal for each kind of delivery.
  useEffect(() => {
    if (!needsProposal) return;
    const former = choice.method ? undefined : methodOfCart(sections, ofCart.data);
    if (former) setChoice({ method: former });
    else
      void defaultMethod(configs, shownSections(sections, offered.isMember), checkout.type, order).then(
        (proposed) => proposed && choose(proposed),
      );
  }, [needsProposal, checkout.type, configs]);

  return {
    ...offered,
    ...walletLink,
    method,
    card: choice.card,
    plans,
    installmentOption: plans.data?.find((plan) => plan.id === choice.installmentOption && isOpenPlan(plan))?.id,
    obstacle: chosen && !free && order.delivery?.payment_methods ? obstacleOf(chosen, order) : undefined,
    // An order that costs nothing is paid by no chosen method.
    isUnsaved: isUnsaved && !free,
    /** How often the shopper wanted to pay with this method: from then on, whatever is missing shows at its place. */
    checks,
    check: () => setChecks((before) => before + 1),
    /** By the shopper's own hand: the phone remembers it. */
    chooseMethod(wanted: PaymentMethod) {
      PaymentHelper.saveDefaultPayemnt(wanted);
      choose(wanted);
    },
    changeCard: (change: CardChange) => setChoice((before) => ({ ...before, card: changedCard(before.card, change) })),
    choosePlan(id: string) {
      // Where the back end names no smallest price, only the shortest plan is open.
      const installmentOption = method?.minPriceTotal === undefined ? SHORTEST_PLAN : id;
      setChoice((before) => ({ ...before, installmentOption }));
    },
    saveAgain: () => chosen && save(chosen),
    isBusy: offered.isLoading || isSaving || walletLink.isBusy,
  };
}

const SHORTEST_PLAN = "30_days";

export type ChosenPayment = ReturnType<typeof usePaymentChoice>;
