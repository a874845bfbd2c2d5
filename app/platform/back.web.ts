import type { Back, BackAnswer } from "./back";

// The shop is one page, so Back would leave it. One spare history entry takes the press instead.
const SPARE = "spare";

type Handler = { handle: () => BackAnswer; isCover: boolean };

let handlers: Handler[] = [];
let isListening = false;

/** Browsers skip entries that were added without a touch, so each touch makes sure that the spare one stands. */
function addSpareEntry() {
  if (window.history.state !== SPARE) window.history.pushState(SPARE, "");
}

function goBack() {
  const isForward = window.history.state === SPARE;
  if (isForward) return;
  let answer: BackAnswer = false;
  const lastFirst = [...handlers].reverse().sort((one, other) => Number(other.isCover) - Number(one.isCover));
  for (const { handle } of lastFirst) answer ||= handle();
  if (answer === true) addSpareEntry();
  else window.history.back();
}

export const back: Back = {
  onBack(handle, isCover = false) {
    if (!isListening) {
      isListening = true;
      window.addEventListener("popstate", goBack);
      window.addEventListener("click", addSpareEntry, true);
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
    window.addEventListener("keydown", listen);
    return () => window.removeEventListener("keydown", listen);
  },
};
