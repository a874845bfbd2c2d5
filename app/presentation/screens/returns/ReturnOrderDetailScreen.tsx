/*
 * Shows one return request from the route params: its status, date and numbers, then the returned
 * products and a chat button. Statuses take two paths. `Status` names the status of the whole
 * request with the status groups in the store, while `ReturnedProduct` translates the code of a
 * single item with the two constant tables. From here the shopper can open the comments of the
 * request or the page of a product.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { ReturnStatusEn } from "../../../config/orderConstants";
import { useAppSelector } from "../../../data/store";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import type { ReturnItem, ReturnRecord } from "../../../domain/order/orderRecords";
import { toProductSummary } from "../../../domain/order/productSummary";
import { ReturnOrderHelper } from "../../../domain/order/ReturnOrderHelper";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { selectReturnGroupStatus } from "../../../state/order";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";
import { TextButtonNormal } from "../../components/base/TextButtonNormal";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ButtonOrderDetail } from "../../components/order/ButtonOrderDetail";
import { DetailRow, DetailSection, RowDivider, SectionDivider } from "../../components/order/OrderParts";
import { OrderProductRow } from "../../components/product/OrderProductRow";
import { useOpenProduct } from "../../components/product/useOpenProduct";

export function ReturnOrderDetailScreen({ route }: ScreenProps<"ReturnOrderDetail">) {
  const { itemCard: returnRequest } = route.params;
  // Of the two numbers, `increment_id` belongs to the return request and `order_increment_id` to
  // the order it was made for. A request without `items` still shows the title of the product
  // section.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
      <DetailSection>
        <Status returnRequest={returnRequest} />
        <RowDivider />
        <DetailRow
          label={getString("tanggalPengajuan")}
          value={new ReturnOrderHelper(returnRequest).dateTime}
          valueWeight="600"
        />
        <RowDivider />
        <DetailRow label={getString("nomorPengajuan")} value={returnRequest.increment_id ?? ""} valueWeight="600" />
        <RowDivider />
        <DetailRow label={getString("nomorPesanan")} value={returnRequest.order_increment_id ?? ""} valueWeight="600" />
      </DetailSection>
      <SectionDivider />
      <DetailSection title={getString("produkYangDikembalikan")}>
        {returnRequest.items?.map((item, index) => (
          // Use the index as key, because two items can be the same product.
          <ReturnedProduct key={String(index)} item={item} />
        ))}
      </DetailSection>
      <View style={styles.action}>
        <ButtonOrderDetail title={getString("tanyaKami").toUpperCase()} onPress={YMChatGateway.showFreshchat} />
      </View>
    </ScrollView>
  );
}

/**
 * Reads the store here instead of in the screen, so that a change of the status groups renders
 * this part again and not the whole page.
 */
function Status({ returnRequest }: { returnRequest: ReturnRecord }) {
  // This screen reads the groups but doesn't request them, so they can be undefined.
  const groups = useAppSelector((state) => selectReturnGroupStatus(state).data);
  const { status = "", comments } = returnRequest;
  // `Boolean` is needed around the length: with an empty list, `0 && ...` would give the number 0
  // as a child of `View`, and React Native only accepts text inside a text component. The
  // accessibility label adds the subject, because the visible title alone doesn't say what the
  // button opens.
  return (
    <View style={styles.status}>
      <View style={styles.statusTexts}>
        <TextPrimary color={appColor.Hex.Hex717272}>{getString("submissionStatus")}</TextPrimary>
        <TextPrimary
          fontSize={appDimension.Font.Large}
          fontWeight="600"
          color={ReturnOrderHelper.isClosedStatus(status, groups) ? appColor.Hex.HexE1001E : appColor.Black}
        >
          {ReturnOrderHelper.getStatusName(status, groups)}
        </TextPrimary>
      </View>
      {Boolean(comments?.length) && (
        <TextButtonNormal
          title={getString("lihat").toUpperCase()}
          accessibilityLabel={`${getString("lihat")} ${getString("submissionStatus")}`}
          width={88}
          height={32}
          hitSlop={6}
          colorTitle={appColor.White}
          titleWeight="600"
          onPress={() => NavigationController.navigate(Routes.StatusOrder, { itemCard: returnRequest, isReturn: true })}
        />
      )}
    </View>
  );
}

/**
 * Taking the names from `ReturnStatusEn` makes the `Record` below complete: a status added there
 * without a text here is a type error.
 */
type StatusName = keyof typeof ReturnStatusEn;

/** The Indonesian texts for the status codes in `ReturnStatusEn`. */
const ReturnStatusIn: Record<StatusName, StringKey> = {
  Pending: "returnPending",
  Closed: "returnClosed",
  Approved: "returnApproved",
  Authorized: "returnAuthorized",
  Denied: "returnRejected",
  RejectedItem: "returnRejectedItem",
  ApprovedItem: "returnApprovedItem",
  ReceivedItem: "returnReceivedItem",
  PartiallyAuthorized: "returnPartlyAuthorized",
  ProcessedClosed: "returnProcessedClosed",
  Received: "returnArrived",
  Rejected: "returnRejected",
  Missing: "returnMissing",
};

/**
 * Searches the table backwards, from the code to its name, and then looks up the text for that
 * name. For example, the code stored under `Denied` leads to `returnRejected`, the same text that
 * `Rejected` has. An unknown or missing code gives an empty text, so the row shows its label
 * without a value.
 */
function getStatusText(code?: string): string {
  // `Object.keys` is typed as `string[]`, so the cast restores the names for the two lookups
  // below.
  const names = Object.keys(ReturnStatusEn) as StatusName[];
  const name = names.find((name) => ReturnStatusEn[name] === code);
  return name ? getString(ReturnStatusIn[name]) : "";
}

/**
 * One returned item with its own status, which can differ from the status of the request.
 */
function ReturnedProduct({ item }: { item: ReturnItem }) {
  // Keep this hook above the early return below. Otherwise, an item that gains or loses its
  // product would change the number of hooks between renders.
  const { open } = useOpenProduct();
  // The empty object covers items without extension attributes, because destructuring `undefined`
  // would throw.
  const { product, product_parent_id } = item.extension_attributes ?? {};
  if (!product) return null;
  // `imageUrl` has to follow the spread, or the picture from the summary would win. A tap prefers
  // the parent: with `product_parent_id` 70 and product 72, page 70 opens. Without a parent id,
  // the product's own page opens.
  return (
    <View style={styles.product}>
      <View style={styles.productStatus}>
        <DetailRow label={getString("returnStatus")} value={getStatusText(item.status)} valueWeight="600" />
      </View>
      <OrderProductRow
        // Show the same picture as the list of return requests. The order can contain a different one.
        product={{ ...toProductSummary(product), imageUrl: getProductHelper(product).imageUrl }}
        extra={`${item.qty_requested ?? 0} ${getString("product")}`}
        onPress={() => open(product_parent_id ?? product.id)}
      />
    </View>
  );
}

const { Small, Medium, Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  status: { flexDirection: "row", alignItems: "center", gap: Large },
  statusTexts: { flex: 1, gap: 2 },
  product: { gap: Medium, paddingBottom: Small },
  productStatus: { padding: Small, backgroundColor: appColor.Hex.HexF5F5F5 },
  action: { paddingTop: LargeXX, paddingHorizontal: Large },
});
