import { useSyncExternalStore } from "react";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

export const useSignedIn = () => useSyncExternalStore(CustomerHelper.onSignedInChange, CustomerHelper.isSignedIn);
