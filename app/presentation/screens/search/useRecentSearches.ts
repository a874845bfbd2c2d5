import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { StorageGateway } from "../../../gateway/StorageGateway";

const MAX_SAVED = 3;
const NO_KEYWORDS: string[] = [];

const storage = new StorageGateway();
const STORAGE_KEY = MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS;
/** `getObject` converts the stored value to the type of this example, a list of strings. */
const KEYWORDS_EXAMPLE = [""];

export function useRecentSearches() {
  const [keywords, setKeywords] = useState(NO_KEYWORDS);
  useEffect(() => {
    void storage.getObject(STORAGE_KEY, KEYWORDS_EXAMPLE).then((stored) => setKeywords(stored ?? NO_KEYWORDS));
  }, []);
  return {
    keywords,
    save(keyword: string) {
      if (!keyword.trim()) return;
      // Don't update `keywords`, because the screen closes after each search.
      const latestKeywords = [keyword, ...keywords].slice(0, MAX_SAVED);
      void storage.saveObject(STORAGE_KEY, latestKeywords);
    },
    clear() {
      setKeywords(NO_KEYWORDS);
      void storage.clear(STORAGE_KEY);
    },
  };
}
