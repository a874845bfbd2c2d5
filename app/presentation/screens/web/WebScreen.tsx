import { useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { openScreenForPage } from "../../../integrations/openScreenForPage";
import { HtmlView, type ScrollMetrics } from "../../../platform/HtmlView";
import { links } from "../../../platform/links";
import { WebPageView } from "../../../platform/WebPageView";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { NotFoundView } from "../../components/feedback/NotFoundView";
import { shareUrl } from "../../components/feedback/shareUrl";
import { AppHeaderBackImage } from "../../components/header/AppHeaderBackImage";
import { AppHeaderCancelIcon } from "../../components/header/AppHeaderCancelIcon";
import { HeaderShareIcon } from "../../components/header/HeaderShareIcon";
import { HostTitle } from "../../components/header/HostTitle";
import { ScreenReaderTitle } from "../../components/header/ScreenReaderTitle";
import { useWebPage } from "./useWebPage";

/** The text counts as read when the shopper is this close to its end, in pixels. */
const READ_MARGIN = 20;

/** Shows a web page, an article of the shop's blog, or terms that the shopper has to accept. */
export function WebScreen({ navigation, route }: ScreenProps<"WebScreen">) {
  const { url = "", source, foreignHost, hasBottom = false, returnRoute = Routes.CustomerInfo } = route.params;
  const page = useWebPage(route.params);
  const { title = "", hiddenTitle = "" } = page;
  const [isRead, setRead] = useState(false);

  useLayoutEffect(() => {
    navigation.setOptions({
      title: title || hiddenTitle,
      headerTitle: getHeaderTitleComponent(title, foreignHost),
      headerBackImage: () => (hasBottom ? <AppHeaderCancelIcon isProductSizeGuide /> : <AppHeaderBackImage />),
      headerRight: () =>
        source === WEB_SCREEN_SOURCE.BLOG && (
          <HeaderShareIcon onHandelShare={() => void shareUrl(url, url).catch(() => {})} />
        ),
    });
  }, [navigation, title, hiddenTitle, hasBottom, source, foreignHost, url]);

  // Also called when the page has loaded, so that short texts count as read without scrolling.
  const updateIsRead = ({ offset, visibleHeight, contentHeight }: ScrollMetrics) => {
    if (visibleHeight + offset >= contentHeight - READ_MARGIN) setRead(true);
  };
  const agree = () => NavigationController.returnTo(returnRoute, { acceptedTerm: true, time: Date.now() });

  return (
    <View style={styles.screen}>
      {page.hasFailed && <ErrorView onRetry={page.reload} />}
      {page.isNotFound && <NotFoundView />}
      {page.needsNewTab && (
        <BlackButton
          title={getString("openInNewTab")}
          height={44}
          borderRadius={22}
          style={styles.newTabButton}
          onPress={() => links.openExternally(url)}
        />
      )}
      {page.url && (
        <WebPageView
          url={page.url}
          label={title}
          {...(source === WEB_SCREEN_SOURCE.WEBSITE && {
            openInApp: openScreenForPage,
            onLoad: page.showTitle,
            onError: page.showError,
          })}
        />
      )}
      {page.html && (
        <HtmlView
          fill
          html={page.html}
          label={hiddenTitle}
          runScripts={source === WEB_SCREEN_SOURCE.BLOG}
          baseUrl={url}
          onScroll={updateIsRead}
        />
      )}
      {hasBottom && (
        <View style={styles.bottom}>
          <BlackButton title={getString("agree")} height={40} disabled={!isRead} onPress={agree} />
        </View>
      )}
      <Loading loading={page.isLoading === true} notFull />
    </View>
  );
}

function getHeaderTitleComponent(title: string, foreignHost?: string) {
  if (title === foreignHost) return () => <HostTitle host={title} />;
  return title ? undefined : ScreenReaderTitle;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  newTabButton: { alignSelf: "center", marginVertical: "auto", paddingHorizontal: 32 },
  bottom: {
    paddingHorizontal: appDimension.Spacing.Huge,
    paddingTop: appDimension.Spacing.Large,
    paddingBottom: appDimension.Spacing.Large + DeviceHelper.bottomSpace(),
  },
});
