/*
 * Draws the common frame of a checkout section, with the title and an optional action in one row
 * and the section's content below.
 */
import type { ReactNode } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../../components/base/Heading";

/**
 * The action sits at the far end of the title's row. Without a titleWeight, the title is drawn
 * with 600.
 */
type Props = {
  title: string;
  titleWeight?: TextStyle["fontWeight"];
  action?: ReactNode;
  children: ReactNode;
};

/** A white card with a title, for one section of the checkout. */
export const ChildContainerView = ({ title, titleWeight = "600", action, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Heading fontSize={appDimension.Font.Medium} fontWeight={titleWeight}>
        {title}
      </Heading>
      {action}
    </View>
    {children}
  </View>
);

/**
 * Because the head may wrap, a long title moves the action to the next line instead of squeezing
 * it.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: appColor.White },
  head: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: 8 },
});
