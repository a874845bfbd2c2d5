import { appDimension } from "../../../theme/appDimension";
import { TextPrimary, type TextPrimaryProps } from "./TextPrimary";

export const Heading = (props: TextPrimaryProps) => (
  <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.Large} fontWeight="600" {...props} />
);
