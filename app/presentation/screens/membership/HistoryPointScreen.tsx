import { useEffect } from "react";
import { SectionList, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { groupByDay } from "../../../domain/groupByDay";
import { reformatJakartaTime } from "../../../domain/jakartaTime";
import type { LoyaltyTransaction } from "../../../domain/member/accountRecords";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { getLoyaltyPoint } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { formatPointsInRupiah } from "./benefitRules";

function formatPointsChange(points: number): string {
  const amount = formatPointsInRupiah(Math.abs(points));
  if (points === 0) return amount;
  return points > 0 ? `+ ${amount}` : `- ${amount}`;
}

export function HistoryPointScreen() {
  const { data, error, isLoading, reload } = useLoad(getLoyaltyPoint);
  useEffect(() => GTMGateway.sendScreenViewEvent("HistoryPointScreen"), []);
  if (error) return <ErrorView onRetry={reload} />;
  return (
    <View style={styles.screen}>
      <SectionList
        sections={groupByDay(data ?? [], ({ transaction_date }) => transaction_date)}
        keyExtractor={({ transaction_id }, index) => transaction_id ?? String(index)}
        ListEmptyComponent={isLoading ? undefined : <EmptyView />}
        contentContainerStyle={styles.content}
        stickySectionHeadersEnabled
        renderSectionHeader={({ section }) => (
          <Heading fontSize={appDimension.Font.Small} fontWeight="700" style={styles.day}>
            {reformatJakartaTime(section.date, "dddd, DD MMM YYYY")}
          </Heading>
        )}
        renderItem={({ item }) => <TransactionRow transaction={item} />}
      />
      <Loading notFull loading={isLoading} />
    </View>
  );
}

const TransactionRow = ({ transaction }: { transaction: LoyaltyTransaction }) => (
  <View style={styles.row}>
    <TextPrimary color={appColor.Hex.Hex717272}>
      {reformatJakartaTime(transaction.transaction_date, "HH:mm [WIB]")}
    </TextPrimary>
    <View style={styles.line}>
      <TextPrimary fontWeight="700">{getString("kelvantiRewardPoint")}</TextPrimary>
      <TextPrimary fontWeight="700" color={appColor.Hex.HexE5002B}>
        {formatPointsChange(transaction.loyalty_value ?? 0)}
      </TextPrimary>
    </View>
    <TextPrimary fontSize={appDimension.Font.Tiny}>{getString("online")}</TextPrimary>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { flexGrow: 1 },
  day: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: appColor.Hex.HexF1F1F1 },
  row: { paddingHorizontal: 16, paddingVertical: 12, gap: 4 },
  line: { flexDirection: "row", justifyContent: "space-between" },
});
