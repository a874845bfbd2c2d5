import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { sendRequest } from "../../../data/sendRequest";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import { getFullName } from "../../../domain/member/address";
import { summarizeOrderItem } from "../../../domain/order/productSummary";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { selectCustomer } from "../../../state/customer";
import { addProductReviews } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FormScrollView } from "../../components/form/FormScrollView";
import { SubmitButton } from "../../components/form/SubmitButton";
import { SwitchField } from "../../components/form/SwitchField";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";
import { OrderProductRow } from "../../components/product/OrderProductRow";
import { createReview, getReviewedProductId, maskName, type ReviewFormValues } from "./reviewRules";
import { StarRatingField } from "./StarRatingField";

export function ReviewProductScreen({ navigation, route: { params } }: ScreenProps<"ReviewProduct">) {
  const { product: orderItem, entity_id: orderId, onPress: onResponse } = params;
  const member = useAppSelector(selectCustomer).data;
  const name = getFullName(member ?? {});
  const greeting = `Hai ${name}, ${getString("contentReview")}`;
  useEffect(() => GTMGateway.sendScreenViewEvent("ReviewProductScreen"), []);

  const sendReview = async (...review: Parameters<typeof addProductReviews>) => {
    await sendRequest(addProductReviews, ...review);
    // Unlike `success`, this is also called after the shopper has left the screen.
    onResponse?.(true);
  };
  const { send, isBusy } = useSend(sendReview, {
    success() {
      const thanks = [getString("beforeReviewSuccess"), name, getString("afterReviewSuccess")];
      AlertMessage.showSuccessMessage(thanks.filter(Boolean).join(" "), { rightText: "" });
      // Use this screen's own navigation, because the shopper may be in another tab by now.
      navigation.goBack();
    },
    error({ message }) {
      DropDownHolder.showErrorAlert(message);
      onResponse?.(false);
    },
  });
  const form = useShopForm({
    values: { stars: 1, content: "", isAnonymous: false } satisfies ReviewFormValues,
    optional: ["content"],
    send(review) {
      const productId = getReviewedProductId(orderItem);
      InsiderGateway.sendReviewOrderEvent(review.stars, productId, orderItem);
      send(productId, createReview(review, productId, orderId, member));
    },
    isBusy,
  });

  return (
    <View style={styles.screen}>
      <FormScrollView showsVerticalScrollIndicator={false} style={styles.page}>
        <View style={styles.product}>
          <OrderProductRow isSmall product={summarizeOrderItem(orderItem)} />
        </View>
        <View style={styles.review}>
          <Heading textAlign="center">{getString("memuaskan")}</Heading>
          <StarRatingField form={form} name="stars" />
          <TextPrimary style={styles.greeting}>{greeting}</TextPrimary>
          <TextField form={form} name="content" label={getString("placeholderReview")} maxLength={255} />
        </View>
        <View style={styles.band}>
          <SwitchField
            form={form}
            name="isAnonymous"
            label={`${getString("kirimSebagai")} ${maskName(member?.firstname)}`}
          />
        </View>
      </FormScrollView>
      <View style={styles.foot}>
        <SubmitButton form={form} title={getString("kirim").toUpperCase()} height={42} />
      </View>
    </View>
  );
}

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  page: { flex: 1 },
  product: { padding: Spacing.Large, borderBottomWidth: 1, borderColor: appColor.Hex.HexEBEBEB },
  review: { gap: Spacing.Medium, padding: Spacing.Large },
  greeting: { textAlign: "center", lineHeight: 20 },
  band: {
    marginTop: Spacing.Large,
    padding: Spacing.Large,
    borderTopWidth: 8,
    borderColor: appColor.Hex.HexF7F7F7,
  },
  foot: { paddingHorizontal: 24, paddingTop: Spacing.Medium, paddingBottom: 12 + DeviceHelper.bottomSpace() },
});
