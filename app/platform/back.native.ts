import { BackHandler } from "react-native";
import type { Back } from "./back";

export const back: Back = {
  onBack(handle) {
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
      const answer = handle();
      if (answer === "leave") BackHandler.exitApp();
      return answer !== false;
    });
    return () => subscription.remove();
  },
  onEscape: () => () => {},
};
