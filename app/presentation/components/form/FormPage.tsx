import type { ReactNode } from "react";
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from "react-native";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getContentWidth } from "../base/windowSize";
import { closeOnDrag } from "./closeOnDrag";

type Props = {
  children: ReactNode;
  /** The button that sends the form. */
  footer: ReactNode;
};

/** The width of all that stands on such a page. */
export const FORM_WIDTH = getContentWidth();

/** A page with a form: the fields scroll, and the button stays in sight at the lower edge, above the keyboard. */
export const FormPage = ({ children, footer }: Props) => (
  <KeyboardAvoidingView
    style={styles.screen}
    behavior={Platform.OS === "ios" ? "padding" : undefined}
    keyboardVerticalOffset={100}
  >
    <ScrollView
      keyboardDismissMode={closeOnDrag}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.fields}
    >
      {children}
    </ScrollView>
    <View style={styles.footer}>{footer}</View>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  fields: { alignItems: "center", paddingTop: appDimension.Spacing.Small, paddingBottom: 32 },
  footer: {
    alignItems: "center",
    paddingTop: appDimension.Spacing.Medium,
    paddingBottom: appDimension.Spacing.Medium + DeviceHelper.bottomSpace(),
    borderTopWidth: 1,
    borderTopColor: appColor.Hex.HexF3F3F3,
  },
});
