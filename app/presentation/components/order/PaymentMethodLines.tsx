import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";

/** Shows "Transfer<br/>BCA (manual)" on three lines. A title without <br/> stays on one line. */
export function PaymentMethodLines({ title }: { title: string }) {
  const lines = title.split(/<br\s*\/?>/).map((line) => line.trim());
  const hasSeveralLines = lines.length > 1;
  return (
    <View style={styles.lines}>
      {lines.map((line) => (
        <TextPrimary key={line} fontSize={appDimension.Font.SmallX} style={styles.text}>
          {hasSeveralLines ? breakLineBeforeParenthesis(line) : line}
        </TextPrimary>
      ))}
    </View>
  );
}

const breakLineBeforeParenthesis = (line: string) => line.replace(/\s*\(/, "\n(");

const styles = StyleSheet.create({ lines: { flexShrink: 1 }, text: { textAlign: "right" } });
