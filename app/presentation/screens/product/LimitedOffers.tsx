import { memo, useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { ProductRecord } from "../../../domain/catalog/Product";
import { clipboard } from "../../../platform/clipboard";
import { selectStoreConfig } from "../../../state/general";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { useIsNarrowWindow, useWindowWidth } from "../../components/base/windowSize";
import { CountTimerView } from "../../components/cms/CountTimerView";
import { useTileRow } from "../../components/cms/useTileRow";
import { getUnexpiredLimitedOffers, type LimitedOffer } from "./productOffers";

export const LimitedOffers = memo(function LimitedOffers({ product }: { product: ProductRecord }) {
  const config = useAppSelector((state) => selectStoreConfig(state).data?.[0]);
  const [now, setNow] = useState(Date.now);
  const [copiedCode, setCopiedCode] = useState<string>();
  const windowWidth = useWindowWidth();
  const cardWidth = windowWidth - NEXT_CARD_VISIBLE_WIDTH;
  const tileRow = useTileRow({ step: cardWidth, advancesAutomatically: false });
  const offers = getUnexpiredLimitedOffers(product, config, now);
  const nextExpiry = Math.min(...offers.map(({ endsAt }) => endsAt ?? Number.POSITIVE_INFINITY));

  useEffect(() => {
    if (!Number.isFinite(nextExpiry)) return;
    // The time in the state is outdated if the offers have loaded long after this component was mounted.
    setNow(Date.now());
    const timer = setTimeout(() => setNow(Date.now()), nextExpiry - Date.now() + EXPIRY_MARGIN_MS);
    return () => clearTimeout(timer);
  }, [nextExpiry]);

  const copy = (code: string) =>
    // If the device can't copy the code, the button doesn't change.
    void clipboard.write(code).then(
      () => setCopiedCode(code),
      () => {},
    );

  if (offers.length === 0) return null;
  const isSingle = offers.length === 1;
  return (
    <View style={styles.block}>
      <Heading fontSize={appDimension.Font.Small} style={styles.title}>
        {getString("limitedOffer")}
      </Heading>
      <ScrollView {...tileRow.scrollViewProps} contentContainerStyle={!isSingle && styles.several}>
        {offers.map((offer) => (
          <View
            key={offer.coupon_code}
            style={[
              styles.cardArea,
              isSingle ? { width: windowWidth, paddingRight: Spacing.Large } : { width: cardWidth },
            ]}
          >
            <OfferCard
              offer={offer}
              secondsLeft={offer.endsAt && Math.round((offer.endsAt - now) / 1000)}
              isCopied={offer.coupon_code === copiedCode}
              onCopy={copy}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
});

type CardProps = {
  offer: LimitedOffer;
  secondsLeft?: number;
  isCopied: boolean;
  onCopy: (code: string) => void;
};

function OfferCard({ offer: { name, description, coupon_code }, secondsLeft, isCopied, onCopy }: CardProps) {
  const isNarrow = useIsNarrowWindow();
  const maxLines = isNarrow ? 5 : 2;
  const codeLabel = `${coupon_code} : `;
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <TextPrimary numberOfLines={maxLines} fontWeight="700">
          {name}
        </TextPrimary>
        <TextPrimary numberOfLines={maxLines} fontSize={appDimension.Font.Tiny} color={appColor.Hex.Hex535353}>
          {description}
        </TextPrimary>
        {secondsLeft !== undefined && (
          <View style={styles.line}>
            <TextPrimary fontSize={appDimension.Font.Tiny}>{codeLabel}</TextPrimary>
            <CountTimerView timeLeft={secondsLeft} />
          </View>
        )}
      </View>
      <appImage.Icons.prodLimitOfferSVG />
      <Touchable
        accessibilityLabel={`${getString("copy")} ${coupon_code}`}
        hitSlop={6}
        style={[styles.copy, isNarrow && styles.narrow, isCopied && styles.copied]}
        onPress={() => onCopy(coupon_code)}
      >
        <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="600" color={appColor.White}>
          {getString("copy")}
        </TextPrimary>
      </Touchable>
    </View>
  );
}

const { Spacing } = appDimension;

/** Added to the time that an offer has left, so that it has certainly expired when the timer removes it. */
const EXPIRY_MARGIN_MS = 500;
const NEXT_CARD_VISIBLE_WIDTH = 24;

const styles = StyleSheet.create({
  block: { marginBottom: Spacing.Large },
  title: { marginHorizontal: Spacing.Large, marginBottom: Spacing.Small },
  several: { paddingRight: NEXT_CARD_VISIBLE_WIDTH },
  cardArea: { paddingLeft: Spacing.Large },
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Medium,
    flexGrow: 1,
    minHeight: 94,
    padding: Spacing.Medium,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: appColor.Hex.HexD4D5D9,
  },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  copy: {
    width: 75,
    height: 32,
    borderRadius: 16,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
  narrow: { width: 56 },
  copied: { backgroundColor: appColor.Hex.Hex11B443 },
});
