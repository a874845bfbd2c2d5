import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import { type ReactNode, useCallback, useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import { type FlatList, StyleSheet, View } from "react-native";
import { CMS } from "../../../config/contentConstants";
import { useAppDispatch, useAppSelector } from "../../../data/store";
import type { PageNode } from "../../../domain/catalog/CMSItem";
import { MemoryGateway } from "../../../gateway/MemoryGateway";
import { InsiderGateway } from "../../../integrations/InsiderGateway";
import { appEvents } from "../../../platform/appEvents";
import { appState } from "../../../platform/appState";
import { backButton } from "../../../platform/backButton";
import { FacebookAppLink } from "../../../platform/FacebookAppLink";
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
import { CATEGORY_STRIP_HEIGHT, CategoryStrip } from "../../components/header/CategoryStrip";
import { HomePlaceholder } from "./HomePlaceholder";
import { openPendingLinks, reportHomeView } from "./homeStartup";

const OPEN_LINKS_DELAY_MS = 200;

/** The content page that the shop opens with. Links and banners put other pages in its place. */
export function HomeScreen({ route }: Pick<ScreenProps<"Home">, "route">) {
  const dispatch = useAppDispatch();
  const page = useAppSelector(selectCMSReducer);
  const { data, isFetching, params, success, error } = page;
  const { home, shownId, isReloading } = useVisiblePage(page);
  const list = useScrollToTop(shownId);

  // Whoever asked for another page would only see that nothing happens.
  const showLoadError = useEffectEvent(() => {
    if (!isFetching && error && data && params !== shownId) DropDownHolder.showErrorAlert(error.message);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request ends once.
  useEffect(() => showLoadError(), [isFetching, error]);

  const startHomeScreen = useEffectEvent(() => {
    const pageId = route.params?.pageId ?? CMS.HOME_PAGE_ID;
    // The application asks for its first page while the shop is still being built.
    const isRequested = (isFetching || success) && params === pageId;
    if (!isRequested && MemoryGateway.get("LoadCMSDeepLink") !== true) dispatch(getCMS(pageId));
    for (const load of [getPromoBuyOneGetOne, getRecentViewProducts, registerDevice, getKlevuSortData])
      dispatch(load());
    FacebookAppLink.initializeSDK();
    setTimeout(openPendingLinks, OPEN_LINKS_DELAY_MS);
    void reportHomeView();
  });
  useEffect(() => startHomeScreen(), []);
  // Back at the home page leaves the application, which may live on: who returns finds this same page.
  useEffect(() => appState.onChange((state) => void (state === "active" && openPendingLinks())), []);

  const handleBack = useEffectEvent(() => {
    // Once the home page has been asked for, nobody is held by a line that doesn't bring it.
    if (data && ![shownId, params].includes(CMS.HOME_PAGE_ID)) {
      dispatch(getCMS(CMS.HOME_PAGE_ID));
      return true;
    }
    MemoryGateway.set("HomeLoaded", null);
    return "leave";
  });
  useFocusEffect(
    useCallback(() => {
      InsiderGateway.sendVisitHomePageEvent();
      return backButton.onPress(() => handleBack());
    }, []),
  );

  // A page that didn't come leaves the one before it open.
  const openId = data ? shownId : params || CMS.HOME_PAGE_ID;
  const refresh = () => {
    dispatch(getCMS(openId));
    dispatch(getFlashSale());
    dispatch(getRecentViewProducts());
  };
  const pull = usePullToRefresh({ isLoading: isFetching, error, onRefresh: refresh });

  // The device keeps the page: one that can't be drawn would meet the shopper at every start.
  const discardPage = (error: unknown) => {
    dispatch(getCMS.reset());
    dispatch(getCMS.failure(error));
  };

  const renderPage = (id: string, item?: PageNode) =>
    item && (
      <PageLayer key={id} isShown={id === shownId}>
        <ErrorBoundary resetKey={item} onError={discardPage}>
          <CMSPage
            ref={id === shownId ? list : undefined}
            item={item}
            isFetching={isReloading}
            onRefresh={pull.onRefresh}
            isFromPromo
            playsVideos={id === shownId}
          />
        </ErrorBoundary>
      </PageLayer>
    );
  return (
    <View style={styles.screen}>
      <CategoryStrip />
      {renderPage(CMS.HOME_PAGE_ID, home)}
      {shownId !== CMS.HOME_PAGE_ID && renderPage(shownId, data)}
      {!data && (error ? <ErrorView onRetry={refresh} /> : <HomePlaceholder />)}
      <Loading notFull loading={data !== undefined && isFetching && params !== shownId} />
    </View>
  );
}

/**
 * Another page shows, from its top, once it has come. The home page stays below it as it was left, and is there again as
 * soon as it is asked for.
 */
function useVisiblePage({ data, params = CMS.HOME_PAGE_ID, isFetching, error }: ReturnType<typeof selectCMSReducer>) {
  const dataId = useLastDefined(isFetching || error ? undefined : params) ?? params;
  const newestHome = useLastDefined(dataId === CMS.HOME_PAGE_ID ? data : undefined);
  const home = data && newestHome;
  const isThere = params === dataId || (params === CMS.HOME_PAGE_ID && home !== undefined);
  const shownId = useLastDefined(isThere ? params : undefined) ?? dataId;
  return { home, shownId, isReloading: isFetching && params === dataId };
}

function PageLayer({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const isInFront = useContext(IsScreenInFrontContext);
  return (
    <View
      {...getInertProps(!isShown)}
      pointerEvents={isShown ? "auto" : "none"}
      style={[styles.place, !isShown && styles.unseen]}
    >
      <IsScreenInFrontContext value={isInFront && isShown}>{children}</IsScreenInFrontContext>
    </View>
  );
}

/** The Home tab leads a shopper who is there already back to the top; who comes from another tab finds the place again. */
function useScrollToTop(shownId: string) {
  const list = useRef<FlatList<PagePart>>(null);
  const isInFront = useIsFocused();
  const [scrollRequest, setScrollRequest] = useState<{ animated: boolean }>();
  const requestScroll = useEffectEvent(() => isInFront && setScrollRequest({ animated: shownId === CMS.HOME_PAGE_ID }));
  useEffect(() => appEvents.on("toggleMenuFocus", () => requestScroll()), []);
  // The home page may have come back into view by the same press: only now the list is its own.
  useEffect(() => {
    if (scrollRequest) list.current?.scrollToOffset({ offset: 0, ...scrollRequest });
  }, [scrollRequest]);
  return list;
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CATEGORY_STRIP_HEIGHT, backgroundColor: appColor.White },
  place: { ...StyleSheet.absoluteFill, top: CATEGORY_STRIP_HEIGHT },
  // Without its room a list forgets what it has drawn.
  unseen: { opacity: 0 },
});
