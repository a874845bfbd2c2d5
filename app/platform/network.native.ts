import NetInfo from "@react-native-community/netinfo";
import type { Network } from "./network";

export const network: Network = {
  onChange: (listener) => NetInfo.addEventListener((state) => listener(state.isConnected === true)),
  isOffline: async () => (await NetInfo.fetch()).isConnected === false,
};
