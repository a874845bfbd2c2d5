import { useCallback, useEffect, useRef } from "react";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { getLinkedWallets } from "../../../domain/payment/linkedWallets";
import { getCardStore, selectGetCardStore } from "../../../state/cardStore";
import { getPayAccount, selectGetPayAccountStore } from "../../../state/checkout";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

/** Uses the Redux state, so that wallets and cards that the member removes on another screen disappear here too. */
export function usePaymentAccounts() {
  const dispatch = useAppDispatch();
  const account = useAppSelector(selectGetPayAccountStore);
  const cards = useAppSelector(selectGetCardStore);
  const reload = useCallback(() => {
    dispatch(getCardStore());
    dispatch(getPayAccount());
  }, [dispatch]);
  useEffect(reload, [reload]);

  const response = account.data;
  // Don't show the error of a response that was loaded before this screen opened.
  const lastResponse = useRef(response);
  useEffect(() => {
    if (response === lastResponse.current) return;
    lastResponse.current = response;
    if (response?.ovo_response_error) DropDownHolder.showErrorAlert(response.ovo_response_error);
  }, [response]);

  return {
    wallets: getLinkedWallets(response),
    areWalletsLoaded: response !== undefined,
    cards: cards.data ?? [],
    isLoading: account.isFetching || cards.isFetching,
    hasFailed: account.error !== undefined || cards.error !== undefined,
    reload,
  };
}
