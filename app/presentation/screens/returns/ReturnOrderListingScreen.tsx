/*
 * Lists the return requests of the signed-in member page by page, optionally narrowed to one
 * status group. The chosen group and the member id form the query, `usePages` loads its pages, and
 * `PagedList` shows them as cards that open the detail screen. The status groups load separately
 * into the store and serve both the chips and the status bands of the cards. A reload therefore
 * has to request both the groups and the pages.
 */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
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
import { useReloadOnAppResume } from "../../components/base/useReloadOnAppResume";
import { useSignedIn } from "../../components/base/useSignedIn";
import { ProfilePlaceholder } from "../../components/member/ProfilePlaceholder";
import { useMemberId } from "../../components/member/useMemberId";
import { cardListStyle } from "../../components/order/cardListStyle";
import { OrderListingPlaceholder } from "../../components/order/OrderListingPlaceholder";
import { StatusChips } from "../../components/order/StatusChips";
import { useRedirectGuestsToOrderSearch } from "../../components/order/useRedirectGuestsToOrderSearch";
import { ReturnCardOrder } from "./ReturnCardOrder";

export function ReturnOrderListingScreen() {
  const dispatch = useAppDispatch();
  const { data: statusGroups } = useAppSelector(selectReturnGroupStatus);
  // Until the shopper selects a status group, the list contains all return requests.
  const [statusGroup, setStatusGroup] = useState<StatusGroup>();
  const isSignedIn = useSignedIn();
  const memberId = useMemberId();
  // Undefined without a chosen group. Spreading it then adds nothing, so the query only contains
  // `customer_id`. That id comes after the spread, so no filter can replace it.
  const statusFilter = statusGroup && OrderStatusHelper.orderStatus(statusGroup);
  // `usePages` sends no request while the member is unknown, and starts a new list when the content of the query changes.
  const query = memberId ? { queryOrder: { ...statusFilter, customer_id: memberId } } : undefined;
  const returns = usePages(getReturnOrderListing, query);
  // `void` drops the result of the dispatch, because React would take a returned value for a
  // cleanup function. `useCallback` keeps the function stable, so the effect below runs on mount
  // and not at every render.
  const loadStatusGroups = useCallback(() => void dispatch(getReturnsGroupStatus()), [dispatch]);
  useEffect(loadStatusGroups, [loadStatusGroups]);
  // The focus effect depends on this flag and not on the groups, so replacing one loaded list with
  // another doesn't run it again.
  const areStatusGroupsMissing = statusGroups === undefined;
  // Tries again on each focus while the groups are missing, for example after a failed request.
  // Once they arrive, the flag changes and the effect runs again, but then requests nothing.
  useFocusEffect(
    useCallback(() => {
      if (areStatusGroupsMissing) loadStatusGroups();
    }, [areStatusGroupsMissing, loadStatusGroups]),
  );
  useReloadOnAppResume(returns.refreshInBackground);
  // Takes the place of `returns.reload` in the `pages` prop below, so a reload from the list also
  // fetches the status groups. The chips get the same function.
  const reload = () => {
    loadStatusGroups();
    returns.reload();
  };
  useRedirectGuestsToOrderSearch();
  useEffect(() => GTMGateway.sendScreenViewEvent("ReturnOrderListingScreen"), []);

  // The member is signed in but the id isn't known yet, so there is no query to load. This return
  // has to stay below all the hooks.
  if (isSignedIn && !memberId) return <ProfilePlaceholder />;
  return (
    <View style={styles.page}>
      <StatusChips groups={statusGroups} chosen={statusGroup} onChoose={setStatusGroup} onReload={reload} />
      <PagedList
        pages={{ ...returns, reload }}
        placeholder={<OrderListingPlaceholder />}
        keyExtractor={({ entity_id }) => String(entity_id)}
        contentContainerStyle={cardListStyle}
        renderItem={({ item }) => (
          <ReturnCardOrder returnRequest={item} groups={statusGroups} onPress={openReturnRequest} />
        )}
      />
    </View>
  );
}

/**
 * Defined outside the component, so each render passes the same function and the memoized cards
 * can skip rendering.
 */
const openReturnRequest = (returnRequest: ReturnRecord) =>
  NavigationController.navigate(Routes.ReturnOrderDetail, { itemCard: returnRequest });

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appColor.White } });
