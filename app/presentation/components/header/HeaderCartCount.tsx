import { useAppSelector } from "../../../data/store";
import { selectGetCartTotals } from "../../../state/cart";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";

export function HeaderCartCount() {
  const quantity = useAppSelector((state) => selectGetCartTotals(state).data?.items_qty ?? 0);
  if (quantity <= 0) return null;
  const text = ` ${quantity} ${getString("product")} `;
  return (
    <TextPrimary accessibilityLiveRegion="polite" numberOfLines={1} marginRight={appDimension.Spacing.Large}>
      {text}
    </TextPrimary>
  );
}
