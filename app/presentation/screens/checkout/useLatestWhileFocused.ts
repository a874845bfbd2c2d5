import { useIsFocused } from "@react-navigation/native";
import { useLastDefined } from "../../components/base/useLastDefined";

/**
 * While the screen isn't focused, returns the last value from before. The checkout needs this after an order, when the
 * Redux state already contains the next cart.
 */
export const useLatestWhileFocused = <Value>(value: Value | undefined) =>
  useLastDefined(useIsFocused() ? value : undefined);
