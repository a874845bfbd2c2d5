import { useAppSelector } from "../../../data/store";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

/** Returns undefined for guests, and for members until their profile has loaded. */
export const useMemberId = (): number | undefined =>
  // The id isn't in the Redux state. But each change of the id is followed by a change of the state, so the selector
  // runs again.
  useAppSelector(() => Number(CustomerHelper.userId()) || undefined);
