/*
 * Subscribes the chat, the tag manager and the marketing service to the session's events; a
 * profile that loads before this call isn't reported by it.
 */
import { onSessionEvents } from "../data/sessionEvents";
import { GTMGateway } from "./GTMGateway";
import { InsiderGateway } from "./InsiderGateway";
import { lastSignIn } from "./signInReports";
import { YMChatGateway } from "./YMChatGateway";

/** From then on the outside services know who the shopper is. */
export function followSession(): void {
  // Both handlers are arrow functions that don't use `this`, so they can be handed over without
  // their object.
  onSessionEvents({ profileLoaded: YMChatGateway.setUser, signedOut: YMChatGateway.resetUser });
  onSessionEvents({
    profileLoaded: ({ id }) => GTMGateway.sendUserId(String(id ?? "")),
    signedOut: GTMGateway.sendUserId,
  });
  onSessionEvents({
    profileLoaded(customer) {
      // Looked up for each loaded profile, so that the latest sign-in is reported rather than the
      // one known at subscription.
      const { kind, userName } = lastSignIn();
      InsiderGateway.sendLoginEvent(customer, userName, kind);
    },
    signedOut: InsiderGateway.sendLogoutEvent,
  });
}
