import { useIsFocused } from "@react-navigation/native";
import { useLastDefined } from "../../components/base/useLastDefined";

/** After an order, the Redux state contains the next cart, but the checkout must keep the values of the ordered one. */
export const useFreezeWhileUnfocused = <Value>(value: Value | undefined) =>
  useLastDefined(useIsFocused() ? value : undefined);
