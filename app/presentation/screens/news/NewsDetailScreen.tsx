import { useEffect, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { CMSPage } from "../../components/cms/CMSPage";
import { shareUrl } from "../../components/feedback/shareUrl";
import { HeaderShareIcon } from "../../components/header/HeaderShareIcon";
import { getPostUrl } from "./getPostUrl";

/** A post in the layout that the shop's editors made for the application. */
export function NewsDetailScreen({ navigation, route }: ScreenProps<"NewsDetailScreen">) {
  const { itemNews } = route.params;
  useEffect(() => GTMGateway.sendScreenViewEvent("NewsDetailScreen"), []);
  useLayoutEffect(() => {
    // The title appears only in the browser tab, because the header has no space for it.
    navigation.setOptions({ title: itemNews.name, headerTitle: "" });
    const url = getPostUrl(itemNews);
    if (!url) return;
    const sharePost = () => void shareUrl(`${itemNews.name} ${url}`, url, itemNews.name).catch(() => {});
    navigation.setOptions({ headerRight: () => <HeaderShareIcon onHandelShare={sharePost} /> });
  }, [navigation, itemNews]);
  return (
    <View style={styles.screen}>
      <CMSPage item={itemNews.content} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: appColor.White } });
