import { useState } from "react";
import type { PlatformFeeTexts } from "../../../domain/order/formatPlatformFee";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { ModalInfo } from "../feedback/ModalInfo";
import { DetailRow } from "./OrderParts";

export function PlatformFeeRow({ fee }: { fee: PlatformFeeTexts }) {
  const { platformFee, platformFeeValue: value, platformFeeDesc: desc } = fee;
  const [isExplained, setExplained] = useState(false);
  // Also show a fee without a label, because the total includes the fee.
  if (!platformFee?.value && fee.platformFeeLabel === "") return null;
  const label = fee.platformFeeLabel || getString("serviceFee");
  const title = `${getString("information")} ${label}`;
  return (
    <>
      <DetailRow label={label} value={value}>
        {desc !== "" && (
          <Touchable accessibilityLabel={title} hitSlop={14} onPress={() => setExplained(true)}>
            <appImage.Icons.FilledInfoSVG width={16} height={16} />
          </Touchable>
        )}
      </DetailRow>
      {isExplained && <ModalInfo title={title} desc={desc} onClose={() => setExplained(false)} />}
    </>
  );
}
