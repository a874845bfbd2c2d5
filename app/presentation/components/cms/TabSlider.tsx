import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { HorizontalScrollView } from "../base/HorizontalScrollView";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { HomeSlider } from "./HomeSlider";

type Props = { node: PageNode };

const getTabName = ({ slide }: PageNode) => slide?.banner_id ?? "";

/** Groups the tiles of a slider into tabs by their `banner_id`. */
export const TabSlider = memo(function TabSlider({ node }: Props) {
  const [chosenTab, setChosenTab] = useState<string>();
  const tabs = useMemo(() => [...new Set(node.children?.map(getTabName))], [node]);
  // Use the first tab if the chosen one is missing, which can happen when the content changes.
  const activeTab = tabs.find((tab) => tab === chosenTab) ?? tabs[0];
  const activeSlider = useMemo(
    () => ({ ...node, children: node.children?.filter((slide) => getTabName(slide) === activeTab) }),
    [node, activeTab],
  );
  return (
    <View style={styles.slider}>
      <HorizontalScrollView accessibilityRole="tablist" style={styles.bar} contentContainerStyle={styles.tabs}>
        {tabs.map((tab) => (
          <Touchable
            key={tab}
            accessibilityRole="tab"
            aria-selected={tab === activeTab}
            style={[styles.tab, tab === activeTab && styles.activeTab]}
            onPress={() => setChosenTab(tab)}
          >
            <TextPrimary fontSize={appDimension.Font.Medium}>{tab}</TextPrimary>
          </Touchable>
        ))}
      </HorizontalScrollView>
      <HomeSlider key={activeTab} node={activeSlider} />
    </View>
  );
});

const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  slider: { width: "100%" },
  bar: { flexGrow: 0, marginTop: Small, marginHorizontal: Large },
  tabs: { flexGrow: 1, justifyContent: "center" },
  // The top padding enlarges the area that can be tapped.
  tab: { marginRight: Small, paddingTop: Medium, paddingHorizontal: Small, backgroundColor: appColor.White },
  activeTab: { borderBottomWidth: 3, borderBottomColor: appColor.Black },
});
