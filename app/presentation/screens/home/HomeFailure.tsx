import { StyleSheet, View } from "react-native";
import { BlackButton } from "../../components/BlackButton";
import { TextPrimary } from "../../components/TextPrimary";
import { appDimension } from "../../theme/appDimension";
import { getString } from "../../theme/getString";

/** Stands where the home page would, when there is none from an earlier visit either. */
export const HomeFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.view}>
    <TextPrimary fontSize={appDimension.Font.Medium} style={styles.text}>
      {getString("pageNotLoaded")}
    </TextPrimary>
    <BlackButton title={getString("tryAgain")} height={44} borderRadius={22} style={styles.button} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: "center", justifyContent: "center", gap: 20, paddingHorizontal: 48 },
  text: { textAlign: "center" },
  button: { paddingHorizontal: 32 },
});
