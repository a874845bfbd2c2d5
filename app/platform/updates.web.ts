import { tabStorage } from "./createBrowserStorage";
import type { Updates } from "./updates";

const RELOAD_NOTE = "RELOAD_NOTE";

/** Each version of the page has another main script, such as "/index-2f20ff72.js". */
const findMainScript = (text: string) => /\/index-\w+\.js/.exec(text)?.[0];

export const updates: Updates = {
  async downloadOrInstall() {},
  async isPageOutdated() {
    // Ignores the browser's cache and updates it, so that a reload doesn't return the old page.
    const page = await fetch("/", { cache: "reload" }).then((response) => response.text());
    const publishedScript = findMainScript(page);
    const loadedScripts = [...document.scripts].map(({ src }) => src);
    return publishedScript !== undefined && publishedScript !== findMainScript(loadedScripts.join());
  },
  reloadPage(note) {
    tabStorage.set(RELOAD_NOTE, note);
    window.location.reload();
  },
  takeReloadNote() {
    const note = tabStorage.getString(RELOAD_NOTE);
    tabStorage.remove(RELOAD_NOTE);
    return note;
  },
};
