import { memo } from "react";
import { LayoutAnimation, StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { useRestorableState } from "../../../data/useRestorableState";
import { selectStoreConfig } from "../../../state/general";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ExpandableHeader } from "./ExpandableHeader";

export const DeliveryAndPaymentInfo = memo(function DeliveryAndPaymentInfo() {
  const [isExpanded, setExpanded] = useRestorableState("deliveryNotes", false);
  const notes = useAppSelector((state) => selectStoreConfig(state).data?.[0]?.extension_attributes);
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setExpanded(!isExpanded);
  };
  return (
    <View style={styles.section}>
      <ExpandableHeader title={getString("shipping")} isExpanded={isExpanded} onPress={toggle} />
      {isExpanded && (
        <View style={styles.notes}>
          <InfoRow title={getString("delivery")} text={notes?.pdp_delivery_information} />
          <InfoRow title={getString("payment")} text={notes?.pdp_payment_information} />
        </View>
      )}
    </View>
  );
});

const InfoRow = ({ title, text }: { title: string; text?: string }) => (
  <View style={styles.note}>
    <TextPrimary fontSize={appDimension.Font.SmallX} fontWeight="600" style={styles.title}>
      {title}
    </TextPrimary>
    <TextPrimary fontSize={appDimension.Font.SmallX} style={styles.text}>
      {text}
    </TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: appDimension.Spacing.Small },
  notes: { gap: appDimension.Spacing.Medium, paddingHorizontal: 16, paddingBottom: appDimension.Spacing.Large },
  note: { flexDirection: "row" },
  title: { width: 100 },
  text: { flex: 1, lineHeight: 20, color: appColor.Hex.Hex535353 },
});
