import { Pressable, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { ModalLayer } from "../feedback/ModalLayer";
import { Barcode } from "./Barcode";

type Props = { visible: boolean; cardNumber: string; onDismiss: () => void };

export const BarCodeModal = ({ visible, cardNumber, onDismiss }: Props) => (
  <ModalLayer name={getString("barcode")} isOpen={visible} animationType="slide" onClose={onDismiss}>
    <Pressable accessibilityRole="button" tabIndex={-1} style={styles.backdrop} onPress={onDismiss}>
      <View style={styles.panel}>
        <TextPrimary style={styles.text}>{getString("showBarcodeForCashier")}</TextPrimary>
        <Barcode value={cardNumber} height={56} />
      </View>
    </Pressable>
  </ModalLayer>
);

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Backdrop,
  },
  panel: {
    alignSelf: "stretch",
    marginHorizontal: 10,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: 10,
    backgroundColor: appColor.White,
  },
  text: { marginVertical: 10, textAlign: "center" },
});
