import { useIsFocused } from "@react-navigation/native";
import { memo, type ReactElement, type Ref, useEffect, useMemo, useRef } from "react";
import { type FlatList, StyleSheet } from "react-native";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { VideoView } from "../../../platform/VideoView";
import { appColor } from "../../../theme/appColor";
import { MyFlatList } from "../base/MyFlatList";
import { PullToRefresh, type PullToRefreshProps } from "../base/PullToRefresh";
import { BannerSlider } from "./BannerSlider";
import { buildPageParts, type PagePart } from "./buildPageParts";
import { buildPromoPageParts } from "./buildPromoPageParts";
import { HomeRow } from "./HomeRow";
import { HomeRowPromo } from "./HomeRowPromo";
import { reuseUnchangedParts } from "./reuseUnchangedParts";

type Props = Partial<Pick<PullToRefreshProps, "refreshing" | "onRefresh">> & {
  ref?: Ref<FlatList<PagePart>>;
  item?: PageNode;
  kind?: keyof typeof partBuilders;
  header?: ReactElement;
  /** Reports the images of this page to analytics, even if another page has already reported the same images. */
  isFromPromo?: boolean;
  playsVideos?: boolean;
  onSaleEnd?: () => void;
};

const partBuilders = { content: buildPageParts, promotions: buildPromoPageParts };

/** A page that the shop's editors have composed in the back end. */
export const CMSPage = memo(function CMSPage(props: Props) {
  const { ref, item, kind = "content", header, refreshing = false, onRefresh } = props;
  const { isFromPromo, playsVideos, onSaleEnd } = props;
  const parts = usePageParts(item?.children, partBuilders[kind]);
  return (
    <MyFlatList
      inputRef={ref}
      data={parts}
      keyExtractor={(_part, index) => String(index)}
      renderItem={({ item: part }) => (
        <PagePartView part={part} isFromPromo={isFromPromo} playsVideos={playsVideos} onSaleEnd={onSaleEnd} />
      )}
      ListHeaderComponent={header}
      initNumRender={INITIAL_PART_COUNT}
      maxToRenderPerBatch={1}
      windowSize={5}
      refreshControl={onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}
      style={styles.page}
    />
  );
});

/** The notice, the banner, the recently viewed products and a row of products are rendered first. */
const INITIAL_PART_COUNT = 4;

function usePageParts(rows: PageNode[] | undefined, buildParts: typeof buildPageParts) {
  const previousParts = useRef<PagePart[]>([]);
  const parts = useMemo(() => reuseUnchangedParts(previousParts.current, buildParts(rows)), [rows, buildParts]);
  useEffect(() => {
    previousParts.current = parts;
  }, [parts]);
  return parts;
}

const PagePartView = memo(function PagePartView({
  part,
  isFromPromo,
  playsVideos,
  onSaleEnd,
}: { part: PagePart } & Pick<Props, "isFromPromo" | "playsVideos" | "onSaleEnd">) {
  if (part.kind === "banner") return <BannerSlider node={part.node} design={part.design} />;
  if (part.kind === "video") return <PageVideo id={part.id} playsVideos={playsVideos} />;
  if (part.kind === "promoRow") return <HomeRowPromo row={part.row} layout={part.layout} isFromPromo={isFromPromo} />;
  return <HomeRow row={part.row} layout={part.layout} isFromPromo={isFromPromo} onSaleEnd={onSaleEnd} />;
});

function PageVideo({ id, playsVideos = false }: { id: string; playsVideos?: boolean }) {
  const isInFront = useIsFocused();
  return <VideoView id={id} isPlaying={playsVideos && isInFront} style={styles.video} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColor.White },
  video: { height: 300 },
});
