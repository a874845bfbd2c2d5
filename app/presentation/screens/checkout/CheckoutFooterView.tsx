import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { TotalBar } from "../../components/cart/TotalBar";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";
import type { CheckoutProblem } from "./checkoutRules";
import type { CheckoutState } from "./useCheckout";

type Props = {
  checkout: CheckoutState;
  isUpdating: boolean;
  problem?: CheckoutProblem;
  onPay: () => void;
  onShowProblem: (problem: CheckoutProblem) => void;
};

/** The total and the pay button. If the order can't be paid yet, a link above them scrolls to the problem. */
export function CheckoutFooterView({ checkout, isUpdating, problem, onPay, onShowProblem }: Props) {
  const total = { amount: checkout.amountText, isUpdating };
  // If the address or the store can't be used, the same request would fail again.
  if (checkout.totalError && !checkout.destinationError) {
    return (
      <View style={styles.panel}>
        <TextPrimary style={styles.hint}>{getString("totalNotKnown")}</TextPrimary>
        <TotalBar {...total} title={getString("tryAgain")} onPress={checkout.recalculateTotal} />
      </View>
    );
  }
  return (
    <View style={styles.panel}>
      {problem && (
        <Touchable accessibilityRole="link" style={styles.hint} onPress={() => onShowProblem(problem)}>
          <TextPrimary fontWeight="600" color={appColor.Hex.HexC30000} textDecorationLine="underline">
            {problem.hint}
          </TextPrimary>
        </Touchable>
      )}
      <TotalBar {...total} title={getString("payNow")} disabled={isUpdating || problem !== undefined} onPress={onPay} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: bottomPanelStyle,
  hint: { paddingTop: appDimension.Spacing.Medium, paddingHorizontal: appDimension.Spacing.Large },
});
