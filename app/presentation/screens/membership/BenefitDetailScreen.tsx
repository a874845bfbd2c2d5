import { ScrollView, StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { type CardTier, getMembership, typeCard } from "../../../domain/member/membership";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCmsBlock } from "../../../state/cms";
import { selectCustomer } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { Heading } from "../../components/base/Heading";
import { TextButtonWithArrow } from "../../components/base/TextButtonWithArrow";
import { TextPrimary } from "../../components/base/TextPrimary";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { TermConditionModal } from "../../components/member/TermConditionModal";
import { usePointExchange } from "../../components/member/usePointExchange";
import { benefitBlockIds, formatPointsInRupiah, getTierAccess, parseBenefits } from "./benefitRules";
import { CMSPageBenefit } from "./CMSPageBenefit";

export function BenefitDetailScreen({ type }: { type: CardTier }) {
  const customer = useAppSelector((state) => selectCustomer(state).data);
  const { isUnlocked, canExchange } = getTierAccess(type, customer);
  const { data, error, isLoading, reload } = useLoad(getCmsBlock, benefitBlockIds[type]);
  const exchange = usePointExchange(canExchange);
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        {isUnlocked ? (
          <>
            <View style={styles.balance}>
              <View style={[styles.texts, styles.grow]}>
                <TextPrimary>{getString("currentlyYouHave")}</TextPrimary>
                <TextPrimary fontSize={appDimension.Font.Huge} fontWeight="700">
                  {formatPointsInRupiah(Number(getMembership(customer?.custom_attributes).points))}
                </TextPrimary>
                <TextPrimary>{getString("kelvantiRewardPoint")}</TextPrimary>
              </View>
              {canExchange && (
                <BlackButton
                  title={getString("exchangePoint")}
                  height={40}
                  style={styles.exchange}
                  onPress={exchange.open}
                />
              )}
            </View>
            <TextButtonWithArrow
              title={getString("viewPointsHistory")}
              borderTopWidth={1}
              borderBottomWidth={1}
              iconSVG={appImage.Icons.ChevronRightSVG}
              onPress={() => NavigationController.navigate(Routes.HistoryPoint)}
            />
          </>
        ) : (
          <View style={styles.texts}>
            <TextPrimary>{getString("open10000points")}</TextPrimary>
            <Heading fontWeight="700">
              {getString(type === typeCard.diamondCard ? "diamondBenefits" : "redMemberCardBenefits")}
            </Heading>
          </View>
        )}
        {error ? (
          <ErrorView onRetry={reload} />
        ) : (
          <CMSPageBenefit benefits={parseBenefits(data)} isLocked={!isUnlocked} />
        )}
      </ScrollView>
      <Loading notFull loading={isLoading} />
      {canExchange && <TermConditionModal exchange={exchange} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { flexGrow: 1, padding: appDimension.Spacing.Large },
  balance: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", marginBottom: appDimension.Spacing.Large },
  texts: { gap: appDimension.Spacing.Tiny },
  grow: { flexGrow: 1, flexBasis: 140 },
  exchange: { paddingHorizontal: appDimension.Spacing.Large },
});
