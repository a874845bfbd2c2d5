import { useAppSelector } from "../../../data/store";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

/** Returns undefined for guests, and after signing in until the profile is loaded. */
export const useMemberId = (): number | undefined =>
  // The id isn't in the Redux state. The selector still notices a new id, because the state always changes afterwards.
  useAppSelector(() => Number(CustomerHelper.userId()) || undefined);
