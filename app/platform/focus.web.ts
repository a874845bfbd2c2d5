import type { Focus } from "./focus";

/** What has the focus only to be read. A button that is switched off has the same mark. */
const READ_ONLY_SELECTOR = '[tabindex="-1"]:not(button)';
/** What the Tab key stops at. */
const TAB_STOP_SELECTOR = 'button:enabled, [tabindex="0"]';
/** What brings up the phone's keyboard. */
const TEXT_INPUT_SELECTOR = 'input:not([type="checkbox"]), textarea';

/** Pages come with their files, and headings with what they are about: for so long one is looked for. */
const HEADING_TIMEOUT_MS = 3000;
const HEADING_RETRY_MS = 100;

const asElement = (node: unknown) => (node instanceof HTMLElement ? node : undefined);

const isReachable = (element: Element) => !element.closest("[inert]") && element.getClientRects().length > 0;

const isFocusInUse = () =>
  document.activeElement !== document.body && isReachable(document.activeElement ?? document.body);

/** What had the focus last, and what before that. Held loosely: a page may give up what it has drawn. */
let recentlyFocused: WeakRef<Element>[] = [];
document.addEventListener("focusin", ({ target }) => {
  recentlyFocused = [new WeakRef(target as Element), ...recentlyFocused.slice(0, 1)];
  watchForLostFocus(target as Element);
});

/** A button that is switched off while its request runs loses the focus, and gets it back unless that has gone elsewhere. */
const disabledObserver = new MutationObserver(([change]) => restoreFocus(change?.target));

/** Of what goes away, such as a line of the cart, the next one takes it: the Tab key would begin anew. */
const removalObserver = new MutationObserver((changes) => {
  const lost = recentlyFocused[0]?.deref();
  // After words come other words, which take it themselves: `leadTo`.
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

/** Only who moves with the Tab key sees the focus framed, and nobody after a touch: `public/index.html`. */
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

/** Only while the key takes effect: the focus stays where it is until then, and presses that have begun still count. */
function skipCoveredElements() {
  const beside = [...coveringElements].flatMap((cover) => [...(cover.parentElement?.children ?? [])] as HTMLElement[]);
  const covered = beside.filter((part) => !coveringElements.has(part) && !part.inert);
  for (const part of covered) part.inert = true;
  setTimeout(() => {
    for (const part of covered) part.inert = false;
  });
}

/** A field lets go at the Enter key. Who has no other way to it goes on there. */
document.addEventListener("focusout", ({ target, relatedTarget }) => {
  if (isMovedByTabKey() && lastKey === "Enter" && !relatedTarget) setTimeout(restoreFocus, 0, target);
});

/** Browsers are content with the edge of what the Tab key comes to; the rest of it would stay beside its row. */
document.addEventListener("keyup", ({ key }) => {
  if (key === "Tab") scrollToFocusedElement();
});

const scrollToFocusedElement = () => document.activeElement?.scrollIntoView({ block: "nearest", inline: "nearest" });

/** The phone's keyboard leaves a lower window, in which a bar can have the place of the field that it types into. */
const { visualViewport } = window;
let viewportHeight = visualViewport?.height ?? 0;
visualViewport?.addEventListener("resize", () => {
  const isLower = visualViewport.height < viewportHeight;
  viewportHeight = visualViewport.height;
  if (isLower && document.activeElement?.matches(TEXT_INPUT_SELECTOR)) scrollToFocusedElement();
});

/** No page is announced at the start: the browser has just named the shop. */
let isFirstScreen = true;

function focusHeading(): boolean {
  const heading = [...document.querySelectorAll("h1")].find(
    (one) => isReachable(one) && (one.ariaLabel || one.textContent),
  );
  if (heading) heading.tabIndex = -1;
  heading?.focus({ preventScroll: true });
  return heading !== undefined;
}

/** Each layer stands in a part of its own beside the shop. The uppermost is last. */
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
      // By now the page is out of reach with all that is on it, and a field of the next one can have the focus.
      savedFocus.element = recentlyFocused.find((element) => element.deref()?.closest("[inert]"));
    };
  },

  moveToMessage(message) {
    const words = asElement(message);
    // Headings have it only until there is something better to read.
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
