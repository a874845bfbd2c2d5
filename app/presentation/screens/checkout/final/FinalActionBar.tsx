import { StyleSheet, View } from "react-native";
import { LABEL_ORDER } from "../../../../config/orderConstants";
import { useAppSelector } from "../../../../data/store";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { Order } from "../../../../domain/order/orderRecords";
import { getPaymentState } from "../../../../domain/payment/paymentState";
import { DeviceHelper } from "../../../../gateway/DeviceHelper";
import { openAfterSignIn } from "../../../../integrations/orderLinks";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import type { PlacedOrder } from "../../../../routing/routeParams";
import { selectGetOrderGroupsStatus } from "../../../../state/customer";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { BlackButton } from "../../../components/base/BlackButton";
import { bottomPanelStyle } from "../../../components/feedback/bottomPanelStyle";

const STATUS_LABELS = {
  paid: LABEL_ORDER.Konfirmasi,
  waiting: LABEL_ORDER.MenungguPembayaran,
  failed: LABEL_ORDER.Dibatalkan,
};

/** The ways on from a placed order: to its page, or back to the shop. */
export function FinalActionBar({
  placedOrder: { orderId, guestEmail },
  order,
}: {
  placedOrder: PlacedOrder;
  order?: Order;
}) {
  const groups = useAppSelector(selectGetOrderGroupsStatus).data;
  const openStatus = () => {
    const activeStatus = STATUS_LABELS[getPaymentState(order?.status)];
    const isListed = !guestEmail || (CustomerHelper.isSignedIn() && Boolean(order?.customer_id));
    if (orderId === undefined || !isListed) {
      // No list leads to it again: this page stays below.
      const notice = guestEmail && !order ? "orderNumberInEmail" : undefined;
      const orderNumber = order?.increment_id;
      NavigationController.navigate(Routes.TrackOrders, { notice, email: guestEmail, orderNumber });
      if (order) NavigationController.navigate(Routes.OrderDetail, { orderId: order.entity_id, order, activeStatus });
      return;
    }
    // Their counts can be older than the order.
    const orderStatusInfo = groups?.find(({ status_filter }) => status_filter.includes(order?.status ?? ""));
    // A member's login can end while the order is paid. Who doesn't sign in again is back on this page.
    void openAfterSignIn(() => {
      NavigationController.popToTop();
      NavigationController.navigate(Routes.OrderListing, { sendScreenViewEventWhenLoad: false, orderStatusInfo });
      NavigationController.navigate(Routes.OrderDetail, { orderId, order, activeStatus });
    });
  };
  return (
    <View style={styles.bar}>
      <BlackButton
        {...buttonProps}
        title={getString("viewOrderStatus")}
        backgroundColor={appColor.White}
        colorTitle={appColor.Black}
        style={[styles.button, styles.border]}
        onPress={openStatus}
      />
      <BlackButton
        {...buttonProps}
        style={styles.button}
        title={getString("continueShopping")}
        onPress={NavigationController.popToTop}
      />
    </View>
  );
}

const buttonProps = { height: 44, borderRadius: 22, fontSize: appDimension.Font.SmallX };

const styles = StyleSheet.create({
  bar: {
    ...bottomPanelStyle,
    flexDirection: "row",
    flexWrap: "wrap",
    gap: appDimension.Spacing.Medium,
    padding: appDimension.Spacing.Large,
    paddingBottom: appDimension.Spacing.Large + DeviceHelper.bottomSpace(),
  },
  // As good as equal, but on a small phone the longer text has its room, or each a line of its own.
  button: { flexGrow: 1, minWidth: "40%", paddingHorizontal: appDimension.Spacing.Tiny },
  border: { borderWidth: 1, borderColor: appColor.Black },
});
