/*
 * Offers members a switch to pay with their loyalty points. The balance comes from the customer in
 * the store and the permission from the shop's settings, while the used amount comes from the
 * calculated totals. The component holds no state: the switch shows points.isUsed and passes a
 * change to points.choose.
 */
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { CurrencyHelper } from "../../../domain/CurrencyHelper";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { CheckoutHelper } from "../../../domain/payment/CheckoutHelper";
import type { CheckoutTotals } from "../../../domain/payment/checkoutRecords";
import { findShopSettings } from "../../../domain/store/findShopSettings";
import { selectCustomer } from "../../../state/customer";
import { selectStoreConfig } from "../../../state/general";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ToogleSwitchNormal } from "../../components/listing/ToogleSwitchNormal";
import { RowDivider } from "../../components/order/OrderParts";
import type { CheckoutState } from "./useCheckout";

/**
 * The totals are optional, since they may not have been calculated yet.
 */
type Props = { points: CheckoutState["points"]; totals?: CheckoutTotals };

export function LoyaltyPointView({ points: { isUsed, isBusy, choose }, totals }: Props) {
  const profile = useAppSelector((state) => selectCustomer(state).data);
  const shop = useAppSelector((state) => findShopSettings(selectStoreConfig(state).data));
  // If the balance isn't a number, Number gives NaN. As NaN > 0 is false, the whole row is then
  // hidden, just as with a balance of 0.
  const balance = Number(new CustomerHelper(profile).getUserBanlancePoint());
  // Without loaded settings, shop is undefined and so is this value, which hides the row too.
  const canSpendPoints = balance > 0 && shop?.is_burning_enabled;
  if (!canSpendPoints) return null;

  // An empty or missing amount is shown as "Rp 0", so the sentence stays complete before any
  // points are used.
  const usedPoints = getString("usePoints", { amount: new CheckoutHelper(totals).tavoRewardAmount || "Rp 0" });
  const availablePoints = getString("pointsAmount", { points: CurrencyHelper.formatPrice(balance) });
  return (
    <>
      <View style={styles.row}>
        <appImage.Icons.loyaltyPoints />
        <View style={styles.texts}>
          <TextPrimary fontWeight="600">{usedPoints}</TextPrimary>
          <TextPrimary>{availablePoints}</TextPrimary>
        </View>
        <ToogleSwitchNormal
          accessibilityLabel={getString("rewardPoint")}
          value={isUsed}
          disabled={isBusy}
          ignoresStrayTaps
          onChangeSwitch={choose}
        />
      </View>
      <RowDivider />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    padding: appDimension.Spacing.Large,
  },
  texts: { flex: 1 },
});
