import { useIsFocused } from "@react-navigation/native";
import { memo, type ReactElement, type Ref, useEffect, useMemo, useRef } from "react";
import { type FlatList, StyleSheet } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { VideoView } from "../../../platform/VideoView";
import { appColor } from "../../../theme/appColor";
import { MyFlatList } from "../base/MyFlatList";
import { PullToRefresh } from "../base/PullToRefresh";
import { BannerSlider } from "./BannerSlider";
import { buildPageParts, type PagePart } from "./buildPageParts";
import { buildPromoPageParts } from "./buildPromoPageParts";
import { HomeRow } from "./HomeRow";
import { HomeRowPromo } from "./HomeRowPromo";
import { reuseUnchangedParts } from "./reuseUnchangedParts";

type Props = {
  /** For scrolling the page. */
  ref?: Ref<FlatList<PagePart>>;
  /** Root of a page that the shop's editors built. */
  item?: PageNode;
  /** Pages of promotions have rules of their own. */
  kind?: keyof typeof partBuilders;
  /** Stands above the rows and moves with them. */
  header?: ReactElement;
  isFetching?: boolean;
  onRefresh?: () => void;
  /** The first sight of a picture is reported even when its like was seen on another page. */
  isFromPromo?: boolean;
  /** Videos play while their screen is in front. */
  playsVideos?: boolean;
};

const partBuilders = { content: buildPageParts, promotions: buildPromoPageParts };

/** A content page: its rows one below the other, drawn as they come near. */
export const CMSPage = memo(function CMSPage(props: Props) {
  const { ref, item, kind = "content", header, isFetching = false, onRefresh } = props;
  const { isFromPromo, playsVideos } = props;
  const parts = usePageParts(item?.children, partBuilders[kind]);
  return (
    <MyFlatList
      inputRef={ref}
      data={parts}
      keyExtractor={(_part, index) => String(index)}
      renderItem={({ item: part }) => (
        <PagePartView part={part} isFromPromo={isFromPromo} playsVideos={playsVideos} onSaleEnd={onRefresh} />
      )}
      ListHeaderComponent={header}
      initNumRender={INITIAL_PART_COUNT}
      maxToRenderPerBatch={1}
      windowSize={5}
      refreshControl={onRefresh && <PullToRefresh refreshing={isFetching} onRefresh={onRefresh} />}
      style={styles.page}
    />
  );
});

/** Notice, banner, products seen last, and the first row of products. */
const INITIAL_PART_COUNT = 4;

function usePageParts(rows: PageNode[] | undefined, buildParts: typeof buildPageParts) {
  const shown = useRef<PagePart[]>([]);
  const parts = useMemo(() => reuseUnchangedParts(shown.current, buildParts(rows)), [rows, buildParts]);
  useEffect(() => {
    shown.current = parts;
  }, [parts]);
  return parts;
}

const PagePartView = memo(function PagePartView({
  part,
  isFromPromo,
  playsVideos,
  onSaleEnd,
}: { part: PagePart; onSaleEnd?: () => void } & Pick<Props, "isFromPromo" | "playsVideos">) {
  if (part.kind === "banner") return <BannerSlider node={part.node} layout={part.layout} />;
  if (part.kind === "video") return <PageVideo id={part.id} isPlayed={playsVideos} />;
  if (part.kind === "promoRow") return <HomeRowPromo row={part.row} layout={part.layout} isFromPromo={isFromPromo} />;
  return <HomeRow row={part.row} layout={part.layout} isFromPromo={isFromPromo} onSaleEnd={onSaleEnd} />;
});

/** Plays while its screen is in front, where the page wants that. */
function PageVideo({ id, isPlayed = false }: { id: string; isPlayed?: boolean }) {
  const isInFront = useIsFocused();
  return <VideoView id={id} isPlaying={isPlayed && isInFront} style={styles.video} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  video: { height: 300 },
});
