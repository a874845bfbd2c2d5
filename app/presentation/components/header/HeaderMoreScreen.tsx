import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";

/** Keeps the right end of a header free. */
export const HeaderMoreScreen = () => <View style={styles.space} />;

const styles = StyleSheet.create({ space: { flexDirection: "row", marginRight: appDimension.Spacing.Large } });
