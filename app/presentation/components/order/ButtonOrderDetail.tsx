import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextButtonNormal } from "../base/TextButtonNormal";
import type { TouchableProps } from "../base/Touchable";

type Props = Pick<TouchableProps, "ignoresStrayTaps"> & {
  title: string;
  isBlack?: boolean;
  isBusy?: boolean;
  onPress: () => void;
};

export const ButtonOrderDetail = ({ title, isBlack = false, isBusy = false, onPress, ...rest }: Props) => (
  <TextButtonNormal
    {...rest}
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
