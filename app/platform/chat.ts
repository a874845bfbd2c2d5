import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export type Chat = {
  setBot(id: string): void;
  setToken(deviceId: string): void;
  setPayload(payload: { name: string }): void;
  open(): boolean;
  close(): void;
};

export const chat: Chat = suppressErrors({
  setBot: (id) => recordUnsentCall("chat", "setBot", id),
  setToken: () => recordUnsentCall("chat", "setToken"),
  setPayload: (payload) => recordUnsentCall("chat", "setPayload", payload),
  open() {
    recordUnsentCall("chat", "open");
    return false;
  },
  close: () => recordUnsentCall("chat", "close"),
});
