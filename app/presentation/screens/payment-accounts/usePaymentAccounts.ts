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
  // Only report errors that arrive while this screen is open.
  const [responseBeforeOpening] = useState(response);
  useEffect(() => {
    const ovoError = response?.ovo_response_error;
    if (ovoError && response !== responseBeforeOpening) DropDownHolder.showErrorAlert(ovoError);
  }, [response, responseBeforeOpening]);

  return {
    wallets: getLinkedWallets(response),
    areWalletsLoaded: response !== undefined,
    cards: cards.data ?? [],
    isLoading: account.isFetching || cards.isFetching,
    hasFailed: account.error !== undefined || cards.error !== undefined,
    reload,
  };
}
