import { ActivityIndicator, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Layer } from "./Layer";

type Props = {
  loading: boolean;
  /** Lies over its parent only, and lets touches through. */
  notFull?: boolean;
};

export function Loading({ loading, notFull = false }: Props) {
  if (!loading) return null;
  if (notFull) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.layer]} pointerEvents="none">
        <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} />
      </View>
    );
  }
  return (
    <Layer>
      <View style={[styles.layer, styles.backdrop]}>
        <View style={styles.box}>
          <ActivityIndicator size="small" color={appColor.White} />
          <TextPrimary color={appColor.White} style={styles.text}>
            {getString("loadingText")}
          </TextPrimary>
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: "center", justifyContent: "center" },
  backdrop: { flex: 1, backgroundColor: appColor.Backdrop },
  box: {
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    padding: appDimension.Spacing.LargeXX,
    borderRadius: 16,
    backgroundColor: appColor.Black,
  },
  text: { textAlign: "center" },
});
