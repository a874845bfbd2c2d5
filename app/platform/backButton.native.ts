import { BackHandler } from "react-native";
import type { BackButton } from "./backButton";

export const backButton: BackButton = {
  onPress(handle) {
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
      const result = handle();
      if (result === "leave") BackHandler.exitApp();
      return result !== false;
    });
    return () => subscription.remove();
  },
  onEscapeKey: () => () => {},
};
