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
  name?: string;
  isLoading?: boolean;
  hasFailed?: boolean;
};

/** `source` is "BLOG" for an article, the host for a page of another site, and otherwise empty. */
async function loadWebPage(url: string, source: string): Promise<WebPage> {
  const isArticle = source === WEB_SCREEN_SOURCE.BLOG;
  try {
    const { status, text } = await fetchWebPage(url);
    if (status !== 200) return { hasFailed: true };
    const title = parsePageTitle(text);
    return isArticle ? { html: addElementRemovalScript(text), name: title } : { url, title: source || title || url };
  } catch {
    // Browsers can show pages of other sites, but don't let the application read them.
    return Platform.OS === "web" ? { url, title: isArticle ? "" : source } : { hasFailed: true };
  }
}

/** Shows the terms in `html`, or loads the page at `url`. */
export function useWebPage({ url = "", html, title, source = "" }: RouteParamList["WebScreen"]) {
  const [page, setPage] = useState<WebPage>({ isLoading: true });
  const load = useCallback(async () => {
    setPage({ isLoading: true });
    setPage(await loadWebPage(url, source));
  }, [url, source]);
  const isUrlShown = html === undefined;
  useEffect(() => {
    if (isUrlShown) void load();
  }, [isUrlShown, load]);

  const shownPage = isUrlShown ? page : { html: buildPageFromEscapedHtml(html), name: title };
  return { ...shownPage, reload: load };
}
