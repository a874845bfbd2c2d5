import type { ComponentProps } from "react";
import { ScrollView } from "react-native";

/** Scrolls the focused field above the keyboard. Buttons work while the keyboard is open. */
export const FormScrollView = (props: ComponentProps<typeof ScrollView>) => (
  <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
);
