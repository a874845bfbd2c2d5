import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { OrderUtils } from "../../../domain/order/OrderUtils";
import type { Order } from "../../../domain/order/orderRecords";
import { type ProductSummary, summarizeOrderItem } from "../../../domain/order/productSummary";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { OrderProductRow, useBrandAndOptionTexts } from "../product/OrderProductRow";

type OrderProps = { order: Order; onPress: (order: Order) => void };

export const CardOrder = memo(function CardOrder({ order, onPress }: OrderProps) {
  const { date, productSimples: products = [], productItemOrder: firstProduct, grand_total } = new OrderHelper(order);
  return (
    <OrderCardLayout
      date={date}
      number={order.increment_id}
      statusBadge={{ code: order.status, label: order.extension_attributes?.order_status_label }}
      product={summarizeOrderItem(firstProduct)}
      count={products.length}
      total={grand_total}
      onPress={() => onPress(order)}
    />
  );
});

type CardProps = {
  /** Shows the status as a coloured band at the top of the card. */
  statusBand?: { label: string; color: string };
  date: string;
  number?: string;
  statusBadge?: { code?: string; label?: string };
  /** The first product. */
  product: ProductSummary;
  count: number;
  total?: string;
  onPress: () => void;
};

export function OrderCardLayout(props: CardProps) {
  const { statusBand, statusBadge, date, number = "", product, count, total, onPress } = props;
  const otherProducts = count > 1 ? `(+${count - 1} ${getString("product")} ${getString("more")})` : undefined;
  const { brand, options } = useBrandAndOptionTexts(product);
  // Screen readers pause at each comma. The number and the status come first, because they distinguish the cards.
  const statusLabel = statusBand?.label ?? statusBadge?.label ?? "";
  const title = `${number} ${statusLabel}`.trim();
  const accessibilityLabel = [title, date, total, otherProducts, options, brand, product.name]
    .filter(Boolean)
    .join(", ");
  return (
    <Touchable accessibilityLabel={accessibilityLabel} style={styles.card} onPress={onPress}>
      {statusBand && (
        <View style={[styles.band, { backgroundColor: statusBand.color }]}>
          <TextPrimary fontWeight="600" color={appColor.White}>
            {statusBand.label}
          </TextPrimary>
        </View>
      )}
      <View style={styles.head}>
        <View style={styles.number}>
          <TextPrimary color={appColor.Hex.Hex717272}>{date.toUpperCase()}</TextPrimary>
          <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600">
            {number}
          </TextPrimary>
        </View>
        {statusBadge && <StatusBadge {...statusBadge} />}
      </View>
      <View style={styles.product}>
        <OrderProductRow product={product} extra={otherProducts} />
      </View>
      {total !== undefined && (
        <View style={styles.total}>
          <TextPrimary>{getString("total").toUpperCase()}</TextPrimary>
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700">
            {total}
          </TextPrimary>
        </View>
      )}
    </Touchable>
  );
}

const StatusBadge = ({ code, label = "" }: { code?: string; label?: string }) => (
  <View style={[styles.badge, { backgroundColor: OrderUtils.getOrderStatusBGColor(code) }]}>
    <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="600" color={OrderUtils.getOrderStatusColor(code)}>
      {label.toUpperCase()}
    </TextPrimary>
  </View>
);

const { Medium, Small } = appDimension.Spacing;

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: appColor.Hex.HexE5E5E5,
    backgroundColor: appColor.White,
    boxShadow: "0 2px 6px rgba(0, 0, 0, 0.08)",
  },
  band: { minHeight: 30, justifyContent: "center", paddingHorizontal: Medium },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: Small, padding: Medium },
  number: { flexGrow: 1 },
  badge: { flexShrink: 1, paddingVertical: 4, paddingHorizontal: Small, borderRadius: 5 },
  product: { padding: Medium, borderTopWidth: 1, borderTopColor: appColor.Hex.HexF1F1F1 },
  total: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    padding: Medium,
    borderTopWidth: 1,
    borderTopColor: appColor.Hex.HexF1F1F1,
  },
});
