import { appColor } from "../../../theme/appColor";
import { TextPrimary } from "../base/TextPrimary";

type Props = {
  text?: string;
  id?: string;
  /** Screen readers announce the error at once, and not only when the field gets the focus. */
  isLive?: boolean;
};

export const FieldError = ({ text, id, isLive = true }: Props) =>
  text ? (
    <TextPrimary id={id} color={appColor.Hex.HexEB0029} accessibilityLiveRegion={isLive ? "polite" : "none"}>
      {text}
    </TextPrimary>
  ) : null;
