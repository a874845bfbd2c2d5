import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../../data/useLoad";
import { getNestedText } from "../../../../domain/catalog/getNestedText";
import { Utilities } from "../../../../gateway/Utilities";
import { getCmsBlock } from "../../../../state/cms";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { ChildContainerView } from "../ChildContainerView";

/** Shows the delivery time that the shop's editors have published, or else a default text. */
export function CheckoutDeliveryView() {
  const block = useLoad(getCmsBlock, "mobile_app_shipping_information").data;
  const text = Utilities.convertHtmlToString(getNestedText(block)).trim();
  return (
    <ChildContainerView title={getString("delivery")}>
      <View style={styles.box}>
        <TextPrimary fontWeight="600">{getString("directDelivery")}</TextPrimary>
        <TextPrimary style={styles.text}>{text || getString("dateDelivery")}</TextPrimary>
      </View>
    </ChildContainerView>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: appDimension.Spacing.Tiny,
    padding: appDimension.Spacing.Medium,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    borderRadius: 12,
  },
  text: { lineHeight: 18 },
});
