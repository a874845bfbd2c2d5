import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { GAScreenNameScreenView } from "../../../config/analyticsConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { usePages } from "../../../data/usePages";
import { OrderStatusHelper } from "../../../domain/order/OrderStatusHelper";
import type { Order, StatusGroup } from "../../../domain/order/orderRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { getOrderGroupsStatus, getOrderListing, selectGetOrderGroupsStatus } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { PagedList } from "../../components/base/PagedList";
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../components/base/useSignedIn";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Notice } from "../../components/feedback/Notice";
import { useIgnoreEarlyTaps } from "../../components/feedback/useIgnoreEarlyTaps";
import { ProfilePlaceholder } from "../../components/member/ProfilePlaceholder";
import { useMemberId } from "../../components/member/useMemberId";
import { CardOrder } from "../../components/order/CardOrder";
import { cardListStyle } from "../../components/order/cardListStyle";
import { OrderListingPlaceholder } from "../../components/order/OrderListingPlaceholder";
import { StatusChips } from "../../components/order/StatusChips";
import { useRedirectGuestsToOrderSearch } from "../../components/order/useRedirectGuestsToOrderSearch";

export function OrderListingScreen({ route }: ScreenProps<"OrderListing">) {
  const { orderStatusInfo: routeGroup, notice, sendScreenViewEventWhenLoad = true } = route.params ?? {};
  useEffect(() => {
    if (sendScreenViewEventWhenLoad) GTMGateway.sendV2ScreenViewEvent(GAScreenNameScreenView.OrderScreen);
  }, [sendScreenViewEventWhenLoad]);
  useRedirectGuestsToOrderSearch();
  useIgnoreEarlyTaps(notice !== undefined);

  const dispatch = useAppDispatch();
  const { data: statusGroups, error: statusGroupsError } = useAppSelector(selectGetOrderGroupsStatus);
  const { statusGroup, selectStatusGroup } = useStatusGroup(routeGroup, statusGroups);
  const isSignedIn = useSignedIn();
  const memberId = useMemberId();
  // The orders are requested by member and status group, so these must be loaded first.
  const canLoadOrders = memberId !== undefined && statusGroup !== undefined;
  const queryOrder = { ...OrderStatusHelper.orderStatus(statusGroup), customer_id: memberId };
  const orders = usePages(getOrderListing, canLoadOrders ? { queryOrder } : undefined);
  useReloadOnAppResume(orders.refreshInBackground);
  const areStatusGroupsLoading = !statusGroup && !statusGroups;

  if (isSignedIn && !memberId) return <ProfilePlaceholder />;
  if (!statusGroup && statusGroupsError) return <ErrorView onRetry={() => dispatch(getOrderGroupsStatus())} />;
  return (
    <View style={styles.page}>
      {notice && <Notice text={getString(notice)} style={styles.notice} />}
      <StatusChips groups={statusGroups} chosen={statusGroup} onChoose={selectStatusGroup} onReload={orders.reload} />
      <PagedList
        pages={{ ...orders, isLoading: orders.isLoading || areStatusGroupsLoading }}
        placeholder={<OrderListingPlaceholder />}
        keyExtractor={({ entity_id }) => String(entity_id)}
        contentContainerStyle={cardListStyle}
        renderItem={({ item }) => <CardOrder order={item} onPress={(order) => openOrder(order, statusGroup)} />}
      />
    </View>
  );
}

/** The shopper's selection applies until the route contains another group. */
function useStatusGroup(routeGroup?: StatusGroup, groups?: readonly StatusGroup[]) {
  const [choice, setChoice] = useState<{ group: StatusGroup; routeGroup?: StatusGroup }>();
  const chosenGroup = choice?.routeGroup === routeGroup ? choice?.group : undefined;
  return {
    statusGroup: chosenGroup ?? routeGroup ?? groups?.[0],
    selectStatusGroup: (group: StatusGroup) => setChoice({ group, routeGroup }),
  };
}

const openOrder = ({ entity_id }: Order, group?: StatusGroup) =>
  NavigationController.navigate(Routes.OrderDetail, { orderId: entity_id, activeStatus: group?.status });

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  notice: { margin: appDimension.Spacing.Large, marginBottom: 0 },
});
