import { memo, type ReactNode, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { selectRecentProducts } from "../../../state/product";
import { appColor } from "../../../theme/appColor";
import { TextPrimary } from "../base/TextPrimary";
import { useSignedIn } from "../base/useSignedIn";
import { getWindowWidth } from "../base/windowSize";
import { RecommendationRow } from "../product/RecommendationRow";
import { ImageView } from "./CMSImage";
import { CountdownView } from "./CountdownView";
import { HomeSlider } from "./HomeSlider";
import { headingStyle } from "./headingStyle";
import { ProductStrip } from "./ProductStrip";
import { ProductStripPlaceholder } from "./ProductStripPlaceholder";
import { type Drawn, planRow, type RowForm } from "./planRow";
import { RewardsSection } from "./RewardsSection";
import { BUTTON_WIDTH, RoundedButton } from "./RoundedButton";
import { openButton, openImage } from "./rowTaps";
import { SmartWebView } from "./SmartWebView";
import { TabSlider } from "./TabSlider";

type Props = {
  row: PageNode;
  form?: RowForm;
  /** The first sight of a picture is reported even when its like was seen on another page. */
  isFromPromo?: boolean;
};

const PLAIN: RowForm = {};

/** One row of a content page or block. */
export const HomeRow = memo(function HomeRow({ row, form = PLAIN, isFromPromo = false }: Props) {
  const recent = useAppSelector((state) => (form.isRecentProducts ? selectRecentProducts(state) : undefined));
  const recentProducts = recent?.data?.recently_products;
  const parts = useMemo(() => planRow(row, form, { now: Date.now(), recentProducts }), [row, form, recentProducts]);
  if (parts.length === 0) return recent?.isFetching && !recent.data ? <RecentProductsPlaceholder /> : null;
  return (
    <View
      style={[
        styles.row,
        form.isDynamicBlock && styles.joined,
        { backgroundColor: row.options?.background_color || appColor.White },
      ]}
    >
      <Parts parts={parts} row={row} isFromPromo={isFromPromo} />
    </View>
  );
});

/** Keeps the rows below in their place. Guests have no such products. */
const RecentProductsPlaceholder = () => (useSignedIn() ? <ProductStripPlaceholder /> : null);

type PartProps = { row: PageNode; isFromPromo: boolean };

const Parts = ({ parts, ...rest }: PartProps & { parts: Drawn[] }) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place in the row.
  parts.map((part, index) => <Part key={index} part={part} {...rest} />);

function Part({ part, row, isFromPromo }: PartProps & { part: Drawn }) {
  switch (part.draw) {
    case "heading":
      return (
        <TextPrimary
          accessibilityRole="header"
          style={[styles.heading, part.isBesideButton && styles.besideButton, headingStyle(HEADING)]}
        >
          {part.text}
        </TextPrimary>
      );
    case "html":
      return <SmartWebView html={part.html} width={part.width} isDynamicBlock={part.isDynamicBlock} />;
    case "image":
      return <ImageView {...part} isFromPromo={isFromPromo} onPress={(node) => openImage(node, row)} />;
    case "rewards":
      return <Rewards guests={<Parts parts={part.guests} row={row} isFromPromo={isFromPromo} />} />;
    case "button": {
      const { node, isOnOwnLine, maxWidth } = part;
      const press = () => openButton(node, row);
      const place = [isOnOwnLine ? styles.buttonAlone : styles.button, { maxWidth }];
      return <RoundedButton title={node.button?.text ?? ""} style={place} onPress={press} />;
    }
    case "products":
      return <ProductStrip tiles={part.tiles} row={row} isFromPromo={isFromPromo} />;
    case "recommendation":
      return (
        <View style={styles.recommendation}>
          <RecommendationRow insiderId={part.insiderId} klevuId={part.klevuId} inset={INSET} />
        </View>
      );
    case "countdown":
      return <CountdownView title={part.title} subTitle={part.subTitle} timeLeft={part.timeLeft} />;
    case "slider":
      return <HomeSlider node={part.node} />;
    case "tabSlider":
      return <TabSlider node={part.node} />;
    case "flashSale":
      return <HomeSlider node={part.node} imageWidth={part.tile.width} imageHeight={part.tile.height} isFlashSale />;
    case "line":
      return (
        <View style={[styles.line, { backgroundColor: part.background || appColor.White }]}>
          <Parts parts={part.parts} row={row} isFromPromo={isFromPromo} />
        </View>
      );
    case "stack":
      return (
        <View style={{ width: part.width }}>
          <Parts parts={part.parts} row={row} isFromPromo={isFromPromo} />
        </View>
      );
  }
}

/** Guests see the picture that stands in this place. */
const Rewards = ({ guests }: { guests: ReactNode }) => (useSignedIn() ? <RewardsSection /> : guests);

/** Where headings and products begin. */
const INSET = 24;

const HEADING = { heading_size: "h4", align: "left" };

const styles = StyleSheet.create({
  row: { alignItems: "center", marginBottom: 16 },
  joined: { marginBottom: 0 },
  heading: { alignSelf: "stretch", marginHorizontal: INSET, marginTop: 16, marginBottom: 4 },
  besideButton: { marginRight: INSET + BUTTON_WIDTH + 8 },
  button: { position: "absolute", top: 12, right: INSET },
  buttonAlone: { alignSelf: "flex-end", marginTop: 5, marginRight: INSET, marginBottom: 10 },
  recommendation: { marginVertical: 8 },
  line: { flexDirection: "row", width: getWindowWidth(), marginTop: 4 },
});
