import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { getString } from "../../../theme/getString";
import { TotalBar } from "../../components/cart/TotalBar";

type Props = { cart?: CartRecord | null; callback?: () => void };

export function TotalPriceView({ cart, callback }: Props) {
  if (!cart) return null;
  const { totalBasePrice: amountToPay } = new CartHelper(cart);
  return <TotalBar amount={amountToPay} title={getString("cartShowNowMsg")} onPress={callback} />;
}
