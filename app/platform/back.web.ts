import type { Back, BackAnswer } from "./back";

/**
 * The shop is one page, so Back would leave it. One spare history entry takes the press instead. Only the newest entry
 * does: the steps of a payment provider's page count as entries too, and when its frame has gone, Back passes them in
 * silence. Places are counted as the browser does, from 1.
 */
type Spare = {
  place: number;
  /** Of the entry that the shop began with. */
  start: number;
};

type Handler = { handle: () => BackAnswer; isCover: boolean };

let handlers: Handler[] = [];
let isListening = false;
let isLeaving = false;

const spareHere = () => window.history.state as Spare | null;
let lastPlace = 0;

/** Browsers skip entries that were added without a touch, so each touch and each key makes sure that the spare one stands. */
function addSpareEntry() {
  const { history } = window;
  const spare = spareHere();
  isLeaving = false;
  if (spare?.place === history.length) return;
  history.pushState(null, "");
  lastPlace = history.length;
  history.replaceState({ place: lastPlace, start: spare?.start ?? lastPlace - 1 } satisfies Spare, "");
}

function followStep() {
  const spare = spareHere();
  const left = lastPlace;
  lastPlace = spare?.place ?? 0;
  const isForward = lastPlace > left;
  if (isForward) return;
  if (!isLeaving && askHandlers() === true) addSpareEntry();
  else leave(spare, left - 1);
}

function askHandlers(): BackAnswer {
  let answer: BackAnswer = false;
  const lastFirst = [...handlers].reverse().sort((one, other) => Number(other.isCover) - Number(one.isCover));
  for (const { handle } of lastFirst) answer ||= handle();
  return answer;
}

/** What a provider's page has left behind is passed first. */
function leave(spare: Spare | null, place: number) {
  isLeaving = spare !== null;
  if (spare) window.history.go(spare.start - place);
  else window.history.back();
}

/** The page that follows a frame of foreign pages may be left without a touch. The last of their steps comes late. */
export function passFrame(): void {
  if (spareHere()) addSpareEntry();
}

export const back: Back = {
  onBack(handle, isCover = false) {
    if (!isListening) {
      isListening = true;
      lastPlace = spareHere()?.place ?? 0;
      window.addEventListener("popstate", followStep);
      for (const touch of ["click", "keydown"]) window.addEventListener(touch, addSpareEntry, true);
    }
    const handler = { handle, isCover };
    handlers.push(handler);
    return () => {
      handlers = handlers.filter((other) => other !== handler);
    };
  },
  onEscape(handle) {
    const listen = ({ key }: KeyboardEvent) => {
      if (key === "Escape") handle();
    };
    // Fields keep the keys that reach them to themselves.
    window.addEventListener("keydown", listen, true);
    return () => window.removeEventListener("keydown", listen, true);
  },
};
