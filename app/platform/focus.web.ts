import type { Focus } from "./focus";

/** Headings and messages. Disabled buttons also have this `tabindex`, so exclude them. */
const READ_ONLY_SELECTOR = '[tabindex="-1"]:not(button)';
const TAB_STOP_SELECTOR = 'button:enabled, [tabindex="0"]';
const TEXT_INPUT_SELECTOR = 'input:not([type="checkbox"]), textarea';
const SCREEN_SELECTOR = "main, [role=dialog]";

/** Time limit for a screen's heading to appear. The screen's code or data may still be loading. */
const HEADING_TIMEOUT_MS = 3000;
const HEADING_RETRY_MS = 100;

const asElement = (node: unknown) => (node instanceof HTMLElement ? node : undefined);

const isVisibleAndNotInert = (element: Element) => !element.closest("[inert]") && element.getClientRects().length > 0;

function isAnyElementFocused(): boolean {
  const { activeElement, body } = document;
  return activeElement !== null && activeElement !== body && isVisibleAndNotInert(activeElement);
}

/** The last two focused elements, latest first. Weak references let the browser free removed elements. */
let recentlyFocused: WeakRef<Element>[] = [];
document.addEventListener("focusin", ({ target }) => {
  recentlyFocused = [new WeakRef(target as Element), ...recentlyFocused.slice(0, 1)];
  watchForLostFocus(target as Element);
});

/** Focuses a button again after its request. During the request, the button is disabled and can't have the focus. */
const disabledObserver = new MutationObserver(([change]) => restoreFocus(change?.target));

/**
 * When the focused element is removed, the next element gets the focus. Otherwise the Tab key would start at the top of
 * the page again.
 */
const removalObserver = new MutationObserver((changes) => {
  const lastFocused = recentlyFocused[0]?.deref();
  const isFocusLost = document.activeElement === document.body;
  if (!lastFocused || !isFocusLost || !isTabKeyInUse()) return;
  // Ignore a removed message. If another message replaces it, `moveToMessage` focuses the new one.
  if (lastFocused.matches(READ_ONLY_SELECTOR)) return;
  const removal = changes.find(
    ({ target, removedNodes }) => target.isConnected && [...removedNodes].some((node) => node.contains(lastFocused)),
  );
  if (!removal) return;
  const wasOnlyMoved = lastFocused.isConnected;
  if (wasOnlyMoved) restoreFocus(lastFocused);
  else focusNextTabStop(removal);
});

function watchForLostFocus(element: Element) {
  disabledObserver.disconnect();
  disabledObserver.observe(element, { attributeFilter: ["disabled"] });
  removalObserver.disconnect();
  removalObserver.observe(element.closest(SCREEN_SELECTOR) ?? document.body, { childList: true, subtree: true });
}

function restoreFocus(node: unknown) {
  if (!(node instanceof HTMLElement) || document.activeElement !== document.body) return;
  // Don't focus a text input after a tap, because that would open the phone's keyboard.
  if (node.matches(TEXT_INPUT_SELECTOR) && !isTabKeyInUse()) return;
  node.focus({ preventScroll: true });
  watchForLostFocus(node);
}

/**
 * Focuses the button after the removed element, or else the one before it. Buttons of the same parent come first: when
 * a cart item is deleted, the focus moves to another item before it moves to the rest of the screen.
 */
function focusNextTabStop({ target: parent, previousSibling }: MutationRecord) {
  // An empty range marks where the removed element was: after its previous sibling, or at the start of its parent.
  const removedPosition = document.createRange();
  if (previousSibling?.isConnected) removedPosition.setStartAfter(previousSibling);
  else removedPosition.setStart(parent, 0);
  // `comparePoint` returns -1 for elements before this position, and 1 for elements after it.
  const isAfterRemoved = (element: Element) => removedPosition.comparePoint(element, 0) >= 0;

  let container = asElement(parent);
  while (container?.closest(SCREEN_SELECTOR)) {
    const buttons = [...container.querySelectorAll<HTMLElement>(TAB_STOP_SELECTOR)].filter(isVisibleAndNotInert);
    const nearest = buttons.find(isAfterRemoved) ?? buttons.at(-1);
    if (nearest) return nearest.focus();
    container = asElement(container.parentElement);
  }
  focusHeading();
}

/** `data-tab` is set while the shopper uses the Tab key. The styles in `public/index.html` show the focus only then. */
const { dataset } = document.documentElement;
const isTabKeyInUse = () => dataset.tab !== undefined;
document.addEventListener("pointerdown", () => delete dataset.tab, { capture: true });
let lastKey = "";
document.addEventListener(
  "keydown",
  ({ key }) => {
    lastKey = key;
    if (key !== "Tab") return;
    dataset.tab = "";
    disableCoveredElementsBriefly();
  },
  { capture: true },
);

const loadingIndicators = new Set<Element>();

/**
 * Makes the Tab key skip the elements below a loading indicator. These elements are inert only until the browser has
 * handled the key, because inert elements lose the focus and ignore taps.
 */
function disableCoveredElementsBriefly() {
  const siblings = [...loadingIndicators].flatMap(({ parentElement }) => [...(parentElement?.children ?? [])]);
  const covered = (siblings as HTMLElement[]).filter((element) => !loadingIndicators.has(element) && !element.inert);
  for (const element of covered) element.inert = true;
  setTimeout(() => {
    for (const element of covered) element.inert = false;
  });
}

/** Pressing Enter takes the focus away from a text input. Give it back if the shopper navigates with the keyboard. */
document.addEventListener("focusout", ({ target, relatedTarget }) => {
  if (isTabKeyInUse() && lastKey === "Enter" && !relatedTarget) setTimeout(restoreFocus, 0, target);
});

/** After the Tab key, browsers scroll only until the edge of the focused element is visible. Show the whole element. */
document.addEventListener("keyup", ({ key }) => {
  if (key === "Tab") scrollToFocusedElement();
});

const scrollToFocusedElement = () => document.activeElement?.scrollIntoView({ block: "nearest", inline: "nearest" });

/**
 * When the phone's keyboard opens, the visible part of the page shrinks, and a sticky bar can cover the focused input.
 * So scroll to the input.
 */
const { visualViewport } = window;
let lastViewportHeight = visualViewport?.height ?? 0;
visualViewport?.addEventListener("resize", () => {
  const isLower = visualViewport.height < lastViewportHeight;
  lastViewportHeight = visualViewport.height;
  if (isLower && document.activeElement?.matches(TEXT_INPUT_SELECTOR)) scrollToFocusedElement();
});

/** The first screen doesn't move the focus, because the screen reader has just read the title of the web page. */
let isFirstScreen = true;

function focusHeading(): boolean {
  const headings = [...document.querySelectorAll("h1")];
  const heading = headings.find(
    (element) => isVisibleAndNotInert(element) && (element.ariaLabel || element.textContent),
  );
  if (!heading) return false;
  heading.tabIndex = -1;
  heading.focus({ preventScroll: true });
  return true;
}

/**
 * The open modal layers, such as dialogs. The last one is on top. Each layer is a child of `body`, next to the element
 * that contains the shop.
 */
const layers: (Element | undefined)[] = [];

function disableElementsBelowTopLayer() {
  const topLayer = layers.at(-1);
  for (const element of document.body.children) {
    (element as HTMLElement).inert = layers.length > 0 && element !== topLayer;
  }
}

export const focus: Focus = {
  isTabKeyInUse,

  moveToScreen(savedFocus) {
    let timer: ReturnType<typeof setTimeout>;
    const deadline = performance.now() + HEADING_TIMEOUT_MS;
    const moveFocus = () => {
      if (isAnyElementFocused()) return;
      const savedElement = asElement(savedFocus.element?.deref());
      if (savedElement && isVisibleAndNotInert(savedElement)) {
        savedElement.focus({ preventScroll: true });
        return;
      }
      const hasHeading = focusHeading();
      if (!hasHeading && performance.now() < deadline) timer = setTimeout(moveFocus, HEADING_RETRY_MS);
    };
    if (!isFirstScreen) moveFocus();
    isFirstScreen = false;
    return () => {
      clearTimeout(timer);
      // The next screen may already have the focus. The screen that the shopper has left is inert by now, so save the
      // last focused element that is inert.
      savedFocus.element = recentlyFocused.find((element) => element.deref()?.closest("[inert]"));
    };
  },

  moveToMessage(message) {
    const element = asElement(message);
    // The message may take the focus from a heading or from an earlier message, but not from a button or a field.
    const isInUse = isAnyElementFocused() && !document.activeElement?.matches(READ_ONLY_SELECTOR);
    if (!element || isInUse) return;
    element.tabIndex = -1;
    element.focus({ preventScroll: true });
  },

  moveToLayer(layer) {
    const content = asElement(layer);
    if (!content?.contains(document.activeElement)) content?.focus({ preventScroll: true });
  },

  createRestorer() {
    const [lastFocused] = recentlyFocused;
    return () => restoreFocus(lastFocused?.deref());
  },

  trapInLayer(layer) {
    const container = [...document.body.children].find((child) => child.contains(asElement(layer) ?? null));
    layers.push(container);
    disableElementsBelowTopLayer();
    return () => {
      layers.splice(layers.lastIndexOf(container), 1);
      disableElementsBelowTopLayer();
    };
  },

  moveToFirstButton(from, to) {
    const hasFocus = asElement(from)?.contains(document.activeElement);
    if (hasFocus) asElement(to)?.querySelector<HTMLElement>(TAB_STOP_SELECTOR)?.focus();
  },

  skipCoveredElements(loadingIndicator) {
    const indicator = asElement(loadingIndicator);
    if (!indicator) return () => {};
    loadingIndicators.add(indicator);
    return () => void loadingIndicators.delete(indicator);
  },
};
