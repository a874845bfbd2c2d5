import { StyleSheet, View } from "react-native";
import { LABEL_ORDER } from "../../../../config/orderConstants";
import { useAppSelector } from "../../../../data/store";
import { CustomerHelper } from "../../../../domain/member/CustomerHelper";
import type { Order } from "../../../../domain/order/orderRecords";
import type { OrderId } from "../../../../domain/payment/checkoutRecords";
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
  refunded: LABEL_ORDER.Selesai,
};

type Props = { placedOrder: PlacedOrder; order?: Order };

export function FinalActionBar({ placedOrder: { orderId, guestEmail }, order }: Props) {
  const statusGroups = useAppSelector(selectGetOrderGroupsStatus).data;
  const activeStatus = STATUS_LABELS[getPaymentState(order?.status)];

  /** For a guest's order, this screen stays open, so that the shopper can return to it. */
  const openUnlistedOrder = () => {
    const notice = guestEmail && !order ? "orderNumberInEmail" : undefined;
    const orderNumber = order?.increment_id;
    NavigationController.navigate(Routes.TrackOrders, { notice, email: guestEmail, orderNumber });
    if (order) NavigationController.navigate(Routes.OrderDetail, { orderId: order.entity_id, order, activeStatus });
  };

  const openListedOrder = (orderId: OrderId) => {
    const orderStatusInfo = statusGroups?.find(({ status_filter }) => status_filter.includes(order?.status ?? ""));
    const openOrder = () => {
      NavigationController.popToTop();
      NavigationController.navigate(Routes.OrderListing, { sendScreenViewEventWhenLoad: false, orderStatusInfo });
      NavigationController.navigate(Routes.OrderDetail, { orderId, order, activeStatus });
    };
    // The session may have expired while the member was paying. Close this screen only after the member has signed in.
    void openAfterSignIn(openOrder, NavigationController.getVisibleScreenKey());
  };

  const openStatus = () => {
    const isInMemberList = !guestEmail || (CustomerHelper.isSignedIn() && Boolean(order?.customer_id));
    if (orderId !== undefined && isInMemberList) openListedOrder(orderId);
    else openUnlistedOrder();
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
  button: { flexGrow: 1, minWidth: "40%", paddingHorizontal: appDimension.Spacing.Tiny },
  border: { borderWidth: 1, borderColor: appColor.Black },
});
