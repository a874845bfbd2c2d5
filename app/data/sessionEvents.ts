import type { Customer } from "../domain/member/memberRecords";

type SessionEventListener = {
  /** Called at app launch if a member is signed in, after each sign-in, and after the member has edited the profile. */
  profileLoaded?: (customer: Customer) => void;
  signedOut?: () => void;
};

const listeners: SessionEventListener[] = [];

export function onSessionEvents(listener: SessionEventListener): void {
  listeners.push(listener);
}

export const sessionEvents = {
  profileLoaded: (customer: Customer) => notifySessionListeners((listener) => listener.profileLoaded?.(customer)),
  signedOut: () => notifySessionListeners((listener) => listener.signedOut?.()),
};

/** Catches errors, because a service that fails or is blocked must not prevent a sign-in or sign-out. */
function notifySessionListeners(notify: (listener: SessionEventListener) => void): void {
  for (const listener of listeners) {
    try {
      notify(listener);
    } catch (error) {
      console.warn(error);
    }
  }
}
