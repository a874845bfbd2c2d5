import { useIsFocused } from "@react-navigation/native";
import { useLastDefined } from "../../components/base/useLastDefined";

/**
 * The newest value while the page is in front. Once its order is placed it never is again: the next cart is none of its
 * business.
 */
export const useLatestWhileFocused = <Value>(value: Value | undefined) =>
  useLastDefined(useIsFocused() ? value : undefined);
