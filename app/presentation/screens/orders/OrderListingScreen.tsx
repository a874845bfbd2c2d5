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
  // With a notice, this screen has opened by itself. Ignore taps that were meant for the previous screen.
  useIgnoreEarlyTaps(notice !== undefined);

  const dispatch = useAppDispatch();
  const isSignedIn = useSignedIn();
  const memberId = useMemberId();
  const groups = useStatusGroups(routeGroup);
  const orders = useMemberOrders(memberId, groups.selected);

  if (isSignedIn && !memberId) return <ProfilePlaceholder />;
  if (groups.hasFailed) return <ErrorView onRetry={() => dispatch(getOrderGroupsStatus())} />;
  return (
    <View style={styles.page}>
      {notice && <Notice text={getString(notice)} style={styles.notice} />}
      <StatusChips groups={groups.all} chosen={groups.selected} onChoose={groups.select} onReload={orders.reload} />
      <PagedList
        pages={{ ...orders, isLoading: groups.isLoading || orders.isLoading }}
        placeholder={<OrderListingPlaceholder />}
        keyExtractor={({ entity_id }) => String(entity_id)}
        contentContainerStyle={cardListStyle}
        renderItem={({ item }) => <CardOrder order={item} onPress={(order) => openOrder(order, groups.selected)} />}
      />
    </View>
  );
}

/** The shopper's selection applies until the route contains another group. */
function useStatusGroups(routeGroup?: StatusGroup) {
  const { data: all, error } = useAppSelector(selectGetOrderGroupsStatus);
  const [choice, setChoice] = useState<{ group: StatusGroup; routeGroup?: StatusGroup }>();
  const chosenGroup = choice?.routeGroup === routeGroup ? choice?.group : undefined;
  const selected = chosenGroup ?? routeGroup ?? all?.[0];
  return {
    all,
    selected,
    select: (group: StatusGroup) => setChoice({ group, routeGroup }),
    isLoading: !selected && !all,
    hasFailed: !selected && Boolean(error),
  };
}

/** Loads the orders as soon as the member and the status group are known. */
function useMemberOrders(memberId?: number, group?: StatusGroup) {
  const queryOrder = { ...OrderStatusHelper.orderStatus(group), customer_id: memberId };
  const orders = usePages(getOrderListing, memberId !== undefined && group ? { queryOrder } : undefined);
  useReloadOnAppResume(orders.refreshInBackground);
  return orders;
}

const openOrder = ({ entity_id }: Order, group?: StatusGroup) =>
  NavigationController.navigate(Routes.OrderDetail, { orderId: entity_id, activeStatus: group?.status });

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  notice: { margin: appDimension.Spacing.Large, marginBottom: 0 },
});
