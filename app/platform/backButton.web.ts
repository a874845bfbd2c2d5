import type { BackButton, BackResult } from "./backButton";

/**
 * An additional entry in the browser's history. Without it, the Back button would leave the shop, which is a single web
 * page. With it, the button only causes a `popstate` event, which runs the handlers.
 */
type SpareHistoryEntry = {
  /** Position in the history. The first entry has position 1. */
  place: number;
  /** Position of the shop's first entry. */
  start: number;
};

type Handler = { handle: () => BackResult; isOverlay: boolean };

let handlers: Handler[] = [];
let isListening = false;
let isLeaving = false;

const getSpareHistoryEntry = () => window.history.state as SpareHistoryEntry | null;
let lastPosition = 0;

/** Called on each tap and key press, because the Back button skips entries that were added without user interaction. */
function ensureSpareHistoryEntry() {
  const { history } = window;
  const spare = getSpareHistoryEntry();
  isLeaving = false;
  // Payment pages can add entries after the spare one. Going back from those entries sends no `popstate` event, so add
  // a new spare entry at the end.
  const isLastEntry = spare?.place === history.length;
  if (isLastEntry) return;
  history.pushState(null, "");
  lastPosition = history.length;
  history.replaceState(
    { place: lastPosition, start: spare?.start ?? lastPosition - 1 } satisfies SpareHistoryEntry,
    "",
  );
}

function handlePopState() {
  const spare = getSpareHistoryEntry();
  const previousPosition = lastPosition;
  lastPosition = spare?.place ?? 0;
  const isForward = lastPosition > previousPosition;
  if (isForward) return;
  const isHandled = !isLeaving && runBackHandlers() === true;
  if (isHandled) ensureSpareHistoryEntry();
  else leaveShop(spare, previousPosition - 1);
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

/**
 * If payment pages have added entries, first jumps to the shop's first entry. The `popstate` event of this jump calls
 * this function again.
 */
function leaveShop(spare: SpareHistoryEntry | null, currentPosition: number) {
  isLeaving = spare !== null;
  if (spare) window.history.go(spare.start - currentPosition);
  else window.history.back();
}

/** Call this after removing a frame, because its pages can have added history entries after the spare one. */
export function restoreSpareHistoryEntry(): void {
  if (getSpareHistoryEntry()) ensureSpareHistoryEntry();
}

export const backButton: BackButton = {
  onPress(handle, isOverlay = false) {
    if (!isListening) {
      isListening = true;
      lastPosition = getSpareHistoryEntry()?.place ?? 0;
      window.addEventListener("popstate", handlePopState);
      for (const event of ["click", "keydown"]) window.addEventListener(event, ensureSpareHistoryEntry, true);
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
    window.addEventListener("keydown", listen, true);
    return () => window.removeEventListener("keydown", listen, true);
  },
};
