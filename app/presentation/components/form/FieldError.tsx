import { appColor } from "../../../theme/appColor";
import { TextPrimary } from "../base/TextPrimary";

type Props = {
  text?: string;
  /** By which its field refers to it. */
  id?: string;
  /** Whether a screen reader says it as soon as it shows, and not only at the field. */
  isLive?: boolean;
};

/** What is wrong with the field above. */
export const FieldError = ({ text, id, isLive = true }: Props) =>
  text ? (
    <TextPrimary id={id} color={appColor.Hex.HexEB0029} accessibilityLiveRegion={isLive ? "polite" : "none"}>
      {text}
    </TextPrimary>
  ) : null;
