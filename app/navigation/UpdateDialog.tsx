import { StyleSheet, View } from "react-native";
import { Heading } from "../presentation/components/base/Heading";
import { TextPrimary } from "../presentation/components/base/TextPrimary";
import { Touchable } from "../presentation/components/base/Touchable";
import { ModalLayer } from "../presentation/components/feedback/ModalLayer";
import { OutsideTapArea } from "../presentation/components/feedback/OutsideTapArea";
import { appColor } from "../theme/appColor";
import { appDimension } from "../theme/appDimension";
import { getString } from "../theme/getString";

type Props = {
  headerTitle: string;
  contentTitle: string;
  onAction: () => void;
  onDismiss: () => void;
  forceUpdate: boolean;
};

export function UpdateDialog({ headerTitle, contentTitle, onAction, onDismiss, forceUpdate }: Props) {
  const dismiss = forceUpdate ? undefined : onDismiss;

  return (
    <ModalLayer name={headerTitle} onClose={dismiss}>
      <View style={styles.window}>
        <OutsideTapArea style={styles.backdrop} onPress={dismiss} />
        <View style={styles.card}>
          <Heading fontSize={21}>{headerTitle}</Heading>
          <TextPrimary fontSize={appDimension.Font.Large} color={appColor.Hex.Hex535353} style={styles.content}>
            {contentTitle}
          </TextPrimary>
          <View style={styles.buttons}>
            {dismiss && <DialogButton title={getString("cancelDownload")} onPress={dismiss} />}
            <DialogButton title={getString("download")} onPress={onAction} />
          </View>
        </View>
      </View>
    </ModalLayer>
  );
}

const DialogButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable hitSlop={12} onPress={onPress}>
    <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
      {title.toUpperCase()}
    </TextPrimary>
  </Touchable>
);

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", justifyContent: "center" },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: appColor.Backdrop },
  card: {
    alignSelf: "stretch",
    marginHorizontal: 30,
    padding: appDimension.Spacing.LargeXX,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D4D4,
    backgroundColor: appColor.White,
  },
  content: { marginTop: appDimension.Spacing.Medium, lineHeight: 20 },
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: 30, marginTop: appDimension.Spacing.LargeXX },
});
