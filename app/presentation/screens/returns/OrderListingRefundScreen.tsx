import { StyleSheet, View } from "react-native";
import { usePages } from "../../../data/usePages";
import type { Refund } from "../../../domain/order/orderRecords";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getOrderListingRefunds } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { PagedList } from "../../components/base/PagedList";
import { useSignedIn } from "../../components/base/useSignedIn";
import { cardListStyle } from "../../components/order/cardListStyle";
import { OrderListingPlaceholder } from "../../components/order/OrderListingPlaceholder";
import { useRedirectGuestsToOrderSearch } from "../../components/order/useRedirectGuestsToOrderSearch";
import { RefundCard } from "./RefundCard";

export function OrderListingRefundScreen() {
  // `{}` requests all refunds of the member. For guests, `undefined` prevents the request.
  const refunds = usePages(getOrderListingRefunds, useSignedIn() ? {} : undefined);
  useRedirectGuestsToOrderSearch();
  return (
    <View style={styles.page}>
      <PagedList
        pages={refunds}
        placeholder={<OrderListingPlaceholder />}
        keyExtractor={({ entity_id }) => String(entity_id)}
        contentContainerStyle={cardListStyle}
        renderItem={({ item }) => <RefundCard refund={item} onPress={openRefund} />}
      />
    </View>
  );
}

const openRefund = (refund: Refund) => NavigationController.navigate(Routes.OrderDetailRefund, { itemCard: refund });

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: appDimension.Spacing.Large, backgroundColor: appColor.White },
});
