import { useAppSelector } from "../../../data/store";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

/** Returns undefined for guests, and after signing in until the profile is loaded. */
export const useMemberId = (): number | undefined =>
  // The id isn't part of the Redux state, but the state always changes after the id.
  useAppSelector(() => Number(CustomerHelper.userId()) || undefined);
