import type { fontScale as contract } from "./fontScale";

/** Measures a letter, because browsers have no function that returns how much they enlarge texts. */
function measureFontScale() {
  const letter = document.createElement("span");
  letter.style.cssText = "position: absolute; font-size: 12px; line-height: 1";
  letter.textContent = "A";
  document.body.append(letter);
  const { height } = letter.getBoundingClientRect();
  letter.remove();
  return height / 12;
}

export const fontScale: typeof contract = measureFontScale();
