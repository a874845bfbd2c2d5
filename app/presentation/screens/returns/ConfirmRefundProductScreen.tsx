import { ScrollView, StyleSheet, View } from "react-native";
import { ReturnOrderHelper } from "../../../domain/order/ReturnOrderHelper";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { TextPrimary } from "../../components/base/TextPrimary";
import { useSignedIn } from "../../components/base/useSignedIn";
import { AutoFocusHeading } from "../../components/feedback/AutoFocusHeading";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";
import { useIgnoreEarlyTaps } from "../../components/feedback/useIgnoreEarlyTaps";
import { DetailRow, DetailSection, RowDivider, SectionDivider } from "../../components/order/OrderParts";
import { OrderProductRow } from "../../components/product/OrderProductRow";
import { getReturnedProducts } from "./getReturnedProducts";

/** Shown after the back end has received the return request. */
export function ConfirmRefundProductScreen({ route }: ScreenProps<"ConfirmRefundProduct">) {
  const { itemCard: order, returnForm } = route.params;
  useIgnoreEarlyTaps();
  const canTrackReturn = useSignedIn() && Boolean(order.customer_id);

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.success}>
          <appImage.Icons.iconSuccessSVG width={64} height={64} />
          <AutoFocusHeading fontSize={appDimension.Font.LargeX} fontWeight="700" textAlign="center">
            {getString("returnSent").toUpperCase()}
          </AutoFocusHeading>
          <TextPrimary fontSize={appDimension.Font.Medium} textAlign="center">
            {getReturnNextStepText(canTrackReturn, returnForm.increment_id)}
          </TextPrimary>
        </View>
        <SectionDivider />
        <DetailSection>
          {returnForm.increment_id ? (
            <>
              <DetailRow label={getString("nomorPengajuan")} value={returnForm.increment_id} valueWeight="700" />
              <RowDivider />
              <DetailRow
                label={getString("tanggalPengajuan")}
                value={new ReturnOrderHelper(returnForm).date.toUpperCase()}
              />
            </>
          ) : (
            <DetailRow label={getString("nomorPesanan")} value={order.increment_id ?? ""} valueWeight="700" />
          )}
          <RowDivider />
          <DetailRow label={getString("penyelesaianMasalah")} value={getString("returnRefund")} />
        </DetailSection>
        <SectionDivider />
        <DetailSection title={getString("returnedProduct")}>
          {getReturnedProducts(returnForm, order).map(({ product, quantity }, index) => (
            // Use the index as key, because a product can be listed twice, with different reasons.
            <OrderProductRow key={String(index)} product={product} extra={`${quantity} ${getString("product")}`} />
          ))}
        </DetailSection>
      </ScrollView>
      {canTrackReturn && (
        <View style={styles.bar}>
          <BlackButton
            title={getString("returnedProductDetail").toUpperCase()}
            height={44}
            onPress={() => NavigationController.navigate(Routes.ReturnOrderListing)}
          />
        </View>
      )}
    </View>
  );
}

function getReturnNextStepText(canTrackReturn: boolean, returnNumber?: string) {
  if (canTrackReturn) return getString("followReturn", { place: getString("productReturns") });
  return getString(returnNumber ? "saveTransaction" : "returnReceived");
}

const { Medium, Large, HugeX } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  success: { alignItems: "center", gap: Medium, paddingHorizontal: Large, paddingVertical: HugeX },
  bar: { ...bottomPanelStyle, padding: Large, paddingBottom: Large + DeviceHelper.bottomSpace() },
});
