/*
 * Connects the shopper to the support chat: the configuration supplies the bot, the device id
 * serves as the token, and the member's profile gives the name shown to the service.
 */
import { MEMORY_GATEWAY } from "../config/storageKeys";
import type { Customer } from "../domain/member/memberRecords";
import { getAppConfig } from "../gateway/AppConfig";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { appEvents } from "../platform/appEvents";
import { chat } from "../platform/chat";
import { getString } from "../theme/getString";

export const YMChatGateway = {
  setUp: (): void => chat.setBot(getAppConfig().botId),

  showFreshchat(): void {
    // Without a stored device id the token is an empty text.
    chat.setToken(MemoryGateway.get(MEMORY_GATEWAY.DEVICE_ID) ?? "");
    // A falsy answer means that no chat has opened, so the shopper gets a message instead.
    if (!chat.open()) appEvents.emit("failure", getString("chatUnavailable"));
  },

  /** The name contains no space, because the chat service's reports identify members by this spelling. */
  setUser: ({ firstname = "", lastname = "" }: Partial<Customer>): void =>
    chat.setPayload({ name: firstname + lastname }),

  resetUser: (): void => chat.close(),
};
