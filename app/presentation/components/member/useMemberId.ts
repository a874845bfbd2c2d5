import { useAppSelector } from "../../../data/store";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";

/** Nothing for a guest, and right after a sign-in until the profile has come. */
export const useMemberId = (): number | undefined => useAppSelector(() => Number(CustomerHelper.userId()) || undefined);
