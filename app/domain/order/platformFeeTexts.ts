import { rupiah } from "../rupiah";
import type { PlatformFee } from "./orderRecords";

/** What the helpers of orders, carts and checkouts tell of the fee. */
export type PlatformFeeTexts = {
  platformFee?: PlatformFee;
  platformFeeLabel: string;
  platformFeeValue: string;
  platformFeeDesc: string;
};

export const platformFeeTexts = (platformFee?: PlatformFee): PlatformFeeTexts => ({
  platformFee,
  platformFeeValue: platformFee ? rupiah(platformFee.value) : "",
  platformFeeLabel: platformFee?.label ?? "",
  platformFeeDesc: platformFee?.desc ?? "",
});
