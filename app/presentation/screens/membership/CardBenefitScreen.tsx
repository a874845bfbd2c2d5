import { ScrollView, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { wrapInHtmlPage } from "../../../domain/catalog/descriptionHtml";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import { typeCard } from "../../../domain/member/membership";
import { HtmlView } from "../../../platform/HtmlView";
import { getCmsBlock } from "../../../state/cms";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { benefitBlockIds } from "./benefitRules";

export function CardBenefitScreen() {
  const diamond = useLoad(getCmsBlock, benefitBlockIds[typeCard.diamondCard]);
  const red = useLoad(getCmsBlock, benefitBlockIds[typeCard.redCard]);
  const failedBlocks = [diamond, red].filter(({ error }) => error);
  const reloadFailedBlocks = () => failedBlocks.forEach(({ reload }) => void reload());
  if (failedBlocks.length > 0) return <ErrorView onRetry={reloadFailedBlocks} />;
  return (
    <View style={styles.screen}>
      {diamond.data && red.data && (
        <ScrollView contentContainerStyle={styles.content}>
          <HtmlView
            label={getString("cardBenefit")}
            html={wrapInHtmlPage("", "", getNestedText(diamond.data) + getNestedText(red.data))}
          />
        </ScrollView>
      )}
      <Loading notFull loading={diamond.isLoading || red.isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { padding: appDimension.Spacing.Large },
});
