import type { Back, BackAnswer } from "./back";

// The shop is one page, so Back would leave it. One spare history entry takes the press instead.
const SPARE = "spare";

let handlers: (() => BackAnswer)[] = [];
let isListening = false;

/** Browsers skip entries that were added without a touch, so each touch makes sure that the spare one stands. */
function addSpareEntry() {
  if (window.history.state !== SPARE) window.history.pushState(SPARE, "");
}

function goBack() {
  const isForward = window.history.state === SPARE;
  if (isForward) return;
  let answer: BackAnswer = false;
  for (const handle of [...handlers].reverse()) answer ||= handle();
  if (answer === true) addSpareEntry();
  else window.history.back();
}

export const back: Back = {
  onBack(handle) {
    if (!isListening) {
      isListening = true;
      window.addEventListener("popstate", goBack);
      window.addEventListener("click", addSpareEntry, true);
    }
    handlers.push(handle);
    return () => {
      handlers = handlers.filter((other) => other !== handle);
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
