import { useSyncExternalStore } from "react";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

/** Whether a member is signed in. The component is drawn again when that changes. */
export const useSignedIn = () => useSyncExternalStore(CustomerHelper.onSignedInChange, CustomerHelper.isSignedIn);
