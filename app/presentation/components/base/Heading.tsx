import { appDimension } from "../../../theme/appDimension";
import { TextPrimary, type TextPrimaryProps } from "./TextPrimary";

/** The title of a screen or section. Screen readers can jump from one heading to the next. */
export const Heading = (props: TextPrimaryProps) => (
  <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.Large} fontWeight="600" {...props} />
);
