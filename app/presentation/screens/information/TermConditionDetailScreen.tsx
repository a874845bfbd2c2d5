import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { buildArticlePage } from "../../../domain/catalog/descriptionHtml";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { HtmlView } from "../../../platform/HtmlView";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { Touchable } from "../../components/base/Touchable";

export function TermConditionDetailScreen({ route: { params } }: ScreenProps<"TermConditionDetail">) {
  const { items } = params;
  const [index, setIndex] = useState(params.index);
  const chapter = items[index];
  return (
    <View style={styles.screen}>
      <Heading fontSize={appDimension.Font.Small} fontWeight="700" style={styles.title}>
        {chapter?.title}
      </Heading>
      <View style={styles.page}>
        <HtmlView key={index} fill label={chapter?.title} html={buildArticlePage(chapter?.html ?? "")} />
      </View>
      <View style={styles.bar}>
        {index > 0 && (
          <Touchable
            accessibilityLabel={getString("previousChapter")}
            style={styles.step}
            onPress={() => setIndex(index - 1)}
          >
            <appImage.Icons.ChevronLeftSVG width={12} height={20} />
          </Touchable>
        )}
        {index < items.length - 1 && (
          <Touchable
            accessibilityLabel={getString("nextChapter")}
            style={[styles.step, styles.next]}
            onPress={() => setIndex(index + 1)}
          >
            <appImage.Icons.ChevronRightSVG width={12} height={20} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  title: { padding: 16, backgroundColor: appColor.Hex.HexF1F1F1 },
  page: { flex: 1, padding: 16 },
  bar: {
    flexDirection: "row",
    height: 48,
    marginBottom: DeviceHelper.bottomSpace(),
    borderTopWidth: 1,
    borderColor: appColor.Hex.HexEEEEEE,
  },
  step: { width: 64, alignItems: "center", justifyContent: "center" },
  next: { marginLeft: "auto" },
});
