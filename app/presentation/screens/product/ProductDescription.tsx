import { memo, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { useRestorableState } from "../../../data/useRestorableState";
import { descriptionHtml } from "../../../domain/catalog/descriptionHtml";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { getProductHelper } from "../../../domain/catalog/ProductHelper";
import { HtmlView } from "../../../platform/HtmlView";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { getInertProps } from "../../components/base/getInertProps";
import { ExpandableHeader } from "./ExpandableHeader";

/** Used until the text has been measured. */
const ESTIMATED_HEIGHT = 133;
const SPACE_BELOW_TEXT = 24;

/**
 * Renders the text even while the section is closed. `HtmlView` calls `onScroll` as soon as the text has loaded, so its
 * height is known when the section opens.
 */
export const ProductDescription = memo(function ProductDescription({ productItem }: { productItem: ProductRecord }) {
  const [isExpanded, setExpanded] = useRestorableState("description", false);
  const [height, setHeight] = useRestorableState("descriptionHeight", ESTIMATED_HEIGHT);
  const { description, cartDescription } = getProductHelper(productItem);
  const text = description || cartDescription;
  const html = useMemo(() => descriptionHtml(text), [text]);
  if (text === "") return null;
  return (
    <View>
      <ExpandableHeader title={getString("detail")} isExpanded={isExpanded} onPress={() => setExpanded(!isExpanded)} />
      <View
        {...getInertProps(!isExpanded)}
        style={[styles.body, { height: isExpanded ? height + SPACE_BELOW_TEXT : 0 }]}
      >
        <HtmlView
          html={html}
          label={getString("detail")}
          style={styles.text}
          onScroll={({ contentHeight }) => setHeight(contentHeight)}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  body: { overflow: "hidden" },
  text: { marginHorizontal: appDimension.Spacing.Large },
});
