import { useIsFocused } from "@react-navigation/native";
import { useLastDefined } from "../../components/base/useLastDefined";

/**
 * Returns the last `value` that was defined while this screen had the focus. The checkout needs this after an order,
 * when the Redux state already contains the next cart.
 */
export const useFreezeWhileUnfocused = <Value>(value: Value | undefined) =>
  useLastDefined(useIsFocused() ? value : undefined);
