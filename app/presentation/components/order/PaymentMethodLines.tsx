import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";

/** The back end sends the payment method as HTML, with details in brackets. */
export const PaymentMethodLines = ({ title }: { title: string }) => (
  <View style={styles.lines}>
    {title.split(/<br\s*\/?>/).map((part, _place, parts) => (
      <TextPrimary key={part} fontSize={appDimension.Font.SmallX} style={styles.text}>
        {parts.length > 1 ? part.trim().replace(/\s*\(/, "\n(") : part.trim()}
      </TextPrimary>
    ))}
  </View>
);

const styles = StyleSheet.create({ lines: { flexShrink: 1 }, text: { textAlign: "right" } });
