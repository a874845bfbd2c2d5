import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

/** Lets advertisements on Facebook open screens of the application. */
export type FacebookAppLink = {
  initializeSDK(): void;
  /** Returns the link of the advertisement that made the shopper install the application. */
  fetchUrl(): Promise<string | null | undefined>;
};

export const FacebookAppLink: FacebookAppLink = suppressErrors({
  initializeSDK: () => recordUnsentCall("FacebookAppLink", "initializeSDK"),
  fetchUrl: async () => null,
});
