import { useCallback, useEffect, useState } from "react";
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
  const [responseBeforeOpening] = useState(response);
  const ovoError = response === responseBeforeOpening ? undefined : response?.ovo_response_error;
  // biome-ignore lint/correctness/useExhaustiveDependencies: show the error after every response that contains it.
  useEffect(() => {
    if (ovoError) DropDownHolder.showErrorAlert(ovoError);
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
