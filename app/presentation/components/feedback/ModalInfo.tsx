/*
 * Shows a title and a text in a bottom sheet with a close button. It takes no visibility flag, so
 * the parent shows it by rendering it.
 */
import { StyleSheet } from "react-native";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../base/TextPrimary";
import { BottomSheet } from "./BottomSheet";

type Props = { title: string; desc: string; onClose: () => void };

export const ModalInfo = ({ title, desc, onClose }: Props) => (
  <BottomSheet hasCloseButton title={title} onClose={onClose}>
    <TextPrimary style={styles.text}>{desc}</TextPrimary>
  </BottomSheet>
);

const styles = StyleSheet.create({
  text: { lineHeight: 24, marginHorizontal: appDimension.Spacing.Large, marginBottom: appDimension.Spacing.HugeX },
});
