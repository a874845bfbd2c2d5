import { StyleSheet, View } from "react-native";
import { appColor } from "../presentation/theme/appColor";

/** An empty page under its header, for routes whose screen is still to come. */
export const LaterScreen = () => <View style={styles.page} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appColor.White } });
