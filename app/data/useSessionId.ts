import { useSyncExternalStore } from "react";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { SessionListener } from "../domain/member/SessionListener";

/**
 * Returns an id that changes with each sign-in and sign-out. Returns undefined until the application knows whether a
 * member is signed in.
 */
export const useSessionId = (): string | undefined =>
  useSyncExternalStore(CustomerHelper.onSignedInChange, () => SessionListener.getInstance().sessionId);
