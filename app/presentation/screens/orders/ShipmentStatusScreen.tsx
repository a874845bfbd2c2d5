import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import type { Order, Shipment } from "../../../domain/order/orderRecords";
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
  // In spite of its name, the parameter `shipments` contains only the shipment that the shopper has tapped.
  const { itemCard: routeOrder, shipments: routeShipment } = route.params;
  const { order, shipment } = useReloadedShipment(routeOrder, routeShipment);
  const { isStorePickup } = new OrderHelper(order);
  const timeline = isStorePickup ? getOrderTimeline(order) : getShipmentTimeline(shipment);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TrackingNumber number={shipment.tracks?.[0]?.track_number} />
      <Timeline entries={timeline} />
    </ScrollView>
  );
}

/** Loads the order with its shipments again whenever the shopper returns to the application. */
function useReloadedShipment(routeOrder: Order, routeShipment: Shipment) {
  const { order = routeOrder } = useOrderFromRoute({ order: routeOrder });
  // Shipments have no id, but keep their index when the order is loaded again.
  const index = getShipments(routeOrder).indexOf(routeShipment);
  return { order, shipment: getShipments(order)[index] ?? routeShipment };
}

const getShipments = ({ extension_attributes }: Order) => extension_attributes?.shipments ?? [];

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
