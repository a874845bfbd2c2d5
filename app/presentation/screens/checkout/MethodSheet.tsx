/*
 * Lists the payment methods by section in a bottom sheet and reports the one that is tapped. The
 * sheet keeps neither the choice nor its own visibility: the parent passes the chosen method in
 * and mounts the sheet only while it should be open.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import type { PaymentMethod, PaymentSection } from "../../../domain/payment/paymentMethods";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { getWindowHeight } from "../../components/base/windowSize";
import { BottomSheet } from "../../components/feedback/BottomSheet";
import { isSameMethod } from "./checkoutRules";

/**
 * A tap on a method calls onChoose but not onClose, so the parent must close the sheet itself if a
 * choice should end it.
 */
type Props = {
  sections: readonly PaymentSection[];
  chosen?: PaymentMethod;
  onChoose: (method: PaymentMethod) => void;
  onClose: () => void;
};

/**
 * The titles serve as React keys. They must therefore be unique, those of the sections within the
 * list and those of the methods within their section.
 */
export const MethodSheet = ({ sections, chosen, onChoose, onClose }: Props) => (
  <BottomSheet title={getString("paymentMethod2")} onClose={onClose} onPressHead={onClose}>
    <ScrollView accessibilityRole="radiogroup" style={styles.list} contentContainerStyle={styles.content}>
      {sections.map(({ sectionTitle, sectionData }) => (
        <View key={sectionTitle}>
          <TextPrimary accessibilityRole="header" fontWeight="700" style={styles.title}>
            {sectionTitle}
          </TextPrimary>
          {sectionData.map((method) => (
            <Touchable
              key={method.title}
              accessibilityRole="radio"
              accessibilityLabel={method.title}
              aria-checked={isSameMethod(method, chosen)}
              style={[styles.method, isSameMethod(method, chosen) && styles.chosen]}
              onPress={() => onChoose(method)}
            >
              <TextPrimary fontWeight="600">{method.title}</TextPrimary>
              {Boolean(method.notify) && <TextPrimary color={appColor.Hex.Hex777777}>{method.notify}</TextPrimary>}
            </Touchable>
          ))}
        </View>
      ))}
    </ScrollView>
  </BottomSheet>
);

/**
 * The maximum height is calculated once, when the module is loaded. With a window height of 800,
 * the list grows to 520 and then scrolls. The chosen style changes only the colour of the border
 * and not its width, so the rows don't move when the choice changes.
 */
const styles = StyleSheet.create({
  list: { maxHeight: getWindowHeight() * 0.65 },
  content: { paddingHorizontal: 16, paddingBottom: 24, gap: 16 },
  title: { marginBottom: 8 },
  method: {
    minHeight: 48,
    justifyContent: "center",
    paddingHorizontal: 12,
    paddingVertical: 8,
    marginBottom: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: appColor.Hex.HexE5E5E5,
  },
  chosen: { borderColor: appColor.Black },
});
