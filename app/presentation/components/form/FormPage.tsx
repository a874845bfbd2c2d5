import type { ReactNode } from "react";
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from "react-native";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { dismissKeyboardOnDrag } from "./dismissKeyboardOnDrag";

type Props = {
  children: ReactNode;
  footer: ReactNode;
};

/** A screen with a form. The fields scroll, and the submit button stays visible above the keyboard. */
export const FormPage = ({ children, footer }: Props) => (
  <KeyboardAvoidingView
    style={styles.screen}
    behavior={Platform.OS === "ios" ? "padding" : undefined}
    keyboardVerticalOffset={MAX_IPHONE_HEADER_HEIGHT}
  >
    <ScrollView
      keyboardDismissMode={dismissKeyboardOnDrag}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.fields}
    >
      {children}
    </ScrollView>
    <View style={styles.footer}>{footer}</View>
  </KeyboardAvoidingView>
);

const MAX_IPHONE_HEADER_HEIGHT = 100;
const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  fields: { paddingHorizontal: Large, paddingTop: Small, paddingBottom: 32 },
  footer: {
    paddingHorizontal: Large,
    paddingTop: Medium,
    paddingBottom: Medium + DeviceHelper.bottomSpace(),
    borderTopWidth: 1,
    borderTopColor: appColor.Hex.HexF3F3F3,
  },
});
