import { StyleSheet, View } from "react-native";
import { clipboard } from "../../../platform/clipboard";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { AlertMessage } from "../../components/feedback/AlertMessage";

type Props = {
  code: string;
  separator: string;
};

/** Shows the code in capitals, but copies it as the back end sent it. */
export function VoucherCode({ code, separator }: Props) {
  const copy = async () => {
    await clipboard.write(code);
    AlertMessage.showSuccessMessage(`${getString("couponCopied")} ${code}`);
  };
  return (
    <View style={styles.row}>
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" textTransform="uppercase" style={styles.code}>
        {getString("code") + separator + code}
      </TextPrimary>
      <Touchable accessibilityLabel={`${getString("copyCode")} ${code}`} style={styles.button} onPress={copy}>
        <TextPrimary fontWeight="600" textTransform="uppercase">
          {getString("copyCode")}
        </TextPrimary>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: appDimension.Spacing.Small,
  },
  code: { flexShrink: 1 },
  button: {
    minWidth: 124,
    minHeight: 36,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appColor.Hex.Hex252F38,
    alignItems: "center",
    justifyContent: "center",
  },
});
