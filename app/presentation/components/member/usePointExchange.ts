import { type RouteProp, useRoute } from "@react-navigation/native";
import { useState } from "react";
import { sendRequest } from "../../../data/sendRequest";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import { isOutcomeUnknown } from "../../../gateway/requestOutcome";
import { NavigationController } from "../../../routing/NavigationController";
import { type RouteParamList, Routes } from "../../../routing/Routes";
import { getCmsBlock } from "../../../state/cms";
import { reloadProfile } from "../../../state/customer";
import { exchangePoint } from "../../../state/home";
import { getString } from "../../../theme/getString";
import { DropDownHolder } from "../feedback/DropDownHolder";

/** The text is this many levels below the root of the content block. */
const TERMS_TEXT_DEPTH = 4;

export type ExchangeState = ReturnType<typeof usePointExchange>;

export function usePointExchange(canExchange: boolean) {
  const { name, params } = useRoute<RouteProp<RouteParamList, "CustomerInfo" | "Benefit">>();
  const { acceptedTerm = false, time } = params ?? {};
  const terms = useLoad(getCmsBlock, canExchange ? "term_and_condition_point_exchange" : undefined);
  const [sheet, setSheet] = useState({ time, isOpen: acceptedTerm, isAgreed: acceptedTerm });
  // The terms open on a separate screen. When the member accepts them there, this route receives another `time`, so
  // open the sheet again.
  if (sheet.time !== time) setSheet({ time, isOpen: acceptedTerm, isAgreed: acceptedTerm });
  const updateSheet = (changes: Partial<typeof sheet>) => setSheet((current) => ({ ...current, ...changes }));

  const [isLastOutcomeUnknown, setLastOutcomeUnknown] = useState(false);
  const profileReload = useSend(() => sendRequest(reloadProfile), {
    success() {
      setLastOutcomeUnknown(false);
      updateSheet({ isOpen: true });
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
    isReadOnly: true,
  });
  const exchange = useSend(exchangePoint, {
    success: (response) =>
      NavigationController.navigate(Routes.ExchangeSuccess, { transactionId: response?.transaction_id }),
    error(error) {
      const isUnknown = isOutcomeUnknown(error);
      setLastOutcomeUnknown(isUnknown);
      DropDownHolder.showErrorAlert(isUnknown ? getString("exchangeOutcomeUnknown") : error.message);
    },
  });

  return {
    ...sheet,
    terms,
    isBusy: exchange.isBusy || profileReload.isBusy,
    /** If the outcome of the last exchange is unknown, reloads the points before the member can exchange again. */
    open: () => (isLastOutcomeUnknown ? profileReload.send() : updateSheet({ isOpen: true })),
    close: () => updateSheet({ isOpen: false }),
    setAgreed: (isAgreed: boolean) => updateSheet({ isAgreed }),
    openTerms() {
      updateSheet({ isOpen: false });
      NavigationController.navigate(Routes.Web, {
        html: getNestedText(terms.data, TERMS_TEXT_DEPTH),
        title: getString("exchangeTermCondition"),
        hasBottom: true,
        returnRoute: name,
      });
    },
    confirm() {
      updateSheet({ isOpen: false, isAgreed: false });
      exchange.send();
    },
  };
}
