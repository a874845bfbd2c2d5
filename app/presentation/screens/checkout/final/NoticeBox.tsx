import { StyleSheet, View } from "react-native";
import type { Order } from "../../../../domain/order/orderRecords";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import { BlackButton } from "../../../components/base/BlackButton";
import { TextPrimary } from "../../../components/base/TextPrimary";

type Props = {
  /** Set if the shopper must report the payment, as after a bank transfer. */
  orderToConfirm?: Order;
  onTransferReported: () => void;
};

/** Warns that the order will be cancelled if it isn't paid in time. */
export function NoticeBox({ orderToConfirm, onTransferReported }: Props) {
  const openConfirmation = (itemCard: Order) =>
    NavigationController.navigate(Routes.PaymentConfirmation, { itemCard, onPress: onTransferReported });
  return (
    <View style={styles.box}>
      <appImage.Icons.Information width={18} height={18} />
      <TextPrimary textAlign="center">{getString("paymentNotice")}</TextPrimary>
      {orderToConfirm && (
        <>
          <TextPrimary textAlign="center">{getString("paymentConfirmNotice")}</TextPrimary>
          <BlackButton
            title={getString("konfirmasiPembayaran")}
            height={44}
            borderRadius={22}
            style={styles.button}
            onPress={() => openConfirmation(orderToConfirm)}
          />
        </>
      )}
    </View>
  );
}

const { Small, Medium } = appDimension.Spacing;

const styles = StyleSheet.create({
  box: {
    alignSelf: "stretch",
    alignItems: "center",
    gap: Small,
    padding: Medium,
    borderRadius: 12,
    backgroundColor: appColor.Hex.HexF8F8F8,
  },
  button: { alignSelf: "stretch" },
});
