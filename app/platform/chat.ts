import { recordCall } from "./recordCall";
import { suppressErrors } from "./suppressErrors";

export type Chat = {
  setBot(id: string): void;
  setToken(deviceId: string): void;
  setPayload(payload: { name: string }): void;
  open(): boolean;
  close(): void;
};

export const chat: Chat = suppressErrors({
  setBot: (id) => recordCall("chat", "setBot", id),
  setToken: () => recordCall("chat", "setToken"),
  setPayload: (payload) => recordCall("chat", "setPayload", payload),
  open() {
    recordCall("chat", "open");
    return false;
  },
  close: () => recordCall("chat", "close"),
});
