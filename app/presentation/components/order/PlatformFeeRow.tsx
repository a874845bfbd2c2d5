import { useState } from "react";
import type { PlatformFeeTexts } from "../../../domain/order/formatPlatformFee";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { ModalInfo } from "../feedback/ModalInfo";
import { DetailRow } from "./OrderParts";

export function PlatformFeeRow({ fee }: { fee: PlatformFeeTexts }) {
  const { platformFee, platformFeeLabel, platformFeeValue, platformFeeDesc: explanation } = fee;
  const [isExplained, setExplained] = useState(false);
  // Also show a fee without a label, because the total includes the fee.
  const hasFee = platformFeeLabel !== "" || Boolean(platformFee?.value);
  if (!hasFee) return null;
  const label = platformFeeLabel || getString("serviceFee");
  const title = `${getString("information")} ${label}`;
  return (
    <>
      <DetailRow label={label} value={platformFeeValue}>
        {explanation !== "" && (
          <Touchable accessibilityLabel={title} hitSlop={14} onPress={() => setExplained(true)}>
            <appImage.Icons.FilledInfoSVG width={16} height={16} />
          </Touchable>
        )}
      </DetailRow>
      {isExplained && <ModalInfo title={title} desc={explanation} onClose={() => setExplained(false)} />}
    </>
  );
}
