import { recordServiceCall } from "./recordServiceCall";
import { suppressErrors } from "./suppressErrors";

export type Chat = {
  setBot(id: string): void;
  setToken(deviceId: string): void;
  setPayload(payload: { name: string }): void;
  /** Returns whether the chat has opened. */
  open(): boolean;
  close(): void;
};

export const chat: Chat = suppressErrors({
  setBot: (id) => recordServiceCall("chat", "setBot", id),
  setToken: () => recordServiceCall("chat", "setToken"),
  setPayload: (payload) => recordServiceCall("chat", "setPayload", payload),
  open() {
    recordServiceCall("chat", "open");
    return false;
  },
  close: () => recordServiceCall("chat", "close"),
});
