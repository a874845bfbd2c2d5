import { useEffect, useState } from "react";
import { MEMORY_GATEWAY } from "../../../config/storageKeys";
import { StorageGateway } from "../../../gateway/StorageGateway";

const MAX_SAVED = 3;
const NONE: string[] = [];

const storage = new StorageGateway();
const STORAGE_KEY = MEMORY_GATEWAY.RECENT_SEARCH_KEYWORDS;

export function useRecentSearches() {
  const [keywords, setKeywords] = useState(NONE);
  useEffect(() => {
    void storage.getObject(STORAGE_KEY, [""]).then((stored) => setKeywords(stored ?? NONE));
  }, []);
  return {
    keywords,
    save(keyword: string) {
      if (keyword.trim())
        void storage.saveObject(STORAGE_KEY, [keyword, ...keywords].slice(0, MAX_SAVED)).catch(() => {});
    },
    clear() {
      setKeywords(NONE);
      void storage.clear(STORAGE_KEY).catch(() => {});
    },
  };
}
