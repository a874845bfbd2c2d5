import { ScrollView, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { buildArticlePage } from "../../../domain/catalog/descriptionHtml";
import { HtmlView } from "../../../platform/HtmlView";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCmsBlock } from "../../../state/cms";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextButtonWithArrow } from "../../components/base/TextButtonWithArrow";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { parseTerms } from "./parseTerms";

export function TermAndConditionScreen() {
  const { data, error, isLoading, reload } = useLoad(getCmsBlock, "terms_conditions_mobile");
  if (error) return <ErrorView onRetry={reload} />;
  const terms = data && parseTerms(data);
  return (
    <View style={styles.screen}>
      {terms && (
        <ScrollView contentContainerStyle={styles.content}>
          <Heading fontWeight="700">{getString("tableOfContents").toUpperCase()}</Heading>
          <HtmlView label={getString("termsAndConditions")} html={buildArticlePage(terms.introductionHtml)} />
          {terms.chapters.map(({ title }, index) => (
            <TextButtonWithArrow
              key={String(index)}
              title={title}
              borderBottomWidth={1}
              iconSVG={appImage.Icons.ChevronRightSVG}
              onPress={() =>
                NavigationController.navigate(Routes.TermConditionDetail, { index, items: terms.chapters })
              }
            />
          ))}
        </ScrollView>
      )}
      <Loading notFull loading={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { padding: 16, gap: 12 },
});
