/*
 * Subscribes the chat, the tag manager and the marketing service to the session, so that each
 * learns of a loaded profile and of a sign-out.
 */
import { onSessionEvents } from "../data/sessionEvents";
import { GTMGateway } from "./GTMGateway";
import { InsiderGateway } from "./InsiderGateway";
import { getLastSignInAttempt } from "./signInReports";
import { YMChatGateway } from "./YMChatGateway";

export function connectServicesToSession(): void {
  onSessionEvents({ profileLoaded: YMChatGateway.setUser, signedOut: YMChatGateway.resetUser });
  onSessionEvents({
    // A profile without an id is sent as an empty text, whereas signing out sends null.
    profileLoaded: ({ id }) => GTMGateway.sendUserId(String(id ?? "")),
    signedOut: () => GTMGateway.sendUserId(null),
  });
  onSessionEvents({
    profileLoaded(customer) {
      // Read when the profile arrives, not while subscribing, so that an attempt saved in between
      // is the one reported.
      const { method, userName } = getLastSignInAttempt();
      InsiderGateway.sendLoginEvent(customer, userName, method);
    },
    signedOut: InsiderGateway.sendLogoutEvent,
  });
}
