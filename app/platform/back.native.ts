import { BackHandler } from "react-native";
import type { Back } from "./back";

export const back: Back = {
  onBack(handle) {
    const subscription = BackHandler.addEventListener("hardwareBackPress", handle);
    return () => subscription.remove();
  },
};
