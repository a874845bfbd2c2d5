import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";

type Props = { title: string; titleColor?: string };

export const AppHeaderTextTitle = ({ title, titleColor }: Props) => (
  <TextPrimary
    accessibilityRole="header"
    numberOfLines={1}
    fontSize={appDimension.Font.LargeX}
    fontWeight="600"
    color={titleColor}
  >
    {title}
  </TextPrimary>
);
