import { useIsFocused } from "@react-navigation/native";
import { useLastDefined } from "../../components/base/useLastDefined";

/**
 * Returns the latest value while the screen is focused, and the last one afterwards. After an order, the state already
 * contains the next cart, which the checkout must not show.
 */
export const useLatestWhileFocused = <Value>(value: Value | undefined) =>
  useLastDefined(useIsFocused() ? value : undefined);
