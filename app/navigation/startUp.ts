import { Platform } from "react-native";
import { CMS } from "../config/contentConstants";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { loadMissingSharedData } from "../data/loadMissingSharedData";
import { loadNamesOfNewOptions } from "../data/loadNamesOfNewOptions";
import { sendReadOnlyRequest } from "../data/sendRequest";
import type { AppStore } from "../data/store";
import { dispatch } from "../gateway/dispatch";
import { MemoryGateway } from "../gateway/MemoryGateway";
import { appEvents } from "../platform/appEvents";
import { appState } from "../platform/appState";
import { links } from "../platform/links";
import { marketing } from "../platform/marketing";
import { network } from "../platform/network";
import { permissions } from "../platform/permissions";
import { runWhenIdle } from "../platform/runWhenIdle";
import { updates } from "../platform/updates";
import { NavigationController } from "../routing/NavigationController";
import { Routes } from "../routing/Routes";
import { getFavoriteBrands, getPopularBrands } from "../state/brand";
import {
  getAllCategories,
  getCategory,
  getCategoryListing,
  getCategoryTree,
  getKlevuSearchBanner,
} from "../state/category";
import { countryCode, getProfile } from "../state/customer";
import { getFacebookConfig, getStoreConfig } from "../state/general";
import { getCMS, getFlashSale, selectCMSReducer } from "../state/home";
import { getFlashSaleUpcoming, getPdpPopularBrands, getProductLabel, getRecentViewProducts } from "../state/product";
import { getClearanceBanner, getClearanceSales, getPromo, getPromoBanner } from "../state/promo";
import { loadLetteringPaths } from "../theme/Drawing";
import { prefetchScreens } from "./lazyScreens";
import {
  isLinkPending,
  openDeferredAppLink,
  openLaunchLinkAndResumeOrder,
  openLink,
  openLinkThatResumedApp,
} from "./openLink";
import { reopenScreenAfterReload } from "./reloadOutdatedPage";

type CheckForUpdate = () => void;

const HOME_PAGE_TIMEOUT_MS = 2000;

export function startUp(store: AppStore, checkForUpdate: CheckForUpdate): () => void {
  void reopenScreenAfterReload();
  void openLaunchLinkAndResumeOrder().catch(() => {});
  const cleanups = [
    runAfterHomePage(store, () => {
      if (Platform.OS === "web") void prefetchScreensAndLettering();
      requestInitialApi(checkForUpdate);
    }),
    // A link can bring the running application to the foreground. iOS reports the link here, and Android in
    // `openLinkThatResumedApp`.
    links.onLink(openLink),
    onReturnToApp(() => {
      // Comes before `openLinkThatResumedApp`, which takes the waiting link. If the update restarts the application,
      // `saveFollowedLink` in `links.native.ts` must still see this link, so that it opens after the restart.
      void updates.downloadOrInstall(canRestartWithoutLoss(store)).catch(() => {});
      void openLinkThatResumedApp();
      refreshApi(checkForUpdate);
      loadMissingSharedData(store);
    }),
    onReconnection(() => {
      appEvents.emit("reconnection");
      loadMissingSharedData(store);
    }),
    loadNamesOfNewOptions(store),
  ];
  void requestPermissions();
  return () => {
    for (const cleanUp of cleanups) cleanUp();
  };
}

/**
 * A restart closes all screens, which can contain a payment, a started form or a typed voucher. On iOS, it also loses a
 * link that is about to open.
 */
function canRestartWithoutLoss({ getState }: AppStore): boolean {
  // The home screen can also show another content page, such as a campaign.
  const pageId = selectCMSReducer(getState()).params ?? CMS.HOME_PAGE_ID;
  const isHomePageVisible = pageId === CMS.HOME_PAGE_ID && NavigationController.isRouteVisible(Routes.Home);
  return isHomePageVisible && NavigationController.isOnlyVisibleScreenOpen() && !isLinkPending();
}

async function prefetchScreensAndLettering(): Promise<void> {
  await prefetchScreens();
  await loadLetteringPaths().catch(() => {});
}

function onReturnToApp(listener: () => void): () => void {
  let wasActive = appState.current === "active";
  return appState.onChange((state) => {
    const isActive = state === "active";
    if (isActive && !wasActive) listener();
    wasActive = isActive;
  });
}

function onReconnection(listener: () => void): () => void {
  let wasConnected = true;
  return network.onChange((isConnected) => {
    if (isConnected && !wasConnected) listener();
    wasConnected = isConnected;
  });
}

/**
 * Runs the task when the home page, which `App` has already requested, is loaded, or after a timeout. Until then, the
 * home page needs the connection and the processor.
 */
function runAfterHomePage({ getState, subscribe }: AppStore, task: () => void): () => void {
  const isLoaded = () => !selectCMSReducer(getState()).isFetching;
  const cancel = () => {
    clearTimeout(timer);
    unsubscribe();
  };
  const start = () => {
    cancel();
    runWhenIdle(task);
  };
  const timer = setTimeout(start, isLoaded() ? 0 : HOME_PAGE_TIMEOUT_MS);
  const unsubscribe = subscribe(() => {
    if (isLoaded()) start();
  });
  return cancel;
}

/** The requests are independent of each other, so their order doesn't matter. */
function requestInitialApi(checkForUpdate: CheckForUpdate): void {
  dispatchWhenIdle(
    getProfile(),
    countryCode(),
    getCategoryListing(),
    getProductLabel(),
    getRecentViewProducts(),
    getKlevuSearchBanner(),
    getPromo(),
    getPromoBanner(),
    getClearanceSales(),
    getClearanceBanner(),
    getPopularBrands(),
    getFavoriteBrands(),
    getAllCategories(),
    getCategoryTree(),
  );
  runWhenIdle(checkForUpdate);
  runWhenIdle(openDeferredAppLink);
  dispatchWhenIdle(getFlashSale());
  runWhenIdle(loadFacebookEventsSetting);
  dispatchWhenIdle(getPdpPopularBrands(), getFlashSaleUpcoming());
}

/** Sends each request separately, so that the application can respond to taps in between. */
function dispatchWhenIdle(...requests: Parameters<typeof dispatch>[0][]): void {
  for (const request of requests) runWhenIdle(() => dispatch(request));
}

function refreshApi(checkForUpdate: CheckForUpdate): void {
  dispatch(getCategory());
  dispatch(getCategoryTree());
  dispatch(getCategoryListing());
  dispatch(getProductLabel());
  dispatch(getKlevuSearchBanner());
  dispatch(getRecentViewProducts());
  dispatch(getStoreConfig());
  checkForUpdate();
  refreshHomePage();
  openDeferredAppLink();
}

/** If a link has opened a content page, that page stays open the first time the shopper returns to the application. */
function refreshHomePage(): void {
  if (MemoryGateway.get("LoadCMSDeepLink") === true) {
    MemoryGateway.set("LoadCMSDeepLink", false);
    return;
  }
  dispatch(getCMS(CMS.HOME_PAGE_ID));
  dispatch(getFlashSale());
}

/** If the setting can't be loaded, the events stay enabled. */
async function loadFacebookEventsSetting(): Promise<void> {
  try {
    const enable = await sendReadOnlyRequest(getFacebookConfig);
    MemoryGateway.set(MEMORY_GATEWAY.FACEBOOK_ENABLE, { enable });
  } catch {}
}

async function requestPermissions(): Promise<void> {
  await Promise.allSettled([
    permissions
      .requestTracking()
      .then((status) => MemoryGateway.set(MEMORY_GATEWAY.APPLE_TRACKING_TRANSPARENCY, { enable: status })),
    // Only the marketing service sends notifications.
    marketing.isConnected && permissions.requestNotifications(),
  ]);
}
