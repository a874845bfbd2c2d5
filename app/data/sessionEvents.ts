import type { Customer } from "../domain/member/memberRecords";

/** What the services that follow the member are told. */
export type SessionReactions = {
  /** At start-up with a member who is still signed in, and after each sign-in and change of the account. */
  profileLoaded?: (customer: Customer) => void;
  signedOut?: () => void;
};

const listeners: SessionReactions[] = [];

/** For code above the data layer. The listeners are called in the order in which they came. */
export function onSessionEvents(listener: SessionReactions): void {
  listeners.push(listener);
}

export const sessionEvents = {
  profileLoaded: (customer: Customer) => tell((listener) => listener.profileLoaded?.(customer)),
  signedOut: () => tell((listener) => listener.signedOut?.()),
};

/** A service that fails or is blocked must not keep anybody from signing in or out. */
function tell(event: (listener: SessionReactions) => void): void {
  for (const listener of listeners) {
    try {
      event(listener);
    } catch (error) {
      console.warn(error);
    }
  }
}
