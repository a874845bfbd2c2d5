import { useCallback, useEffect, useState } from "react";
import { Platform } from "react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { fetchWebPage } from "../../../platform/fetchWebPage";
import { network } from "../../../platform/network";
import { removeSiteElementsScript } from "../../../platform/pageScripts";
import type { RouteParamList } from "../../../routing/Routes";
import { buildPageFromEscapedHtml, parsePageTitle } from "./webPage";

/** Contains either the `url` of a web page, or the `html` of a page that the application has built. */
type WebPage = {
  url?: string;
  html?: string;
  /** Whether the shopper has to open the page in a new tab of the browser. */
  needsNewTab?: boolean;
  title?: string;
  /** For screen readers, if the header shows no title. */
  hiddenTitle?: string;
  isLoading?: boolean;
  hasFailed?: boolean;
  isNotFound?: boolean;
};

/** Browsers don't let the application read pages of other sites, and most sites forbid frames. */
const isForeignInBrowser = (url: string) => Platform.OS === "web" && !url.startsWith(`${window.location.origin}/`);

/** For a page of another site, the header shows `foreignHost` instead of the page's own title. */
async function loadWebPage({ url = "", source, foreignHost = "" }: RouteParamList["WebScreen"]): Promise<WebPage> {
  // Links in e-mails can work only once, so only the web view may request their pages.
  if (source === WEB_SCREEN_SOURCE.WEBSITE) return { url, isLoading: true };
  const page = await fetchWebPage(url).catch(() => undefined);
  if (!page && isForeignInBrowser(url) && !(await network.isOffline()))
    return { needsNewTab: true, title: foreignHost || url };
  if (page?.status === 404) return { isNotFound: true };
  if (page?.status !== 200) return { hasFailed: true };
  const pageTitle = parsePageTitle(page.text);
  // The header of an article shows no title, so only screen readers get it.
  if (source === WEB_SCREEN_SOURCE.BLOG)
    return { html: `${page.text}<script>${removeSiteElementsScript}</script>`, hiddenTitle: pageTitle };
  const title = foreignHost || pageTitle || url;
  return isForeignInBrowser(url) ? { needsNewTab: true, title } : { url, title };
}

/** Shows the terms in `html`, or loads the page at `url`. */
export function useWebPage({ url = "", html, title, source, foreignHost }: RouteParamList["WebScreen"]) {
  const hasTerms = html !== undefined;
  const [loadedPage, setLoadedPage] = useState<WebPage>({ isLoading: true });
  const reload = useCallback(async () => {
    setLoadedPage({ isLoading: true });
    setLoadedPage(await loadWebPage({ url, source, foreignHost }));
  }, [url, source, foreignHost]);
  useEffect(() => {
    if (!hasTerms) void reload();
  }, [hasTerms, reload]);

  const page = hasTerms ? { html: buildPageFromEscapedHtml(html), hiddenTitle: title } : loadedPage;
  // Phones also report that the server's error page has loaded.
  const showTitle = (title: string) => setLoadedPage((current) => (current.hasFailed ? current : { url, title }));
  const showError = () => setLoadedPage({ hasFailed: true });
  return { ...page, reload, showTitle, showError };
}
