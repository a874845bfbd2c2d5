import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextButtonNormal } from "../base/TextButtonNormal";

type Props = { title: string; isBlack?: boolean; isBusy?: boolean; onPress: () => void };

export const ButtonOrderDetail = ({ title, isBlack = false, isBusy = false, onPress }: Props) => (
  <TextButtonNormal
    title={title}
    onPress={onPress}
    disable={isBusy}
    aria-busy={isBusy}
    opacity={isBusy ? 0.5 : 1}
    height={44}
    marginBottom={appDimension.Spacing.Large}
    titleWeight="600"
    titleSize={appDimension.Font.Small}
    colorButton={isBlack ? appColor.Black : appColor.White}
    colorTitle={isBlack ? appColor.White : appColor.Black}
  />
);
