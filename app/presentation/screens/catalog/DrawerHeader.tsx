import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { CurrencyHelper } from "../../../domain/CurrencyHelper";
import { getFullName } from "../../../domain/member/address";
import type { Customer } from "../../../domain/member/memberRecords";
import { getMembership } from "../../../domain/member/membership";
import { fontScale } from "../../../platform/fontScale";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { selectCustomer } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BaseText } from "../../components/base/BaseText";
import { Touchable } from "../../components/base/Touchable";

export function DrawerHeader() {
  const profile = useAppSelector(selectCustomer).data;
  return (
    <View style={[styles.strip, profile && styles.memberStrip]}>
      <Touchable style={styles.half} onPress={() => NavigationController.navigate(Routes.More)}>
        {profile ? (
          <MemberSummary profile={profile} />
        ) : (
          <>
            <appImage.Icons.UserMasuk width={32} height={32} />
            <BaseText style={styles.text}>{getString("signIn")}</BaseText>
          </>
        )}
      </Touchable>
      <View style={styles.divider} />
      <Touchable style={styles.half} onPress={() => NavigationController.navigate(Routes.Location)}>
        <appImage.Icons.Storefront width={32} height={32} />
        <BaseText style={styles.text}>{getString("storeLocator")}</BaseText>
      </Touchable>
    </View>
  );
}

function MemberSummary({ profile }: { profile: Customer }) {
  const { firstname = "", custom_attributes } = profile;
  const { isDiamond, points } = getMembership(custom_attributes);
  const balance = getString("pointsAmount", { points: CurrencyHelper.formatPrice(points) });
  // The diamond badge is so wide that the balance needs two lines.
  const shownBalance = isDiamond ? balance.replace(" ", " \n") : balance;
  const { DiamondImg, Red } = appImage.Icons;
  return (
    <>
      <View style={styles.circle}>
        <BaseText style={styles.initial}>{firstname.trim().slice(0, 1)}</BaseText>
      </View>
      <View style={styles.member}>
        <BaseText numberOfLines={1} style={styles.name}>
          {getFullName(profile)}
        </BaseText>
        <View style={styles.tier}>
          {isDiamond ? <DiamondImg width={58} height={20} /> : <Red width={36} height={20} />}
          <BaseText style={styles.points}>{shownBalance}</BaseText>
        </View>
      </View>
    </>
  );
}

const { Spacing, Font } = appDimension;

const styles = StyleSheet.create({
  strip: { flexDirection: "row", alignItems: "center", minHeight: 64 },
  memberStrip: { minHeight: 80 },
  half: {
    flex: 1,
    alignSelf: "stretch",
    flexDirection: "row",
    alignItems: "center",
    gap: Spacing.Small,
    paddingHorizontal: Spacing.Large,
  },
  divider: { width: 1, height: 48, backgroundColor: appColor.Black },
  text: { flexShrink: 1, fontSize: Font.Small, fontWeight: "600", color: appColor.Black },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Black,
  },
  // Ignore the device's font size, because the circle around the letter doesn't grow with it.
  initial: {
    fontSize: 26 / fontScale,
    lineHeight: 32 / fontScale,
    fontWeight: "700",
    textTransform: "uppercase",
    color: appColor.White,
  },
  member: { flex: 1 },
  name: { fontSize: Font.Small, fontWeight: "600", color: appColor.Black },
  tier: { flexDirection: "row", alignItems: "center", gap: Spacing.Tiny, minHeight: 30 },
  points: { flexShrink: 1, fontSize: Font.Tiny, color: appColor.Black },
});
