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

  const isSignedIn = useSignedIn();
  const memberId = useMemberId();
  const groups = useStatusGroups(routeGroup);
  const orders = useMemberOrders(memberId, groups.selected);

  if (isSignedIn && !memberId) return <ProfilePlaceholder />;
  if (groups.hasFailed) return <ErrorView onRetry={groups.loadAgain} />;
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

/**
 * Selects the group of the route, or else the first one, until the shopper selects another. The application loads the
 * groups after the member's profile, so this screen only loads them again after an error.
 */
function useStatusGroups(routeGroup?: StatusGroup) {
  const dispatch = useAppDispatch();
  const { data: all, error } = useAppSelector(selectGetOrderGroupsStatus);
  // A link can open this screen again with another group, which then replaces the shopper's choice.
  const [choice, setChoice] = useState<{ group: StatusGroup; routeGroup?: StatusGroup }>();
  const isRouteUnchanged = choice?.routeGroup === routeGroup;
  const selected = (isRouteUnchanged && choice?.group) || routeGroup || all?.[0];
  return {
    all,
    selected,
    select: (group: StatusGroup) => setChoice({ group, routeGroup }),
    isLoading: !selected && !all,
    hasFailed: !selected && Boolean(error),
    loadAgain: () => dispatch(getOrderGroupsStatus()),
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
