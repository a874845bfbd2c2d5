import { StyleSheet, View } from "react-native";
import { buildHtmlPage } from "../../../domain/catalog/descriptionHtml";
import { HtmlView } from "../../../platform/HtmlView";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../../components/base/Touchable";
import { getWindowHeight } from "../../components/base/windowSize";
import { ModalLayer } from "../../components/feedback/ModalLayer";
import { OutsideTapArea } from "../../components/feedback/OutsideTapArea";

type Props = { html: string; onClose: () => void };

export const SizeChartModal = ({ html, onClose }: Props) => (
  <ModalLayer name={getString("sizeGuide")} onClose={onClose}>
    <View style={styles.layer}>
      <OutsideTapArea style={StyleSheet.absoluteFill} onPress={onClose} />
      <View style={styles.window}>
        <Touchable accessibilityLabel={getString("tutup")} style={styles.close} onPress={onClose}>
          <appImage.Icons.CancelSVG />
        </Touchable>
        <HtmlView fill html={buildHtmlPage(html, CSS_RULES, "wght@300;600")} label={getString("sizeGuide")} />
      </View>
    </View>
  </ModalLayer>
);

const CSS_RULES = `body { margin: 0; font-family: Poppins, sans-serif; font-weight: 300; font-size: 0.8rem; }
table { width: 92%; max-width: calc(100% - 40px); margin: 0 20px; }
h3 { margin-left: 30px; }`;

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: appColor.Backdrop },
  window: {
    alignSelf: "stretch",
    marginHorizontal: appDimension.Spacing.Large,
    height: (getWindowHeight() * 2) / 3 + 44,
    maxHeight: "100%",
    paddingBottom: appDimension.Spacing.Large,
    borderRadius: 16,
    backgroundColor: appColor.White,
  },
  close: { alignSelf: "flex-end", width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
