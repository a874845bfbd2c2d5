import { StyleSheet, View } from "react-native";
import { useSend } from "../../../data/useSend";
import { getFullName } from "../../../domain/member/address";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { OrderHelperLocation } from "../../../domain/order/OrderHelperLocation";
import type { Order } from "../../../domain/order/orderRecords";
import { UNKNOWN_PHONE } from "../../../domain/store/PickupStoreHelper";
import { LocationHelper } from "../../../routing/LocationHelper";
import { getStoreLocator, storeDataToArray } from "../../../state/storeLocator";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { DetailRow, DetailSection } from "../../components/order/OrderParts";

export function ShippingInfo({ order }: { order: Order }) {
  const helper = new OrderHelper(order);
  const { isStorePickup, courierDelivery, firsName, lastName, address, postCode, phone } = helper;
  const shipments = isStorePickup ? [] : (order.extension_attributes?.shipments ?? []);
  const trackingNumbers = shipments.map(({ tracks }) => tracks?.[0]?.track_number ?? "").join("\n");
  // For a store pickup, both name fields contain the store's contact, so use only the first one.
  const name = isStorePickup ? firsName : getFullName({ firstname: firsName, lastname: lastName });
  const addressLines = [name, address, postCode, phone].filter((line) => line && line !== UNKNOWN_PHONE);
  return (
    <DetailSection title={getString("orderInformation")}>
      <DetailRow label={getString("metodePengiriman")} value={courierDelivery} />
      <DetailRow label={getString("receiptNumber")} value={trackingNumbers || "-"} />
      <View style={styles.destination}>
        <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600">
          {getString(isStorePickup ? "lokasiPengambilan" : "alamatPengiriman")}
        </TextPrimary>
        <TextPrimary fontSize={appDimension.Font.SmallX} style={styles.address}>
          {addressLines.join("\n")}
        </TextPrimary>
        {isStorePickup && <StoreMapLink order={order} />}
      </View>
    </DetailSection>
  );
}

const openStoreMap = LocationHelper.checkAndRequestPermissionOrderDetail;

/** The order contains only the store's code, so load the stores before opening the map. */
function StoreMapLink({ order }: { order: Order }) {
  const { send: loadStores, isBusy } = useSend(getStoreLocator, {
    success(stores) {
      const pickupStore = new OrderHelperLocation(order, storeDataToArray(stores)).locationOrder;
      if (pickupStore) openStoreMap(pickupStore);
      else DropDownHolder.showErrorAlert(getString("noStoreMap"));
    },
    error: () => DropDownHolder.showErrorAlert(getString("requestFailed")),
    // After the shopper has left the screen, `useSend` never calls `success`. With this option, it skips `error` too.
    isReadOnly: true,
  });
  return (
    <Touchable
      accessibilityRole="link"
      aria-busy={isBusy}
      style={[styles.link, isBusy && styles.waiting]}
      hitSlop={12}
      onPress={() => loadStores()}
    >
      <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600" color={appColor.Hex.Hex11B443}>
        {getString("bukaPeta")}
      </TextPrimary>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  destination: { gap: appDimension.Spacing.Tiny },
  address: { lineHeight: 20 },
  link: { alignSelf: "flex-start" },
  waiting: { opacity: 0.4 },
});
