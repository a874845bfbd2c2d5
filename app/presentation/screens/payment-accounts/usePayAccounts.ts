/*
 * Loads cards and wallets into the Redux store on mount and returns them as one state with shared
 * loading and failure flags. Calling reload repeats both requests.
 */
import { useCallback, useEffect, useRef } from "react";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { getLinkedWallets } from "../../../domain/payment/linkedWallets";
import { getCardStore, selectGetCardStore } from "../../../state/cardStore";
import { getPayAccount, selectGetPayAccountStore } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** The member's linked wallets and saved cards. They change by themselves when one of them is taken off. */
export function usePayAccounts() {
  const dispatch = useAppDispatch();
  const account = useAppSelector(selectGetPayAccountStore);
  const cards = useAppSelector(selectGetCardStore);
  const reload = useCallback(() => {
    dispatch(getCardStore());
    dispatch(getPayAccount());
  }, [dispatch]);
  useEffect(reload, [reload]);

  const answer = account.data;
  // Starts with the answer that is already in the store, so that an OVO error from an earlier
  // visit isn't shown again.
  const lastAnswer = useRef(answer);
  useEffect(() => {
    // Compares references: a new answer object with the same error text is reported again.
    if (answer === lastAnswer.current) return;
    lastAnswer.current = answer;
    if (answer?.ovo_response_error) DropDownHolder.showErrorAlert(answer.ovo_response_error);
  }, [answer]);

  return {
    wallets: getLinkedWallets(answer),
    areWalletsKnown: answer !== undefined,
    cards: cards.data ?? [],
    isLoading: account.isFetching || cards.isFetching,
    hasFailed: account.error !== undefined || cards.error !== undefined,
    reload,
  };
}
