import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";

export const SoldOut = () => (
  <TextPrimary numberOfLines={2} fontSize={appDimension.Font.Large} fontWeight="700" color={appColor.Hex.HexE1001E}>
    {getString("soldOut")}
  </TextPrimary>
);
