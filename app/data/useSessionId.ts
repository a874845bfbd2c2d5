import { useSyncExternalStore } from "react";
import { CustomerHelper } from "../domain/member/CustomerHelper";
import { SessionListener } from "../domain/member/SessionListener";

/** Names who is there: another text after each sign-in and sign-out, and nothing until the start has found it out. */
export const useSessionId = (): string | undefined =>
  useSyncExternalStore(CustomerHelper.onSignedInChange, () => SessionListener.getInstance().sessionId);
