import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { PromoRecord } from "../../../domain/catalog/contentRecords";
import { getPromo, getPromoBanner, selectGetPromoBanner, selectGetPromoReducer } from "../../../state/promo";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { clearImpression } from "../../components/base/useImpression";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { ItemPromo } from "./ItemPromo";
import { PromoBanner } from "./PromoBanner";
import { PromoTypeView } from "./PromoTypeView";
import { getPromotionImpressionKey } from "./promoReports";
import { filterPromotions, type PromoType, promoTypes } from "./promoRules";

const NO_PROMOTIONS: PromoRecord[] = [];
const CHIPS_ITEM = "chips";

/** The banner at index 0 scrolls away. The chips at index 1 stay visible. */
const STICKY_INDICES = [1];

type Props = { isActive: boolean };

export function PromoLeftScreen({ isActive }: Props) {
  const dispatch = useAppDispatch();
  const { data: promotions = NO_PROMOTIONS, isFetching, error } = useAppSelector(selectGetPromoReducer);
  const banner = useAppSelector(selectGetPromoBanner);
  const [type, setType] = useState<PromoType>("all");
  const list = useRef<FlatList<PromoRecord | typeof CHIPS_ITEM>>(null);
  const listItems = useMemo(() => [CHIPS_ITEM, ...filterPromotions(promotions, type)] as const, [promotions, type]);
  const title = promoTypes.find((promoType) => promoType.type === type)?.title;

  const load = useCallback(() => {
    dispatch(getPromo());
    dispatch(getPromoBanner());
  }, [dispatch]);
  useEffect(load, [load]);

  // Clear the reported impressions, so that they are reported again when the shopper returns to this tab.
  useEffect(() => {
    if (!isActive) promotions.map(getPromotionImpressionKey).forEach(clearImpression);
  }, [isActive, promotions]);

  const scrollToTop = ({ animated }: { animated: boolean }) => list.current?.scrollToOffset({ offset: 0, animated });
  const selectType = (tappedType: PromoType) => {
    setType(tappedType);
    scrollToTop({ animated: tappedType === type });
  };

  if (promotions.length === 0 && error) return <ErrorView onRetry={load} />;
  return (
    <>
      <FlatList
        ref={list}
        data={listItems}
        keyExtractor={(item) => (item === CHIPS_ITEM ? item : String(item.promo_id))}
        renderItem={({ item, index }) =>
          item === CHIPS_ITEM ? (
            <>
              <PromoTypeView chosen={type} onChoose={selectType} />
              {title && (
                <Heading textTransform="capitalize" style={styles.title}>
                  {getString(title)}
                </Heading>
              )}
            </>
          ) : (
            <ItemPromo promotion={item} index={index - 1} />
          )
        }
        stickyHeaderIndices={STICKY_INDICES}
        ListHeaderComponent={<PromoBanner block={banner} />}
        ListFooterComponent={<ScrollToTopButton onPress={() => scrollToTop({ animated: true })} />}
        style={styles.list}
      />
      <Loading notFull loading={isFetching && promotions.length === 0} />
    </>
  );
}

const ScrollToTopButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable style={styles.toTop} onPress={onPress}>
    <TextPrimary color={appColor.White} fontSize={appDimension.Font.Tiny} fontWeight="600">
      {getString("scrollToTop")}
    </TextPrimary>
    <appImage.Icons.ArrowUp />
  </Touchable>
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: appColor.White },
  title: { paddingHorizontal: 15, paddingBottom: 15, backgroundColor: appColor.White },
  toTop: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    gap: 4,
    minWidth: 150,
    minHeight: 36,
    paddingHorizontal: 15,
    marginVertical: 15,
    borderRadius: 20,
    backgroundColor: "#0A7D33",
  },
});
