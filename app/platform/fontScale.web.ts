import type { fontScale as contract } from "./fontScale";

const MEASURED_FONT_SIZE = 12;

/** Measures a letter, because browsers have no function that returns how much they enlarge texts. */
function measureFontScale() {
  const letter = document.createElement("span");
  letter.style.cssText = `position: absolute; font-size: ${MEASURED_FONT_SIZE}px; line-height: 1`;
  letter.textContent = "A";
  document.body.append(letter);
  const { height } = letter.getBoundingClientRect();
  letter.remove();
  return height / MEASURED_FONT_SIZE;
}

export const fontScale: typeof contract = measureFontScale();
