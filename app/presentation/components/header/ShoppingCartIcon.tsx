import { useAppSelector } from "../../../data/store";
import { selectGetCartTotals } from "../../../state/cart";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { HeaderIconButton } from "./HeaderIconButton";

export function ShoppingCartIcon({ onPress }: { onPress?: () => void }) {
  const quantity = useAppSelector((state) => selectGetCartTotals(state).data?.items_qty);
  return (
    <HeaderIconButton
      icon={appImage.Icons.ShoppingBagSVG}
      label={getString("cart")}
      badge={quantity}
      onPress={onPress}
    />
  );
}
