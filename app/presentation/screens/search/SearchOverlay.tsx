import { useFocusEffect } from "@react-navigation/native";
import { type ReactNode, useCallback } from "react";
import { Keyboard, Platform, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { backButton } from "../../../platform/backButton";
import { NavigationController } from "../../../routing/NavigationController";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { dismissKeyboardOnDrag } from "../../components/form/dismissKeyboardOnDrag";

/** A panel below the search field. The Escape key or a tap outside the panel closes the search. */
export function SearchOverlay({ children }: { children: ReactNode }) {
  useFocusEffect(useCallback(() => backButton.onEscapeKey(NavigationController.goBack), []));
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dismissKeyboardOnDrag}
      // In browsers, only a finger that scrolls the suggestions closes the keyboard, which can cover the last ones.
      onResponderGrant={Platform.OS === "web" ? Keyboard.dismiss : undefined}
      style={styles.backdrop}
      contentContainerStyle={styles.content}
    >
      <View style={styles.panel}>{children}</View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={getString("tutup")}
        tabIndex={-1}
        style={styles.outside}
        onPress={NavigationController.goBack}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: "#000000BB" },
  content: { flexGrow: 1 },
  panel: { backgroundColor: appColor.White },
  outside: { flex: 1, minHeight: 48 },
});
