import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { StorageGateway } from "../../../gateway/StorageGateway";

const KEPT = 3;
const NONE: string[] = [];

const storage = new StorageGateway();
const key = MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS;

/** What was typed into the search field on this device, newest first. */
export function useRecentSearches() {
  const [keywords, setKeywords] = useState(NONE);
  useEffect(() => {
    void storage.getObject(key, [""]).then((stored) => setKeywords(stored ?? NONE));
  }, []);
  return {
    keywords,
    save(keyword: string) {
      if (keyword.trim()) void storage.saveObject(key, [keyword, ...keywords].slice(0, KEPT)).catch(() => {});
    },
    clear() {
      setKeywords(NONE);
      void storage.clear(key).catch(() => {});
    },
  };
}
