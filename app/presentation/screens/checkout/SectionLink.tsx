import { StyleSheet } from "react-native";
import { appImage } from "../../../theme/appImage";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = { title: string; onPress: () => void };

export const SectionLink = ({ title, onPress }: Props) => (
  <Touchable hitSlop={12} style={styles.link} onPress={onPress}>
    <TextPrimary fontWeight="600">{title}</TextPrimary>
    <appImage.Icons.ChevronRightSVG />
  </Touchable>
);

const styles = StyleSheet.create({ link: { flexDirection: "row", alignItems: "center", gap: 4 } });
