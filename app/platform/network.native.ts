import NetInfo from "@react-native-community/netinfo";
import type { Network } from "./network";

export const network: Network = {
  onChange: (report) => NetInfo.addEventListener((state) => report(state.isConnected === true)),
  isLost: async () => (await NetInfo.fetch()).isConnected === false,
};
