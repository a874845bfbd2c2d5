import { useCallback, useEffect, useState } from "react";
import { Platform } from "react-native";
import { WEB_SCREEN_SOURCE } from "../../../config/contentConstants";
import { fetchWebPage } from "../../../platform/fetchWebPage";
import { articlePage, textPage, titleOf } from "./webPage";

/** What the screen shows: a page at its own address, or one that it holds itself. */
type Page = {
  title: string;
  /** What a screen reader calls it when its header shows no title. */
  name?: string;
  isLoading: boolean;
  hasFailed?: boolean;
  address?: string;
  html?: string;
  runScripts?: boolean;
};

const empty: Page = { title: "", isLoading: false };
const waiting: Page = { ...empty, isLoading: true };
const failed: Page = { ...empty, hasFailed: true };

async function loadPage(url: string, source: string): Promise<Page> {
  const isArticle = source === WEB_SCREEN_SOURCE.BLOG;
  try {
    const { status, text } = await fetchWebPage(url);
    if (status !== 200) return failed;
    if (isArticle) return { ...empty, name: titleOf(text), html: articlePage(text), runScripts: true };
    return { ...empty, title: source || titleOf(text) || url, address: url };
  } catch {
    // A browser shows pages of other sites but lets nobody read them.
    return Platform.OS === "web" ? { ...empty, title: isArticle ? "" : source, address: url } : failed;
  }
}

type Wanted = { url?: string; html?: string; title?: string; source?: string };

export function usePage({ url = "", html, title, source = "" }: Wanted) {
  const [page, setPage] = useState(waiting);

  const load = useCallback(() => {
    let isCurrent = true;
    setPage(waiting);
    if (html === undefined) void loadPage(url, source).then((loaded) => isCurrent && setPage(loaded));
    return () => {
      isCurrent = false;
    };
  }, [url, html, source]);
  useEffect(load, [load]);

  return { ...(html === undefined ? page : { ...empty, name: title, html: textPage(html) }), reload: load };
}
