import type { Customer } from "../domain/member/memberRecords";

/** What the services that follow the member are told. */
export type SessionEventHandlers = {
  /** At start-up with a member who is still signed in, and after each sign-in and change of the account. */
  profileLoaded?: (customer: Customer) => void;
  signedOut?: () => void;
};

const listeners: SessionEventHandlers[] = [];

/** For code above the data layer. The listeners are called in the order in which they came. */
export function onSessionEvents(listener: SessionEventHandlers): void {
  listeners.push(listener);
}

export const sessionEvents = {
  profileLoaded: (customer: Customer) => notifyListeners((listener) => listener.profileLoaded?.(customer)),
  signedOut: () => notifyListeners((listener) => listener.signedOut?.()),
};

/** A service that fails or is blocked must not keep anybody from signing in or out. */
function notifyListeners(event: (listener: SessionEventHandlers) => void): void {
  for (const listener of listeners) {
    try {
      event(listener);
    } catch (error) {
      console.warn(error);
    }
  }
}
