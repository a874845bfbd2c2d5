import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { ScrollableRow } from "./ScrollableRow";
import { SectionTitle } from "./SectionTitle";

type Props = {
  title: string;
  keywords: readonly string[];
  isScrollable?: boolean;
  onPress: (keyword: string) => void;
};

export function KeywordChips({ title, keywords, isScrollable = false, onPress }: Props) {
  if (keywords.length === 0) return null;
  const chips = keywords.map((keyword, index) => (
    <Touchable key={String(index)} style={styles.chip} hitSlop={4} onPress={() => onPress(keyword)}>
      <TextPrimary numberOfLines={1}>{keyword}</TextPrimary>
    </Touchable>
  ));
  return (
    <View>
      <SectionTitle title={title} />
      {isScrollable ? <ScrollableRow>{chips}</ScrollableRow> : <View style={styles.lines}>{chips}</View>}
    </View>
  );
}

const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  lines: { flexDirection: "row", flexWrap: "wrap", gap: Small, paddingHorizontal: Large, paddingBottom: Medium },
  chip: {
    maxWidth: "100%",
    height: 36,
    justifyContent: "center",
    paddingHorizontal: Medium,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: appColor.Black,
    backgroundColor: appColor.White,
  },
});
