import type { Focus } from "./focus";

/** Headings and messages that are focused only to be read aloud. Disabled buttons have the same `tabindex`. */
const READ_ONLY_SELECTOR = '[tabindex="-1"]:not(button)';
const TAB_STOP_SELECTOR = 'button:enabled, [tabindex="0"]';
const TEXT_INPUT_SELECTOR = 'input:not([type="checkbox"]), textarea';

/** How long to wait for a screen's heading, which can depend on lazy-loaded code and on data. */
const HEADING_TIMEOUT_MS = 3000;
const HEADING_RETRY_MS = 100;

const asElement = (node: unknown) => (node instanceof HTMLElement ? node : undefined);

const isReachable = (element: Element) => !element.closest("[inert]") && element.getClientRects().length > 0;

const isFocusInUse = () =>
  document.activeElement !== document.body && isReachable(document.activeElement ?? document.body);

/** The last two focused elements, latest first. Weak references let the browser free removed elements. */
let recentlyFocused: WeakRef<Element>[] = [];
document.addEventListener("focusin", ({ target }) => {
  recentlyFocused = [new WeakRef(target as Element), ...recentlyFocused.slice(0, 1)];
  watchForLostFocus(target as Element);
});

/** A focused button loses the focus when it is disabled during its request, and gets it back afterwards. */
const disabledObserver = new MutationObserver(([change]) => restoreFocus(change?.target));

/**
 * When the focused element is removed, for example with its cart item, the next element gets the focus. Otherwise the
 * Tab key would start at the top of the page again.
 */
const removalObserver = new MutationObserver((changes) => {
  const lost = recentlyFocused[0]?.deref();
  // A removed message is left out: the message that replaces it takes the focus by `moveToMessage`.
  if (!lost || !isMovedByTabKey() || document.activeElement !== document.body || lost.matches(READ_ONLY_SELECTOR))
    return;
  const gap = changes.find(
    ({ target, removedNodes }) => target.isConnected && [...removedNodes].some((node) => node.contains(lost)),
  );
  if (gap && lost.isConnected) restoreFocus(lost);
  else if (gap) focusNextTabStop(gap);
});

function watchForLostFocus(element: Element) {
  disabledObserver.disconnect();
  disabledObserver.observe(element, { attributeFilter: ["disabled"] });
  removalObserver.disconnect();
  removalObserver.observe(element.closest("main, [role=dialog]") ?? document.body, { childList: true, subtree: true });
}

function restoreFocus(node: unknown) {
  if (!(node instanceof HTMLElement) || document.activeElement !== document.body) return;
  // Focusing a text input would open the phone's keyboard.
  if (node.matches(TEXT_INPUT_SELECTOR) && !isMovedByTabKey()) return;
  node.focus({ preventScroll: true });
  watchForLostFocus(node);
}

function focusNextTabStop({ target, previousSibling }: MutationRecord) {
  const gap = document.createRange();
  if (previousSibling?.isConnected) gap.setStartAfter(previousSibling);
  else gap.setStart(target, 0);
  gap.collapse(true);
  for (let part = asElement(target); part?.closest("main, [role=dialog]"); part = asElement(part.parentElement)) {
    const stops = [...part.querySelectorAll<HTMLElement>(TAB_STOP_SELECTOR)].filter(isReachable);
    const near = stops.find((stop) => gap.comparePoint(stop, 0) >= 0) ?? stops.at(-1);
    if (near) return near.focus();
  }
  focusHeading();
}

/** `data-tab` is set while the shopper uses the Tab key. Only then does `public/index.html` show the focus. */
const { dataset } = document.documentElement;
const isMovedByTabKey = () => dataset.tab !== undefined;
document.addEventListener("pointerdown", () => delete dataset.tab, true);
let lastKey = "";
document.addEventListener(
  "keydown",
  ({ key }) => {
    lastKey = key;
    if (key !== "Tab") return;
    dataset.tab = "";
    skipCoveredElements();
  },
  true,
);

const coveringElements = new Set<Element>();

/** Makes covered elements inert only while the Tab key is handled, because inert elements lose the focus and taps. */
function skipCoveredElements() {
  const beside = [...coveringElements].flatMap((cover) => [...(cover.parentElement?.children ?? [])] as HTMLElement[]);
  const covered = beside.filter((part) => !coveringElements.has(part) && !part.inert);
  for (const part of covered) part.inert = true;
  setTimeout(() => {
    for (const part of covered) part.inert = false;
  });
}

/** Text inputs lose the focus when Enter is pressed. Shoppers who use the Tab key get it back. */
document.addEventListener("focusout", ({ target, relatedTarget }) => {
  if (isMovedByTabKey() && lastKey === "Enter" && !relatedTarget) setTimeout(restoreFocus, 0, target);
});

/** After the Tab key, browsers scroll only far enough to show the edge of the focused element. */
document.addEventListener("keyup", ({ key }) => {
  if (key === "Tab") scrollToFocusedElement();
});

const scrollToFocusedElement = () => document.activeElement?.scrollIntoView({ block: "nearest", inline: "nearest" });

/** When the phone's keyboard opens, the page becomes lower, and a sticky bar can cover the focused input. */
const { visualViewport } = window;
let viewportHeight = visualViewport?.height ?? 0;
visualViewport?.addEventListener("resize", () => {
  const isLower = visualViewport.height < viewportHeight;
  viewportHeight = visualViewport.height;
  if (isLower && document.activeElement?.matches(TEXT_INPUT_SELECTOR)) scrollToFocusedElement();
});

/** The first screen doesn't move the focus, because the screen reader has just read the title of the web page. */
let isFirstScreen = true;

function focusHeading(): boolean {
  const heading = [...document.querySelectorAll("h1")].find(
    (one) => isReachable(one) && (one.ariaLabel || one.textContent),
  );
  if (heading) heading.tabIndex = -1;
  heading?.focus({ preventScroll: true });
  return heading !== undefined;
}

/** Open layers, the top one last. Each is a child of `body`, next to the element that contains the shop. */
const layers: (Element | undefined)[] = [];

function disableElementsBelowTopLayer() {
  for (const part of document.body.children) {
    (part as HTMLElement).inert = layers.length > 0 && part !== layers.at(-1);
  }
}

export const focus: Focus = {
  isMovedByTabKey,

  moveToScreen(savedFocus) {
    let timer: ReturnType<typeof setTimeout>;
    const until = performance.now() + HEADING_TIMEOUT_MS;
    const look = () => {
      if (isFocusInUse()) return;
      const left = asElement(savedFocus.element?.deref());
      if (left && isReachable(left)) left.focus({ preventScroll: true });
      else if (!focusHeading() && performance.now() < until) timer = setTimeout(look, HEADING_RETRY_MS);
    };
    if (!isFirstScreen) look();
    isFirstScreen = false;
    return () => {
      clearTimeout(timer);
      // The screen is already inert, and a field of the next screen can have the focus.
      savedFocus.element = recentlyFocused.find((element) => element.deref()?.closest("[inert]"));
    };
  },

  moveToMessage(message) {
    const words = asElement(message);
    // A heading may lose the focus to the message.
    const isInUse = isFocusInUse() && !document.activeElement?.matches(READ_ONLY_SELECTOR);
    if (!words || isInUse) return;
    words.tabIndex = -1;
    words.focus({ preventScroll: true });
  },

  moveToLayer(layer) {
    const content = asElement(layer);
    if (!content?.contains(document.activeElement)) content?.focus({ preventScroll: true });
  },

  createRestorer() {
    const [left] = recentlyFocused;
    return () => restoreFocus(left?.deref());
  },

  trapInLayer(layer) {
    const part = [...document.body.children].find((child) => child.contains(asElement(layer) ?? null));
    layers.push(part);
    disableElementsBelowTopLayer();
    return () => {
      layers.splice(layers.lastIndexOf(part), 1);
      disableElementsBelowTopLayer();
    };
  },

  transfer(from, to) {
    if (asElement(from)?.contains(document.activeElement))
      asElement(to)?.querySelector<HTMLElement>(TAB_STOP_SELECTOR)?.focus();
  },

  skipSiblings(loadingIndicator) {
    const cover = asElement(loadingIndicator);
    if (cover) coveringElements.add(cover);
    return () => void (cover && coveringElements.delete(cover));
  },
};
