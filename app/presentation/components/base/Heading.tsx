import { appDimension } from "../../../theme/appDimension";
import { TextPrimary, type TextPrimaryProps } from "./TextPrimary";

/** The title of a page or of a part of it; screen readers lead from one to the next. */
export const Heading = (props: TextPrimaryProps) => (
  <TextPrimary accessibilityRole="header" fontSize={appDimension.Font.Large} fontWeight="600" {...props} />
);
