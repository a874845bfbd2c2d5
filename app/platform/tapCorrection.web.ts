import { suppressNextClick } from "./suppressNextClick";
import type { TapCorrection } from "./tapCorrection";

/** A shopper who moves the finger farther than this wants to cancel the tap. */
const MAX_FINGER_MOVEMENT_PX = 10;

const BUTTON_SELECTOR = '[tabindex="0"]';

let pointerDown: PointerEvent | undefined;

export const tapCorrection: TapCorrection = {
  enable() {
    const rememberPointerDown = (down: PointerEvent) => {
      pointerDown = down;
    };
    window.addEventListener("pointerdown", rememberPointerDown, { capture: true });
    window.addEventListener("mouseup", clickMissedButton, { capture: true });
  },
};

function clickMissedButton(up: MouseEvent) {
  if (!pointerDown) return;
  const button = (pointerDown.target as Element).closest<HTMLElement>(BUTTON_SELECTOR);
  if (!button || button.closest("[inert]")) return;
  const isReleasedOnButton = button.contains(up.target as Node);
  const distance = Math.hypot(up.clientX - pointerDown.clientX, up.clientY - pointerDown.clientY);
  if (isReleasedOnButton || distance > MAX_FINGER_MOVEMENT_PX) return;
  // Unlike `button.click()`, this event has a position, which buttons need to ignore stray taps.
  const { clientX, clientY } = pointerDown;
  button.dispatchEvent(new MouseEvent("click", { clientX, clientY, bubbles: true, cancelable: true }));
  // Some browsers also send a click to a parent of the button. Ignore that click.
  suppressNextClick();
}
