import { harmless } from "./harmless";
import { recordCall } from "./recordCall";

export type Chat = {
  setBot(id: string): void;
  /** The chat knows its guest by the device's id. */
  setToken(deviceId: string): void;
  setPayload(payload: { name: string }): void;
  open(): void;
  close(): void;
};

export const chat: Chat = harmless({
  setBot: (id) => recordCall("chat", "setBot", id),
  setToken: () => recordCall("chat", "setToken"),
  setPayload: (payload) => recordCall("chat", "setPayload", payload),
  open: () => recordCall("chat", "open"),
  close: () => recordCall("chat", "close"),
});
