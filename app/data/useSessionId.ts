import { useSyncExternalStore } from "react";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { SessionListener } from "../domain/member/SessionListener";

/**
 * Changes with each sign-in and sign-out. Undefined until the app launch has found out whether a member is signed in.
 */
export const useSessionId = (): string | undefined =>
  useSyncExternalStore(CustomerHelper.onSignedInChange, () => SessionListener.getInstance().sessionId);
