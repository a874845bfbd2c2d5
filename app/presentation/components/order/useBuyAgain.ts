import { useNavigation } from "@react-navigation/native";
import { useSend } from "../../../data/useSend";
import type { Order } from "../../../domain/order/orderRecords";
import { putReOrder } from "../../../state/order";
import { DropDownHolder } from "../feedback/DropDownHolder";
import { openCart } from "../header/openCart";

export function useBuyAgain({ entity_id }: Order) {
  const navigation = useNavigation();
  const { send, isBusy } = useSend(putReOrder, {
    success: () => {
      if (navigation.isFocused()) openCart();
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  return { buyAgain: () => send(String(entity_id)), isBusy };
}
