import { useState } from "react";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { ModalInfo } from "../feedback/ModalInfo";
import { DetailRow } from "./OrderParts";

type Props = { label: string; value: string; desc: string };

/** The fee of an order or a refund, with a word on what it is for. */
export function PlatformFeeRow({ label, value, desc }: Props) {
  const [isExplained, setExplained] = useState(false);
  const title = `${getString("information")} ${label}`;
  return (
    <>
      <DetailRow label={label} value={value}>
        <Touchable accessibilityLabel={title} hitSlop={14} onPress={() => setExplained(true)}>
          <appImage.Icons.FilledInfoSVG width={16} height={16} />
        </Touchable>
      </DetailRow>
      {isExplained && <ModalInfo title={title} desc={desc} onClose={() => setExplained(false)} />}
    </>
  );
}
