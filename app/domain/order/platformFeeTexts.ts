import { rupiah } from "../rupiah";
import type { PlatformFee } from "./orderRecords";

/** What the helpers of a cart and of a checkout tell of the fee. */
export const platformFeeTexts = (platformFee?: PlatformFee) => ({
  platformFee,
  platformFeeValue: platformFee ? rupiah(platformFee.value) : "",
  platformFeeLabel: platformFee?.label ?? "",
  platformFeeDesc: platformFee?.desc ?? "",
});
