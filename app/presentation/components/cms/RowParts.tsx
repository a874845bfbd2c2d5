import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { Utilities } from "../../../gateway/Utilities";
import { appColor } from "../../../theme/appColor";
import { Heading } from "../base/Heading";
import type { ImpressionPeriod } from "../base/useImpression";
import { useSignedIn } from "../base/useSignedIn";
import { RecommendationRow } from "../product/RecommendationRow";
import type { ButtonPosition, RowPart } from "./buildRowPartsWith";
import { ImageView } from "./CMSImage";
import { CountdownView } from "./CountdownView";
import { getHeadingStyle } from "./getHeadingStyle";
import { HomeSlider } from "./HomeSlider";
import { ProductStrip } from "./ProductStrip";
import { RewardsSection } from "./RewardsSection";
import { ROUNDED_BUTTON_MIN_WIDTH, RoundedButton } from "./RoundedButton";
import { openButtonLink, openImageLink } from "./rowTaps";
import { SmartWebView } from "./SmartWebView";
import { TabSlider } from "./TabSlider";

type Props = {
  row: PageNode;
  reportOncePer: ImpressionPeriod;
  onSaleEnd: () => void;
};

export const RowParts = ({ parts, ...rest }: Props & { parts: readonly RowPart[] }) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: a part is identified by its index.
  parts.map((part, index) => <RowPartView key={index} part={part} {...rest} />);

function RowPartView({ part, ...props }: Props & { part: RowPart }) {
  const { row, reportOncePer, onSaleEnd } = props;
  switch (part.kind) {
    case "heading":
      return (
        <Heading
          style={[styles.heading, part.isBesideButton && styles.besideButton, getHeadingStyle(part.headingOptions)]}
        >
          {part.text}
        </Heading>
      );
    case "html":
      return <SmartWebView html={part.html} width={part.width} isDynamicBlock={part.isDynamicBlock} />;
    case "image":
      return <ImageView {...part} reportOncePer={reportOncePer} onPress={(node) => openImageLink(node, row)} />;
    case "rewards":
      return <MemberRewards guestContent={<RowParts parts={part.guestParts} {...props} />} />;
    case "button":
      return <RowButton {...part} row={row} />;
    case "products":
      return <ProductStrip tiles={part.tiles} hasArrows={part.hasArrows} reportOncePer={reportOncePer} />;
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

type RowButtonProps = { node: PageNode; row: PageNode; position: ButtonPosition; isFramed?: boolean };

function RowButton({ node, row, position, isFramed }: RowButtonProps) {
  const title = Utilities.unEntity(node.button?.text);
  const rowHeading = row.children?.find((child) => child.heading)?.heading?.text;
  // The button "see all" belongs to the products above it, so there is no space between them.
  const isSeeAllButton = title === "LIHAT SEMUA";
  const framedStyle = { marginTop: isSeeAllButton ? 0 : 16 };
  return (
    <RoundedButton
      title={title}
      rowHeading={Utilities.unEntity(rowHeading)}
      isFramed={isFramed}
      style={[styles[position], isFramed && framedStyle]}
      onPress={() => openButtonLink(node, row)}
    />
  );
}

const MemberRewards = ({ guestContent }: { guestContent: ReactNode }) =>
  useSignedIn() ? <RewardsSection /> : guestContent;

const INSET = 24;
const buttonMargins = { marginHorizontal: INSET, marginVertical: 10 };

const styles = StyleSheet.create({
  heading: { alignSelf: "stretch", marginHorizontal: INSET, marginTop: 16, marginBottom: 4 },
  besideButton: { marginRight: INSET + ROUNDED_BUTTON_MIN_WIDTH + 8 },
  // `besideButton` keeps this space free beside the heading.
  topRightCorner: { position: "absolute", zIndex: 1, top: 12, right: INSET, width: ROUNDED_BUTTON_MIN_WIDTH },
  left: { ...buttonMargins, alignSelf: "flex-start" },
  center: { ...buttonMargins, alignSelf: "center" },
  right: { ...buttonMargins, alignSelf: "flex-end" },
  recommendation: { alignSelf: "stretch", marginVertical: 8 },
  line: { flexDirection: "row", width: "100%", marginTop: 4 },
});
