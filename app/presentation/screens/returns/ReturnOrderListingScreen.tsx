import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import { usePages } from "../../../data/usePages";
import { OrderStatusHelper } from "../../../domain/order/OrderStatusHelper";
import type { ReturnRecord, StatusGroup } from "../../../domain/order/orderRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getReturnOrderListing, getReturnsGroupStatus, selectReturnGroupStatus } from "../../../state/order";
import { appColor } from "../../../theme/appColor";
import { PagedList } from "../../components/base/PagedList";
import { useReloadOnReturn } from "../../components/base/useReloadOnReturn";
import { useSignedIn } from "../../components/base/useSignedIn";
import { PageFailure } from "../../components/feedback/PageFailure";
import { ProfileMissing } from "../../components/member/ProfileMissing";
import { useMemberId } from "../../components/member/useMemberId";
import { listOfCards } from "../../components/order/listOfCards";
import { OrderListingPlaceholder } from "../../components/order/OrderListingPlaceholder";
import { StatusChips } from "../../components/order/StatusChips";
import { useGuestHandover } from "../../components/order/useGuestHandover";
import { ReturnCardOrder } from "./ReturnCardOrder";

/** What a member has asked to send back: all of it, or one group of statuses. */
export function ReturnOrderListingScreen() {
  const dispatch = useAppDispatch();
  const { data: groups, error } = useAppSelector(selectReturnGroupStatus);
  const [group, choose] = useState<StatusGroup>();
  const isSignedIn = useSignedIn();
  const customer_id = useMemberId();
  const returns = usePages(
    getReturnOrderListing,
    customer_id ? { queryOrder: { ...(group && OrderStatusHelper.orderStatus(group)), customer_id } } : undefined,
  );
  useReloadOnReturn(returns.refreshInBackground);
  useGuestHandover();
  useEffect(() => {
    GTMGateway.sendScreenViewEvent("ReturnOrderListingScreen");
    dispatch(getReturnsGroupStatus());
  }, [dispatch]);

  if (isSignedIn && !customer_id) return <ProfileMissing />;
  // Without the groups no return says how it stands.
  if (!groups && error) return <PageFailure onRetry={() => dispatch(getReturnsGroupStatus())} />;
  return (
    <View style={styles.page}>
      <StatusChips
        groups={groups ?? []}
        chosen={group}
        onChoose={(next) => (next.status === group?.status ? returns.reload() : choose(next))}
      />
      <PagedList
        pages={returns}
        placeholder={<OrderListingPlaceholder />}
        keyExtractor={({ entity_id }) => String(entity_id)}
        contentContainerStyle={listOfCards}
        renderItem={({ item }) => <ReturnCardOrder order={item} groups={groups} onPress={openReturn} />}
      />
    </View>
  );
}

const openReturn = (itemCard: ReturnRecord) => NavigationController.navigate(Routes.ReturnOrderDetail, { itemCard });

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appColor.White } });
