import { useCallback, useEffect, useState } from "react";
import { Platform } from "react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { fetchWebPage } from "../../../platform/fetchWebPage";
import type { RouteParamList } from "../../../routing/Routes";
import { addElementRemovalScript, buildPageFromEscapedHtml, parsePageTitle } from "./webPage";

/** Contains either the `url` of a web page, or the `html` of a page that the application has built. */
type WebPage = {
  url?: string;
  html?: string;
  title?: string;
  /** For screen readers, if the header shows no title. */
  hiddenTitle?: string;
  isLoading?: boolean;
  hasFailed?: boolean;
};

/** `source` is "BLOG" for an article, the host for a page of another site, and otherwise empty. */
async function loadWebPage(url: string, source: string): Promise<WebPage> {
  const isArticle = source === WEB_SCREEN_SOURCE.BLOG;
  const host = isArticle ? "" : source;
  try {
    const { status, text } = await fetchWebPage(url);
    if (status !== 200) return { hasFailed: true };
    const title = parsePageTitle(text);
    if (isArticle) return { html: addElementRemovalScript(text), hiddenTitle: title };
    return { url, title: host || title || url };
  } catch {
    // Browsers can show pages of other sites, but don't let the application read them.
    return Platform.OS === "web" ? { url, title: host } : { hasFailed: true };
  }
}

/** Shows the terms in `html`, or loads the page at `url`. */
export function useWebPage({ url = "", html, title, source = "" }: RouteParamList["WebScreen"]) {
  const hasTerms = html !== undefined;
  const [loadedPage, setLoadedPage] = useState<WebPage>({ isLoading: true });
  const reload = useCallback(async () => {
    setLoadedPage({ isLoading: true });
    setLoadedPage(await loadWebPage(url, source));
  }, [url, source]);
  useEffect(() => {
    if (!hasTerms) void reload();
  }, [hasTerms, reload]);

  const page = hasTerms ? { html: buildPageFromEscapedHtml(html), hiddenTitle: title } : loadedPage;
  return { ...page, reload };
}
