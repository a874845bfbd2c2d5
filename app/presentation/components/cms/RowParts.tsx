import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
import { appColor } from "../../../theme/appColor";
import { Heading } from "../base/Heading";
import { useSignedIn } from "../base/useSignedIn";
import { RecommendationRow } from "../product/RecommendationRow";
import { ImageView } from "./CMSImage";
import { CountdownView } from "./CountdownView";
import { HomeSlider } from "./HomeSlider";
import { headingStyle } from "./headingStyle";
import { ProductStrip } from "./ProductStrip";
import type { Drawn } from "./planNodes";
import { RewardsSection } from "./RewardsSection";
import { BUTTON_WIDTH, RoundedButton } from "./RoundedButton";
import { openButton, openImage } from "./rowTaps";
import { SmartWebView } from "./SmartWebView";
import { TabSlider } from "./TabSlider";

type Props = {
  row: PageNode;
  /** The first sight of a picture is reported even when its like was seen on another page. */
  isFromPromo: boolean;
  onSaleEnd: () => void;
};

/** Draws what was planned for a row. */
export const RowParts = ({ parts, ...rest }: Props & { parts: readonly Drawn[] }) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place in the row.
  parts.map((part, index) => <Part key={index} part={part} {...rest} />);

function Part({ part, ...props }: Props & { part: Drawn }) {
  const { row, isFromPromo, onSaleEnd } = props;
  switch (part.draw) {
    case "heading":
      return (
        <Heading style={[styles.heading, part.isBesideButton && styles.besideButton, headingStyle(part.look)]}>
          {part.text}
        </Heading>
      );
    case "html":
      return <SmartWebView html={part.html} width={part.width} isDynamicBlock={part.isDynamicBlock} />;
    case "image":
      return <ImageView {...part} isFromPromo={isFromPromo} onPress={(node) => openImage(node, row)} />;
    case "rewards":
      return <Rewards guests={<RowParts parts={part.guests} {...props} />} />;
    case "button": {
      const { node, place, isFramed } = part;
      const title = node.button?.text ?? "";
      // What leads to all of a row joins the row.
      const above = isFramed && { marginTop: title === "LIHAT SEMUA" ? 0 : 16 };
      const style = [place !== "overRow" && styles.ownLine, above, styles[place]];
      const heading = row.children?.find((child) => child.heading)?.heading?.text;
      return (
        <RoundedButton
          title={title}
          subject={Utilities.unEntity(heading)}
          isFramed={isFramed}
          style={style}
          onPress={() => openButton(node, row)}
        />
      );
    }
    case "products":
      return <ProductStrip tiles={part.tiles} arrowsPass={part.arrowsPass} isFromPromo={isFromPromo} />;
    case "recommendation":
      return (
        <View style={styles.recommendation}>
          <RecommendationRow insiderId={part.insiderId} klevuId={part.klevuId} inset={INSET} />
        </View>
      );
    case "countdown":
      return <CountdownView title={part.title} subTitle={part.subTitle} timeLeft={part.timeLeft} onEnd={onSaleEnd} />;
    case "slider":
      return <HomeSlider node={part.node} />;
    case "tabSlider":
      return <TabSlider node={part.node} />;
    case "flashSale":
      return <HomeSlider node={part.node} imageWidth={part.tile.width} imageHeight={part.tile.height} isFlashSale />;
    case "line":
      return (
        <View style={[styles.line, { backgroundColor: part.background || appColor.White }]}>
          <RowParts parts={part.parts} {...props} />
        </View>
      );
    case "stack":
      return (
        <View style={{ width: part.width }}>
          <RowParts parts={part.parts} {...props} />
        </View>
      );
  }
}

/** Guests see the picture that stands in this place. */
const Rewards = ({ guests }: { guests: ReactNode }) => (useSignedIn() ? <RewardsSection /> : guests);

/** Where headings and products begin. */
const INSET = 24;

const styles = StyleSheet.create({
  heading: { alignSelf: "stretch", marginHorizontal: INSET, marginTop: 16, marginBottom: 4 },
  besideButton: { marginRight: INSET + BUTTON_WIDTH + 8 },
  // Beside a heading, which leaves it this much.
  overRow: { position: "absolute", zIndex: 1, top: 12, right: INSET, width: BUTTON_WIDTH },
  ownLine: { marginHorizontal: INSET, marginVertical: 10 },
  left: { alignSelf: "flex-start" },
  center: { alignSelf: "center" },
  right: { alignSelf: "flex-end" },
  recommendation: { alignSelf: "stretch", marginVertical: 8 },
  line: { flexDirection: "row", width: "100%", marginTop: 4 },
});
