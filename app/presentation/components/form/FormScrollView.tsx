import type { ComponentProps } from "react";
import { ScrollView } from "react-native";

/** A page with fields: a field that the keyboard would cover moves above it, and buttons work while it is open. */
export const FormScrollView = (props: ComponentProps<typeof ScrollView>) => (
  <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
);
