import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { buildArticlePage } from "../../../domain/catalog/descriptionHtml";
import { getNestedText } from "../../../domain/catalog/getNestedText";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { HtmlView } from "../../../platform/HtmlView";
import { getCmsBlock } from "../../../state/cms";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";

export function PrivacyPolicyScreen() {
  const { data, error, isLoading, reload } = useLoad(getCmsBlock, "privacy_policy_page_mobile");
  useEffect(() => GTMGateway.sendScreenViewEvent("PrivacyPolicyScreen"), []);
  if (error) return <ErrorView onRetry={reload} />;
  return (
    <View style={styles.screen}>
      {data && <HtmlView fill label={getString("privacyPolicy")} html={buildArticlePage(getNestedText(data))} />}
      <Loading notFull loading={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, padding: 16, backgroundColor: appColor.White } });
