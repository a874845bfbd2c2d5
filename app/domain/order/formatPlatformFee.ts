import { formatRupiah } from "../formatRupiah";
import type { PlatformFee } from "./orderRecords";

export type PlatformFeeTexts = {
  platformFee?: PlatformFee;
  platformFeeLabel: string;
  platformFeeValue: string;
  platformFeeDesc: string;
};

export const formatPlatformFee = (platformFee?: PlatformFee): PlatformFeeTexts => ({
  platformFee,
  platformFeeValue: platformFee ? formatRupiah(platformFee.value) : "",
  platformFeeLabel: platformFee?.label ?? "",
  platformFeeDesc: platformFee?.desc ?? "",
});
