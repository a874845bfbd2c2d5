/*
 * Draws the bottom panel of the checkout, with at most one message above the total and the pay
 * button. A total that can be requested again comes first, then the problem that keeps the shopper
 * from paying. The panel decides nothing about the order: it gets the state and the problem as
 * props and hands taps back through callbacks.
 */
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { TotalBar } from "../../components/cart/TotalBar";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";
import { Notice } from "../../components/feedback/Notice";
import type { CheckoutProblem } from "./checkoutRules";
import type { CheckoutState } from "./useCheckout";

type Props = {
  checkout: CheckoutState;
  /**
   * Blocks the button, so that nobody pays while the amount may still change.
   */
  isUpdating: boolean;
  /**
   * Also disables the button while its link is hidden behind the retry notice.
   */
  problem?: CheckoutProblem;
  onPay: () => void;
  onShowProblem: (problem: CheckoutProblem) => void;
};

/** The total and the pay button. If the order can't be paid yet, a link above them scrolls to the problem. */
export function CheckoutFooterView({ checkout, isUpdating, problem, onPay, onShowProblem }: Props) {
  // If the address or the store can't be used, the same request would fail again.
  const canRetryTotal = checkout.totalError !== undefined && !checkout.destinationError;
  // The two messages exclude each other through `canRetryTotal`. With a `destinationError` the
  // retry is withheld, and the link to the problem can take its place.
  return (
    <View style={styles.panel}>
      {canRetryTotal && (
        <Notice isError text={getString("totalNotKnown")} onRetry={checkout.recalculateTotal} style={styles.notice} />
      )}
      {problem && !canRetryTotal && (
        <Touchable accessibilityRole="link" style={styles.hint} onPress={() => onShowProblem(problem)}>
          <TextPrimary fontWeight="600" color={appColor.Hex.HexC30000} textDecorationLine="underline">
            {problem.hint}
          </TextPrimary>
        </Touchable>
      )}
      <TotalBar
        amount={checkout.amountText}
        isUpdating={isUpdating}
        title={getString("payNow")}
        disabled={isUpdating || canRetryTotal || problem !== undefined}
        ignoresStrayTaps
        onPress={onPay}
      />
    </View>
  );
}

const { Medium, Large } = appDimension.Spacing;

/**
 * The messages bring their own space at the sides and on top, so the panel needs no adjusting when
 * neither shows.
 */
const styles = StyleSheet.create({
  panel: bottomPanelStyle,
  notice: { marginTop: Medium, marginHorizontal: Large },
  hint: { paddingTop: Medium, paddingHorizontal: Large },
});
