import { useFocusEffect, useIsFocused, useNavigation } from "@react-navigation/native";
import { type ReactNode, useCallback, useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { type FlatList, StyleSheet, View } from "react-native";
import { CMS } from "../../../config/contentConstants";
import { CATEGORY_STRIP_HEIGHT } from "../../../config/homePageSizes";
import { loadMissingSharedData } from "../../../data/loadMissingSharedData";
import { useAppSelector, useAppStore } from "../../../data/store";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { appEvents } from "../../../platform/appEvents";
import { appState } from "../../../platform/appState";
import { backButton } from "../../../platform/backButton";
import { FacebookAppLink } from "../../../platform/FacebookAppLink";
import { openNotFoundScreen } from "../../../routing/openListing";
import type { ScreenProps } from "../../../routing/routeParams";
import { registerDevice } from "../../../state/general";
import { getCMS, getFlashSale, selectCMSReducer } from "../../../state/home";
import { getKlevuSortData, getRecentViewProducts } from "../../../state/product";
import { getPromoBuyOneGetOne } from "../../../state/promo";
import { appColor } from "../../../theme/appColor";
import { getInertProps } from "../../components/base/getInertProps";
import { IsScreenInFrontContext } from "../../components/base/IsScreenInFrontContext";
import { useLastDefined } from "../../components/base/useLastDefined";
import { usePullToRefresh } from "../../components/base/usePullToRefresh";
import type { PagePart } from "../../components/cms/buildPageParts";
import { CMSPage } from "../../components/cms/CMSPage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { ErrorBoundary } from "../../components/feedback/ErrorBoundary";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { CategoryStrip } from "../../components/header/CategoryStrip";
import { HomePlaceholder } from "./HomePlaceholder";
import { holdLinksBack, openPendingLinks, reportHomeView } from "./homeStartup";
import { useReloadAfterSale } from "./useReloadAfterSale";

const OPEN_LINKS_DELAY_MS = 200;

/** Shows the home page. Links and banners can replace it by another content page. */
export function HomeScreen({ route }: Pick<ScreenProps<"Home">, "route">) {
  const store = useAppStore();
  const { dispatch } = store;
  const navigation = useNavigation();
  const page = useAppSelector(selectCMSReducer);
  const { data, isFetching, params: requestedId, success, error } = page;
  const { home, shownId } = useVisiblePage(page);
  const list = useScrollToTop(shownId);

  const showLoadError = useEffectEvent(() => {
    if (isFetching || !error) return;
    const isContentPageGone = error.status === 404 && requestedId !== CMS.HOME_PAGE_ID;
    if (isContentPageGone) {
      if (navigation.isFocused()) openNotFoundScreen();
      dispatch(getCMS(CMS.HOME_PAGE_ID));
      return;
    }
    // Show an alert if the previous page is still visible. On an empty screen, an error view appears instead.
    if (data && requestedId !== shownId) DropDownHolder.showErrorAlert(error.message);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: show the error once for each request.
  useEffect(() => showLoadError(), [isFetching, error]);

  const startHomeScreen = useEffectEvent(() => {
    const pageId = route.params?.pageId ?? CMS.HOME_PAGE_ID;
    // Don't request the page again if it was already requested during the app launch.
    const isRequested = (isFetching || success) && requestedId === pageId;
    const isLinkOpeningPage = MemoryGateway.get("LoadCMSDeepLink") === true;
    if (!isRequested && !isLinkOpeningPage) dispatch(getCMS(pageId));
    dispatch(getPromoBuyOneGetOne());
    dispatch(getRecentViewProducts());
    dispatch(registerDevice());
    dispatch(getKlevuSortData());
    FacebookAppLink.initializeSDK();
    setTimeout(openPendingLinks, OPEN_LINKS_DELAY_MS);
    void reportHomeView();
  });
  useEffect(() => startHomeScreen(), []);
  // Open links that arrived after the shopper had left the application with the Back button.
  useEffect(() => {
    return appState.onChange((state) => {
      if (state === "active") openPendingLinks();
    });
  }, []);

  const handleBack = useEffectEvent(() => {
    // If the home page is already requested, leave the application, because the request may never end.
    const isHomeShownOrRequested = shownId === CMS.HOME_PAGE_ID || requestedId === CMS.HOME_PAGE_ID;
    if (data && !isHomeShownOrRequested) {
      dispatch(getCMS(CMS.HOME_PAGE_ID));
      return true;
    }
    holdLinksBack();
    return "leave";
  });
  useFocusEffect(
    useCallback(() => {
      InsiderGateway.sendVisitHomePageEvent();
      return backButton.onPress(() => handleBack());
    }, []),
  );

  const refresh = () => {
    // Refresh the visible page, because the requested one may have failed to load.
    dispatch(getCMS(data ? shownId : requestedId || CMS.HOME_PAGE_ID));
    dispatch(getFlashSale());
    dispatch(getRecentViewProducts());
    loadMissingSharedData(store);
  };
  const pull = usePullToRefresh({ isLoading: isFetching, error, onRefresh: refresh });
  const reloadAfterSale = useReloadAfterSale(shownId);

  // Delete a page that can't be rendered. Otherwise every app launch would fail, because the page is saved on the
  // device.
  const discardPage = (renderingError: unknown) => {
    dispatch(getCMS.reset());
    dispatch(getCMS.failure(renderingError));
  };

  const renderPage = (id: string, item?: PageNode) => {
    if (!item) return undefined;
    const isShown = id === shownId;
    return (
      <PageLayer key={id} isShown={isShown}>
        <ErrorBoundary resetKey={item} onError={discardPage}>
          <CMSPage
            ref={isShown ? list : undefined}
            item={item}
            refreshing={isShown && pull.refreshing}
            onRefresh={pull.onRefresh}
            onSaleEnd={reloadAfterSale}
            isFromPromo
            playsVideos={isShown}
          />
        </ErrorBoundary>
      </PageLayer>
    );
  };
  return (
    <View style={styles.screen}>
      <CategoryStrip />
      {renderPage(CMS.HOME_PAGE_ID, home)}
      {shownId !== CMS.HOME_PAGE_ID && renderPage(shownId, data)}
      {!data && (error ? <ErrorView onRetry={refresh} /> : <HomePlaceholder />)}
      <Loading notFull loading={data !== undefined && isFetching && requestedId !== shownId} />
    </View>
  );
}

/**
 * Shows the previous page until the requested one is loaded. The home page always stays rendered, so that it can appear
 * again at once, at the same scroll position.
 *
 * | situation                                | requested | loaded   | visible       |
 * | ---------------------------------------- | --------- | -------- | ------------- |
 * | app launch, the device saved a campaign  | home      | campaign | campaign      |
 * | the home page has arrived                | home      | home     | home          |
 * | the shopper opens a campaign             | campaign  | home     | home          |
 * | the campaign has arrived                 | campaign  | campaign | campaign      |
 * | the shopper goes back                    | home      | campaign | home, at once |
 */
function useVisiblePage({ data, params: requestedId = CMS.HOME_PAGE_ID }: ReturnType<typeof selectCMSReducer>) {
  // While another page is loading, or if that fails, `data` is still the previous page.
  const loadedId = data?.pageId ?? requestedId;
  const lastHome = useLastDefined(loadedId === CMS.HOME_PAGE_ID ? data : undefined);
  // If a page fails to render, `data` is deleted, and the home page must disappear, too.
  const home = data && lastHome;

  const canShowRequested = loadedId === requestedId || (requestedId === CMS.HOME_PAGE_ID && home !== undefined);
  const shownId = useLastDefined(canShowRequested ? requestedId : undefined) ?? requestedId;
  // At app launch, the saved page can be a campaign. It fills the screen until the home page is loaded.
  return { home: home ?? (shownId === CMS.HOME_PAGE_ID ? data : undefined), shownId };
}

function PageLayer({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const isScreenInFront = useContext(IsScreenInFrontContext);
  return (
    <View
      {...getInertProps(!isShown)}
      pointerEvents={isShown ? "auto" : "none"}
      style={[styles.layer, !isShown && styles.hidden]}
    >
      <IsScreenInFrontContext value={isScreenInFront && isShown}>{children}</IsScreenInFrontContext>
    </View>
  );
}

/**
 * Scrolls to the top when the shopper taps the Home tab on the home screen, but not when coming from another tab:
 * 1. The tap stores a scroll request. If another content page is visible, the same tap also opens the home page.
 * 2. The home page is rendered, and `list` is now its list.
 * 3. The last effect scrolls this list.
 */
function useScrollToTop(shownId: string) {
  const list = useRef<FlatList<PagePart>>(null);
  const isFocused = useIsFocused();
  const [scrollRequest, setScrollRequest] = useState<{ animated: boolean }>();
  const requestScroll = useEffectEvent(() => {
    const isHomeVisible = shownId === CMS.HOME_PAGE_ID;
    if (isFocused) setScrollRequest({ animated: isHomeVisible });
  });
  useEffect(() => appEvents.on("homeTabTap", () => requestScroll()), []);
  useEffect(() => {
    if (scrollRequest) list.current?.scrollToOffset({ offset: 0, ...scrollRequest });
  }, [scrollRequest]);
  return list;
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CATEGORY_STRIP_HEIGHT, backgroundColor: appColor.White },
  layer: { ...StyleSheet.absoluteFill, top: CATEGORY_STRIP_HEIGHT },
  // Not `display: none`, because a list without a size discards its rendered items.
  hidden: { opacity: 0 },
});
