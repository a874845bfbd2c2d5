import type { BackButton, BackResult } from "./backButton";

/**
 * The shop is a single web page, so the browser's Back button would leave it. That's why the shop adds an entry to the
 * browser's history: from there, the button stays in the shop and only causes a `popstate` event. A bank's pages, which
 * open in a frame inside the shop, add entries, too. Then the shop needs another one at the end:
 *
 *     1 other website | 2 shop | 3 added entry | 4 bank's page | 5 added entry
 */
type AddedEntry = { position: number; shopPosition: number };

type Handler = { handle: () => BackResult; isOverlay: boolean };

let handlers: Handler[] = [];
let isListening = false;
/** The position in `getAddedEntry()` after the last event, or 0 at the shop's first entry. */
let lastPosition = 0;

/** While a bank's page is open in a frame, this is still the added entry before the page. */
const getAddedEntry = () => window.history.state as AddedEntry | null;

/**
 * Adds an entry to the end of the browser's history, so that the Back button stays in the shop. For example, `1 other
 * website | 2 shop` gets a third entry with the state `{ position: 3, shopPosition: 2 }`. Called on each tap and key
 * press, because the button skips entries that were added without user interaction.
 */
export function ensureLastEntryIsAdded(): void {
  const { history } = window;
  const entry = getAddedEntry();
  const isLastEntryAdded = entry?.position === history.length;
  if (isLastEntryAdded) return;
  // The browser replaces all entries after the current one, so the new entry's position is only known afterwards.
  history.pushState(null, "");
  const position = history.length;
  const shopPosition = entry?.shopPosition ?? position - 1;
  history.replaceState({ position, shopPosition } satisfies AddedEntry, "");
  lastPosition = position;
}

let returnTimer: ReturnType<typeof setTimeout>;

/**
 * Goes forward to the added entry. Adding another one doesn't help, because the Back button skips entries that were added
 * without a tap. Browsers ignore `forward` while they handle a second press, so try again until the entry is reached.
 */
function returnToAddedEntry() {
  window.history.forward();
  returnTimer = setTimeout(() => {
    if (getAddedEntry() === null) returnToAddedEntry();
  }, 200);
}

/** Called after the browser has gone back or forward. Leaves the shop if no handler has handled the Back button. */
function handlePopState() {
  clearTimeout(returnTimer);
  const entry = getAddedEntry();
  const previousPosition = lastPosition;
  lastPosition = entry?.position ?? 0;
  const isForward = lastPosition > previousPosition;
  if (isForward) return;
  const isHandled = runBackHandlers();
  if (isHandled) return returnToAddedEntry();
  const isFirstEntryOfShop = entry === null;
  if (isFirstEntryOfShop) return window.history.back();
  // Don't use `lastPosition` here: at a bank's page, it is the position of the added entry before the page.
  const currentPosition = previousPosition - 1;
  // Go to the shop's first entry. This calls the function again, which then leaves the shop.
  window.history.go(entry.shopPosition - currentPosition);
}

/** Returns whether the shopper stays in the shop. A handler returns `false` to call the next one. */
function runBackHandlers(): boolean {
  const latestFirst = [...handlers].reverse();
  const overlays = latestFirst.filter(({ isOverlay }) => isOverlay);
  const screens = latestFirst.filter(({ isOverlay }) => !isOverlay);
  for (const { handle } of [...overlays, ...screens]) {
    const result = handle();
    if (result === "leave") return false;
    if (result) return true;
  }
  return false;
}

export const backButton: BackButton = {
  onPress(handle, { isOverlay } = { isOverlay: false }) {
    if (!isListening) {
      isListening = true;
      lastPosition = getAddedEntry()?.position ?? 0;
      window.addEventListener("popstate", handlePopState);
      for (const event of ["click", "keydown"]) {
        window.addEventListener(event, ensureLastEntryIsAdded, { capture: true });
      }
    }
    const handler = { handle, isOverlay };
    handlers.push(handler);
    return () => {
      handlers = handlers.filter((other) => other !== handler);
    };
  },
  onEscapeKey(handle) {
    const listen = ({ key }: KeyboardEvent) => {
      if (key === "Escape") handle();
    };
    // Text inputs stop the propagation of keys, so listen before the event reaches them.
    window.addEventListener("keydown", listen, { capture: true });
    return () => window.removeEventListener("keydown", listen, { capture: true });
  },
};
