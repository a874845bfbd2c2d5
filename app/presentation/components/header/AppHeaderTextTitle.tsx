import { appDimension } from "../../../theme/appDimension";
import { Heading } from "../base/Heading";

type Props = { title: string; titleColor?: string };

export const AppHeaderTextTitle = ({ title, titleColor }: Props) => (
  <Heading numberOfLines={1} fontSize={appDimension.Font.LargeX} color={titleColor}>
    {title}
  </Heading>
);
