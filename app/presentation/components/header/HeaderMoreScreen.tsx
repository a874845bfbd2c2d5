import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";

/** Shows nothing, but keeps the right end of the header free. */
export const HeaderMoreScreen = () => <View style={styles.space} />;

const styles = StyleSheet.create({ space: { flexDirection: "row", marginRight: appDimension.Spacing.Large } });
