import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { CurrencyHelper } from "../../../domain/CurrencyHelper";
import { getMembership } from "../../../domain/member/membership";
import { fontScale } from "../../../platform/fontScale";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { selectCustomer } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable } from "../base/Touchable";
import { useIsWideWindow } from "../base/windowSize";
import { BarCodeModal } from "../member/BarCodeModal";

export function RewardsSection() {
  const [isBarcodeShown, setBarcodeShown] = useState(false);
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const tierLooks = useIsWideWindow() ? wideTierLooks : narrowTierLooks;
  if (!customer)
    return <View aria-busy style={[styles.strip, styles.loading, { aspectRatio: tierLooks.red.aspectRatio }]} />;

  const { isDiamond, cardNumber, points, remainingSpend } = getMembership(customer.custom_attributes);
  const { picture, aspectRatio, Card, tier } = isDiamond ? tierLooks.diamond : tierLooks.red;
  const pointsText = getString("pointsAmount", { points: CurrencyHelper.formatPrice(points) });
  const remainingSpendText = ` Rp ${CurrencyHelper.formatPrice(remainingSpend)}`;

  return (
    <View style={[styles.strip, { aspectRatio }]}>
      <ImageRenderer source={picture} style={styles.picture} resizeMode="stretch" />
      <View style={styles.buttonRow}>
        <RewardsButton
          title={getString("tierTitle")}
          text={tier}
          onPress={() => NavigationController.navigate(Routes.More)}
        >
          <Card width={28} height={42} />
        </RewardsButton>
        <View style={styles.divider} />
        <RewardsButton
          title={getString("pointsTitle")}
          text={pointsText}
          onPress={() => NavigationController.navigate(Routes.HistoryPoint)}
        />
        {cardNumber !== "" && (
          <Touchable
            accessibilityLabel={getString("barCode")}
            style={styles.barcodeButton}
            hitSlop={8}
            onPress={() => setBarcodeShown(true)}
          >
            <appImage.Icons.QrCodeSVG width={24} height={24} />
          </Touchable>
        )}
      </View>
      {!isDiamond && (
        <View style={styles.nextTier}>
          <TextPrimary numberOfLines={2} fontSize={appDimension.Font.Tiny} style={styles.nextTierText}>
            {NEXT_TIER.before}
            <TextPrimary fontSize={appDimension.Font.Tiny} fontWeight="700">
              {remainingSpendText}
            </TextPrimary>
            {NEXT_TIER.after}
          </TextPrimary>
        </View>
      )}
      <BarCodeModal visible={isBarcodeShown} cardNumber={cardNumber} onDismiss={() => setBarcodeShown(false)} />
    </View>
  );
}

type RewardsButtonProps = { title: string; text: string; onPress: () => void; children?: ReactNode };

const RewardsButton = ({ title, text, onPress, children }: RewardsButtonProps) => (
  <Touchable accessibilityLabel={`${title}: ${text}`} style={styles.rewardsButton} onPress={onPress}>
    {children}
    <View>
      <View style={styles.title}>
        <TextPrimary fontSize={appDimension.Font.Tiny}>{title}</TextPrimary>
        <appImage.Icons.CaretRight width={10} height={10} />
      </View>
      <TextPrimary numberOfLines={1} fontWeight="700">
        {text}
      </TextPrimary>
    </View>
  </Touchable>
);

const NEXT_TIER = {
  before: getString("shopping"),
  after: ` ${getString("again")} ${getString("toBecomeDiamondMember")}`,
};

const { RewardsBg, RewardsTabBg, DRewardsBg, RewardsTabBgD, NewRewardsCard, DiamondCard } = appImage.Icons;

const red = { Card: NewRewardsCard, tier: getString("redName") };
const diamond = { Card: DiamondCard, tier: getString("diamondName") };

const narrowTierLooks = {
  red: { ...red, picture: RewardsBg, aspectRatio: 347 / 116 / fontScale },
  diamond: { ...diamond, picture: DRewardsBg, aspectRatio: 347 / 85 / fontScale },
};
const wideTierLooks = {
  red: { ...red, picture: RewardsTabBg, aspectRatio: 1006 / 176 / fontScale },
  diamond: { ...diamond, picture: RewardsTabBgD, aspectRatio: 1006 / 136 / fontScale },
};

const { Small, Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  strip: { alignSelf: "stretch", marginHorizontal: Large },
  loading: { borderRadius: 8, backgroundColor: appColor.Hex.HexF8F8F8 },
  picture: { ...StyleSheet.absoluteFill, width: "auto", height: "auto" },
  buttonRow: { flex: 1, flexDirection: "row", alignItems: "center", gap: Medium, paddingHorizontal: Large },
  rewardsButton: { height: "100%", flexDirection: "row", alignItems: "center", gap: Small },
  title: { flexDirection: "row", alignItems: "center", gap: 2 },
  divider: { width: 1, height: 32, backgroundColor: appColor.Hex.HexD4D5D9 },
  barcodeButton: { marginLeft: "auto" },
  // The height of the strip behind this text. The strip is part of the background image.
  nextTier: { height: "32%", justifyContent: "center", paddingHorizontal: Large },
  // Keeps the lines close together, because the text needs two lines on narrow phones.
  nextTierText: { lineHeight: 13 },
});
