import { ActivityIndicator, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { Layer } from "./Layer";

type Props = {
  loading: boolean;
  /** Lets touches through. */
  notFull?: boolean;
  /** Also holds Back and the tabs: only for an order or a payment on its way. */
  isLocking?: boolean;
};

/** The sign of a wait. It lies over its parent, usually the page, whose header and tabs go on working. */
export function Loading({ loading, notFull = false, isLocking = false }: Props) {
  if (!loading) return null;
  if (notFull) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.layer]} pointerEvents="none">
        <ActivityIndicator size="large" color={appColor.Hex.HexA1A1A1} />
      </View>
    );
  }
  const sign = (
    <View style={[StyleSheet.absoluteFill, styles.layer, styles.backdrop]}>
      <View style={styles.box}>
        <ActivityIndicator size="small" color={appColor.White} />
        <TextPrimary color={appColor.White} style={styles.text}>
          {getString("loadingText")}
        </TextPrimary>
      </View>
    </View>
  );
  return isLocking ? <Layer name={getString("loadingText")}>{sign}</Layer> : sign;
}

const styles = StyleSheet.create({
  layer: { alignItems: "center", justifyContent: "center" },
  backdrop: { zIndex: 1, backgroundColor: appColor.Backdrop },
  box: {
    alignItems: "center",
    gap: appDimension.Spacing.Medium,
    padding: appDimension.Spacing.LargeXX,
    borderRadius: 16,
    backgroundColor: appColor.Black,
  },
  text: { textAlign: "center" },
});
