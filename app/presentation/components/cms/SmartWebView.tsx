import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { NOTICE_HEIGHT } from "../../../config/homePageSizes";
import { createFontLink, wrapInHtmlPage } from "../../../domain/catalog/descriptionHtml";
import { HtmlView } from "../../../platform/HtmlView";
import { links } from "../../../platform/links";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { useHasAppBeenIdle } from "./useHasAppBeenIdle";

type Props = {
  html: string;
  width: number;
  /** Uses the whole width and a black background, because editors write these texts in light colours. */
  isDynamicBlock?: boolean;
};

const MARGIN = 20;

/**
 * The heights of texts that were shown before, so that a row has its full height as soon as it scrolls back into view.
 */
const knownHeights = new Map<string, number>();

/** A text of the shop's editors. A "dynamic block" is the notice at the top of the home page. */
export function SmartWebView({ html, width, isDynamicBlock }: Props) {
  const [minHeight, setMinHeight] = useState(knownHeights.get(html) ?? (isDynamicBlock ? NOTICE_HEIGHT : undefined));
  // Load the text after the rest of the page, because a web view is slow to create.
  const canLoad = useHasAppBeenIdle();
  const boxStyle = isDynamicBlock ? [styles.fullWidth, { width }] : [styles.inset, { width: width - 2 * MARGIN }];
  return (
    <View style={[boxStyle, { minHeight }]}>
      {canLoad && (
        <HtmlView
          html={buildTextPage(html)}
          label={getString("information")}
          onLink={openLink}
          // `HtmlView` also calls this when the text has loaded.
          onScroll={({ contentHeight }) => {
            knownHeights.set(html, contentHeight);
            setMinHeight(contentHeight);
          }}
        />
      )}
    </View>
  );
}

/** Links the font after the text, so that the text appears before the font has loaded. */
const buildTextPage = (html: string) => wrapInHtmlPage("", TEXT_CSS, html + createFontLink("wght@700"));

const TEXT_CSS = `body { margin: 0; }
p { font-family: 'Poppins', sans-serif; line-height: 1.5625; text-align: center; }
.lazyload { padding: 1px !important; }`;

function openLink(url: string) {
  if (url.includes("/promo")) NavigationController.navigate(Routes.Promo);
  else void links.openExternally(url);
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: MARGIN, marginBottom: 10 },
  fullWidth: { backgroundColor: appColor.Black },
});
