import { useSyncExternalStore } from "react";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

/** Renders the component again when a member signs in or out. */
export const useSignedIn = () => useSyncExternalStore(CustomerHelper.onSignedInChange, CustomerHelper.isSignedIn);
