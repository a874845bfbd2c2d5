import type { BackButton, BackResult } from "./backButton";

/**
 * An additional entry in the browser's history. Without it, the Back button would leave the shop, which is a single web
 * page. With it, the button only causes a `popstate` event, which runs the handlers.
 */
type SpareHistoryEntry = {
  position: number;
  /** Position of the first page of the shop in the browser's history. */
  shopPosition: number;
};

type Handler = { handle: () => BackResult; isOverlay: boolean };

let handlers: Handler[] = [];
let isListening = false;
let isLeaving = false;
let lastPosition = 0;

const getSpareHistoryEntry = () => window.history.state as SpareHistoryEntry | null;

/** Called on each tap and key press, because the Back button skips entries that were added without user interaction. */
function ensureSpareHistoryEntry() {
  const { history } = window;
  const spare = getSpareHistoryEntry();
  isLeaving = false;
  // Payment pages can add entries after the spare one. Going back from those entries sends no `popstate` event, so add
  // a new spare entry at the end.
  const isLastEntry = spare?.position === history.length;
  if (isLastEntry) return;
  history.pushState(null, "");
  // Read the new position after `pushState`, which deletes all entries after the current one.
  const position = history.length;
  const newSpare: SpareHistoryEntry = { position, shopPosition: spare?.shopPosition ?? position - 1 };
  history.replaceState(newSpare, "");
  lastPosition = position;
}

function handlePopState() {
  const spare = getSpareHistoryEntry();
  const previousPosition = lastPosition;
  lastPosition = spare?.position ?? 0;
  const isForward = lastPosition > previousPosition;
  if (isForward) return;
  const isHandled = !isLeaving && runBackHandlers() === true;
  if (isHandled) ensureSpareHistoryEntry();
  else leaveShop(spare, previousPosition);
}

function runBackHandlers(): BackResult {
  const latestFirst = [...handlers].reverse();
  const overlays = latestFirst.filter(({ isOverlay }) => isOverlay);
  const screens = latestFirst.filter(({ isOverlay }) => !isOverlay);
  for (const { handle } of [...overlays, ...screens]) {
    const result = handle();
    if (result !== false) return result;
  }
  return false;
}

function leaveShop(spare: SpareHistoryEntry | null, previousPosition: number) {
  if (!spare) {
    isLeaving = false;
    window.history.back();
    return;
  }
  // Payment pages have added entries, so first jump back to the shop's first entry. This jump causes another `popstate`
  // event, which leaves the shop.
  isLeaving = true;
  // `spare.position` can be too low, because the entries of payment pages copy the state of an earlier entry.
  const currentPosition = previousPosition - 1;
  window.history.go(spare.shopPosition - currentPosition);
}

/**
 * Call this after removing an iframe. Its pages can have added history entries, but the spare entry must be the last
 * one to catch the Back button.
 */
export function restoreSpareHistoryEntry(): void {
  if (getSpareHistoryEntry()) ensureSpareHistoryEntry();
}

export const backButton: BackButton = {
  onPress(handle, { isOverlay } = { isOverlay: false }) {
    if (!isListening) {
      isListening = true;
      lastPosition = getSpareHistoryEntry()?.position ?? 0;
      window.addEventListener("popstate", handlePopState);
      for (const event of ["click", "keydown"]) {
        window.addEventListener(event, ensureSpareHistoryEntry, { capture: true });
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
