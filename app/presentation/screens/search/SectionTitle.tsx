import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../../components/base/Heading";

export const SectionTitle = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.line}>
    <Heading fontSize={appDimension.Font.Medium}>{title}</Heading>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: appDimension.Spacing.Large,
  },
});
