import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer, type ImageRendererProps } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = {
  name: string;
  picture?: ImageRendererProps["source"];
  onPress: () => void;
};

export const CategoryRow = ({ name, picture, onPress }: Props) => (
  <Touchable style={styles.row} onPress={onPress}>
    {picture ? <ImageRenderer source={picture} resizeMode="cover" style={styles.picture} /> : null}
    <TextPrimary numberOfLines={2} fontSize={appDimension.Font.Medium} style={styles.name}>
      {name}
    </TextPrimary>
    <appImage.Icons.ChevronRightSVG />
  </Touchable>
);

const { Small, Large, LargeXX } = appDimension.Spacing;
const PICTURE_SIZE = 36;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Large,
    minHeight: 60,
    paddingVertical: Small,
    paddingLeft: Large,
    paddingRight: LargeXX,
    borderBottomWidth: 0.7,
    borderBottomColor: appColor.Hex.HexD4D5D9,
    backgroundColor: appColor.White,
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2 },
  name: { flex: 1 },
});
