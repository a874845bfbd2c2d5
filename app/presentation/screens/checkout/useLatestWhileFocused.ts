import { useIsFocused } from "@react-navigation/native";
import { useLastDefined } from "../../components/base/useLastDefined";

/**
 * Returns the latest value while the screen is focused, and keeps it afterwards. After an order, the state already
 * holds the next cart, which this checkout must not show.
 */
export const useLatestWhileFocused = <Value>(value: Value | undefined) =>
  useLastDefined(useIsFocused() ? value : undefined);
