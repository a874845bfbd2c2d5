import type { BackButton, BackResult } from "./backButton";

/**
 * The shop is one page, so Back would leave it. One spare history entry takes the press instead. Only the newest entry
 * does: the steps of a payment provider's page count as entries too, and when its frame has gone, Back passes them in
 * silence. Places are counted as the browser does, from 1.
 */
type SpareEntry = {
  place: number;
  /** Of the entry that the shop began with. */
  start: number;
};

type Handler = { handle: () => BackResult; isOverlay: boolean };

let handlers: Handler[] = [];
let isListening = false;
let isLeaving = false;

const getSpareEntry = () => window.history.state as SpareEntry | null;
let lastPosition = 0;

/** Browsers skip entries that were added without a touch, so each touch and each key makes sure that the spare one stands. */
function ensureSpareEntry() {
  const { history } = window;
  const spare = getSpareEntry();
  isLeaving = false;
  if (spare?.place === history.length) return;
  history.pushState(null, "");
  lastPosition = history.length;
  history.replaceState({ place: lastPosition, start: spare?.start ?? lastPosition - 1 } satisfies SpareEntry, "");
}

function handlePopState() {
  const spare = getSpareEntry();
  const left = lastPosition;
  lastPosition = spare?.place ?? 0;
  const isForward = lastPosition > left;
  if (isForward) return;
  if (!isLeaving && runBackHandlers() === true) ensureSpareEntry();
  else leaveShop(spare, left - 1);
}

function runBackHandlers(): BackResult {
  let result: BackResult = false;
  const lastFirst = [...handlers].reverse().sort((one, other) => Number(other.isOverlay) - Number(one.isOverlay));
  for (const { handle } of lastFirst) result ||= handle();
  return result;
}

/** What a provider's page has left behind is passed first. */
function leaveShop(spare: SpareEntry | null, place: number) {
  isLeaving = spare !== null;
  if (spare) window.history.go(spare.start - place);
  else window.history.back();
}

/** The page that follows a frame of foreign pages may be left without a touch. The last of their steps comes late. */
export function restoreSpareEntry(): void {
  if (getSpareEntry()) ensureSpareEntry();
}

export const backButton: BackButton = {
  onPress(handle, isOverlay = false) {
    if (!isListening) {
      isListening = true;
      lastPosition = getSpareEntry()?.place ?? 0;
      window.addEventListener("popstate", handlePopState);
      for (const touch of ["click", "keydown"]) window.addEventListener(touch, ensureSpareEntry, true);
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
    // Fields keep the keys that reach them to themselves.
    window.addEventListener("keydown", listen, true);
    return () => window.removeEventListener("keydown", listen, true);
  },
};
