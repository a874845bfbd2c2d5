import { NativeModules } from "react-native";
import type { Chat } from "./chat";
import { suppressErrors } from "./suppressErrors";

type ChatModule = {
  setBotId(id: string): void;
  setAuthenticationToken(token: string): void;
  setPayload(payload: { name: string }): void;
  startChatbot(): void;
  closeBot(): void;
};

// The package only exports this native module.
const { YMChat } = NativeModules as { YMChat: ChatModule };

let wasOpened = false;

export const chat: Chat = suppressErrors({
  setBot: (id) => YMChat.setBotId(id),
  setToken: (deviceId) => YMChat.setAuthenticationToken(deviceId),
  setPayload: (payload) => YMChat.setPayload(payload),
  open() {
    YMChat.startChatbot();
    wasOpened = true;
    return true;
  },
  close() {
    // Closing a chat that was never opened could end the application.
    if (wasOpened) YMChat.closeBot();
    // Otherwise the next shopper on this phone would chat under the member's name.
    YMChat.setPayload({ name: "" });
  },
});
