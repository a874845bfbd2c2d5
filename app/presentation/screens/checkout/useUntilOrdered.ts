import { useIsFocused } from "@react-navigation/native";
import { useNewest } from "../../components/base/useNewest";

/**
 * The newest value while the page is in front. Once its order is placed it never is again: the next cart is none of its
 * business.
 */
export const useUntilOrdered = <Value>(value: Value | undefined) => useNewest(useIsFocused() ? value : undefined);
