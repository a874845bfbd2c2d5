import { useCallback, useEffect, useState } from "react";
import { Platform } from "react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { fetchWebPage } from "../../../platform/fetchWebPage";
import type { RouteParamList } from "../../../routing/Routes";
import { addElementRemovalScript, buildPageFromEscapedHtml, parsePageTitle } from "./webPage";

/** Contains either the `url` of a web page, or the `html` of a page that the application has built. */
type WebPage = {
  title: string;
  /** The page's name for screen readers if the header shows no title. */
  name?: string;
  isLoading: boolean;
  hasFailed?: boolean;
  url?: string;
  html?: string;
  runScripts?: boolean;
};

const emptyPage: WebPage = { title: "", isLoading: false };
const loadingPage: WebPage = { ...emptyPage, isLoading: true };
const failedPage: WebPage = { ...emptyPage, hasFailed: true };

async function loadWebPage(url: string, source: string): Promise<WebPage> {
  const isArticle = source === WEB_SCREEN_SOURCE.BLOG;
  const host = isArticle ? "" : source;
  try {
    const { status, text } = await fetchWebPage(url);
    if (status !== 200) return failedPage;
    if (isArticle)
      return { ...emptyPage, name: parsePageTitle(text), html: addElementRemovalScript(text), runScripts: true };
    return { ...emptyPage, title: host || parsePageTitle(text) || url, url };
  } catch {
    // Browsers can show pages of other sites, but don't let the application read them.
    return Platform.OS === "web" ? { ...emptyPage, title: host, url } : failedPage;
  }
}

export function useWebPage({ url = "", html, title, source = "" }: RouteParamList["WebScreen"]) {
  const [page, setPage] = useState(loadingPage);

  const load = useCallback(() => {
    let isCurrent = true;
    setPage(loadingPage);
    if (html === undefined) void loadWebPage(url, source).then((loaded) => isCurrent && setPage(loaded));
    return () => {
      isCurrent = false;
    };
  }, [url, html, source]);
  useEffect(load, [load]);

  const shownPage = html === undefined ? page : { ...emptyPage, name: title, html: buildPageFromEscapedHtml(html) };
  return { ...shownPage, reload: load };
}
