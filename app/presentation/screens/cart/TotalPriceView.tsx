import { CartHelper, type CartRecord } from "../../../domain/cart/CartHelper";
import { getString } from "../../../theme/getString";
import { TotalBar } from "../../components/cart/TotalBar";

type Props = { cart?: CartRecord | null; callback?: () => void };

export function TotalPriceView({ cart, callback }: Props) {
  if (!cart) return null;
  return (
    <TotalBar amount={new CartHelper(cart).totalBasePrice} title={getString("cartShowNowMsg")} onPress={callback} />
  );
}
