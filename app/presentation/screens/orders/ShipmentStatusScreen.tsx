import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { getOrderTimeline, getShipmentTimeline } from "../../../domain/order/timelines";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { clipboard } from "../../../platform/clipboard";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Timeline } from "../../components/base/Timeline";
import { Touchable } from "../../components/base/Touchable";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { useOrderFromRoute } from "../../components/order/useOrderFromRoute";

/** Tracks a shipment, or an order that is collected in a store. */
export function ShipmentStatusScreen({ route }: ScreenProps<"ShipmentStatus">) {
  // Don't rename this: analytics uses one name for this screen and for the status of return requests.
  useEffect(() => GTMGateway.sendScreenViewEvent("StatusOrderScreen"), []);
  const { itemCard: initialOrder, shipments: initialShipment } = route.params;
  const { order = initialOrder } = useOrderFromRoute({ order: initialOrder });
  const { haveShipments, isStorePickup } = new OrderHelper(order);
  // Shipments have no id, so find the reloaded record by its index.
  const shipmentIndex = initialOrder.extension_attributes?.shipments?.indexOf(initialShipment) ?? -1;
  const shipment = order.extension_attributes?.shipments?.[shipmentIndex] ?? initialShipment;
  const timeline = haveShipments && !isStorePickup ? getShipmentTimeline(shipment) : getOrderTimeline(order);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TrackingNumber number={shipment.tracks?.[0]?.track_number} />
      <Timeline entries={timeline} />
    </ScrollView>
  );
}

const TrackingNumber = ({ number = "" }: { number?: string }) => (
  <View style={styles.trackingNumber}>
    <TextPrimary>{getString("receiptNumber")}</TextPrimary>
    <TextPrimary
      numberOfLines={1}
      ellipsizeMode="middle"
      fontSize={appDimension.Font.Medium}
      fontWeight="600"
      style={styles.number}
    >
      {number}
    </TextPrimary>
    {number !== "" && (
      <Touchable
        accessibilityLabel={`${getString("copyCode")} ${number}`}
        hitSlop={14}
        onPress={() => copyTrackingNumber(number)}
      >
        <appImage.Icons.CopyLinkIconSVG width={16} height={16} />
      </Touchable>
    )}
  </View>
);

async function copyTrackingNumber(number: string) {
  await clipboard.write(number);
  AlertMessage.showSuccessMessage(getString("receiptNumberCopied"));
}

const { Small, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  content: { padding: Large },
  trackingNumber: {
    flexDirection: "row",
    alignItems: "center",
    gap: Small,
    paddingBottom: Large,
    borderBottomWidth: 1,
    borderBottomColor: appColor.Hex.HexF1F1F1,
  },
  number: { flex: 1, textAlign: "right" },
});
