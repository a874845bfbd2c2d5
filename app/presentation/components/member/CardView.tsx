import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CurrencyHelper } from "../../../domain/CurrencyHelper";
import type { CustomAttribute } from "../../../domain/catalog/catalogRecords";
import { getFullName } from "../../../domain/member/address";
import type { Customer } from "../../../domain/member/memberRecords";
import { getMembership } from "../../../domain/member/membership";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { ButtonText } from "../base/ButtonText";
import { ImageRenderer } from "../base/ImageRenderer";
import { TextPrimary } from "../base/TextPrimary";
import { BarCodeModal } from "./BarCodeModal";

type Props = {
  customAttributes?: CustomAttribute[];
  profileData?: Pick<Customer, "firstname" | "lastname">;
  onExchangePress?: () => void;
};

export const CardView = memo(function CardView({ customAttributes, profileData, onExchangePress }: Props) {
  const [isBarcodeShown, setBarcodeShown] = useState(false);
  const membership = getMembership(customAttributes);
  const { isDiamond, cardNumber, points, spendPercentage, remainingSpend, canExchangePoints } = membership;
  const spendForDiamond = getString("spendForDiamond", { amount: CurrencyHelper.formatPrice(remainingSpend) });
  const owner = getFullName(profileData ?? {});

  return (
    <View style={styles.view}>
      <View style={styles.points}>
        <View>
          <TextPrimary>{getString("yourPoint")}</TextPrimary>
          <TextPrimary fontSize={appDimension.Font.Huge} fontWeight="600">
            {CurrencyHelper.formatPrice(points)}
          </TextPrimary>
        </View>
        {onExchangePress && canExchangePoints && (
          <BlackButton
            title={getString("exchangePoint")}
            height={40}
            style={styles.exchange}
            onPress={onExchangePress}
          />
        )}
      </View>

      <View style={styles.card}>
        <ImageRenderer
          source={isDiamond ? appImage.Customer.CardDiamondNew : appImage.Customer.CardNew}
          style={styles.picture}
          resizeMode="cover"
        />
        <View style={styles.owner}>
          <CardText>{owner}</CardText>
          <CardText>{cardNumber}</CardText>
        </View>
      </View>

      {!isDiamond && (
        <>
          <ProgressRank label={spendForDiamond} progress={spendPercentage} />
          <TextPrimary fontWeight="600" style={styles.remainingSpend}>
            {spendForDiamond}
          </TextPrimary>
        </>
      )}

      <View style={styles.buttons}>
        {cardNumber !== "" && (
          <ButtonText
            title={getString("barCode")}
            iconSrc={appImage.Icons.QR}
            iconSize={14}
            onPress={() => setBarcodeShown(true)}
          />
        )}
        <ButtonText
          title={getString("viewPointHistory")}
          containerStyle={styles.history}
          onPress={() => NavigationController.navigate(Routes.HistoryPoint)}
        />
      </View>
      <BarCodeModal visible={isBarcodeShown} cardNumber={cardNumber} onDismiss={() => setBarcodeShown(false)} />
    </View>
  );
});

const CardText = ({ children }: { children: string }) => (
  <TextPrimary
    numberOfLines={1}
    color={appColor.White}
    fontSize={appDimension.Font.Large}
    fontWeight="700"
    textTransform="uppercase"
  >
    {children}
  </TextPrimary>
);

const ProgressRank = ({ label, progress }: { label: string; progress: number }) => (
  <View style={styles.progress}>
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={progress}
      style={styles.track}
    >
      <View style={[styles.reached, { width: `${Math.min(progress, 100)}%` }]} />
    </View>
    <View style={styles.nextTier}>
      <appImage.Icons.DiamondSVG width={24} height={24} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  view: { marginHorizontal: appDimension.Spacing.Large },
  points: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  exchange: { paddingHorizontal: appDimension.Spacing.Large },
  card: {
    width: "100%",
    maxWidth: 448,
    alignSelf: "center",
    justifyContent: "center",
    marginTop: appDimension.Spacing.Large,
  },
  picture: { width: "100%", height: "auto", aspectRatio: 343 / 220, borderRadius: 10 },
  owner: { position: "absolute", left: 25, right: 25 },
  progress: { flexDirection: "row", alignItems: "center", marginTop: appDimension.Spacing.Medium },
  track: { flex: 1, height: 8, borderRadius: 5, backgroundColor: appColor.Hex.HexD4D5D9 },
  reached: { height: 8, borderRadius: 5, backgroundColor: appColor.Hex.HexE5002B },
  nextTier: {
    width: 25,
    height: 25,
    marginLeft: 5,
    borderRadius: 13,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
  remainingSpend: { marginTop: appDimension.Spacing.Tiny, textAlign: "center" },
  buttons: { flexDirection: "row", gap: appDimension.Spacing.Large, marginTop: appDimension.Spacing.Small },
  history: { flex: 1 },
});
