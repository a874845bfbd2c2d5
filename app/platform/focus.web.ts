import type { Focus } from "./focus";

/** What has the focus only to be read. A button that is switched off has the same mark. */
const READ = '[tabindex="-1"]:not(button)';
/** What the Tab key stops at. */
const STOP = 'button:enabled, [tabindex="0"]';
/** What brings up the phone's keyboard. */
const TYPED = 'input:not([type="checkbox"]), textarea';

/** Pages come with their files, and headings with what they are about: for so long one is looked for. */
const PATIENCE_MS = 3000;
const LOOK_MS = 100;

const asElement = (node: unknown) => (node instanceof HTMLElement ? node : undefined);

const isInReach = (element: Element) => !element.closest("[inert]") && element.getClientRects().length > 0;

const hasFocus = () => document.activeElement !== document.body && isInReach(document.activeElement ?? document.body);

/** What had the focus last, and what before that. Held loosely: a page may give up what it has drawn. */
let trail: WeakRef<Element>[] = [];
document.addEventListener("focusin", ({ target }) => {
  trail = [new WeakRef(target as Element), ...trail.slice(0, 1)];
  watchRest(target as Element);
});

/** A button that is switched off while its request runs loses the focus, and gets it back unless that has gone elsewhere. */
const rest = new MutationObserver(([change]) => giveBack(change?.target));

/** Of what goes away, such as a line of the cart, the next one takes it: the Tab key would begin anew. */
const gaps = new MutationObserver((changes) => {
  const lost = trail[0]?.deref();
  // After words come other words, which take it themselves: `leadTo`.
  if (!lost || !isByTab() || document.activeElement !== document.body || lost.matches(READ)) return;
  const gap = changes.find(
    ({ target, removedNodes }) => target.isConnected && [...removedNodes].some((node) => node.contains(lost)),
  );
  if (gap && lost.isConnected) giveBack(lost);
  else if (gap) goOnAt(gap);
});

function watchRest(element: Element) {
  rest.disconnect();
  rest.observe(element, { attributeFilter: ["disabled"] });
  gaps.disconnect();
  gaps.observe(element.closest("main, [role=dialog]") ?? document.body, { childList: true, subtree: true });
}

function giveBack(node: unknown) {
  if (!(node instanceof HTMLElement) || document.activeElement !== document.body) return;
  if (node.matches(TYPED) && !isByTab()) return;
  node.focus({ preventScroll: true });
  watchRest(node);
}

function goOnAt({ target, previousSibling }: MutationRecord) {
  const gap = document.createRange();
  if (previousSibling?.isConnected) gap.setStartAfter(previousSibling);
  else gap.setStart(target, 0);
  gap.collapse(true);
  for (let part = asElement(target); part?.closest("main, [role=dialog]"); part = asElement(part.parentElement)) {
    const stops = [...part.querySelectorAll<HTMLElement>(STOP)].filter(isInReach);
    const near = stops.find((stop) => gap.comparePoint(stop, 0) >= 0) ?? stops.at(-1);
    if (near) return near.focus();
  }
  focusHeading();
}

/** Only who moves with the Tab key sees the focus framed, and nobody after a touch: `public/index.html`. */
const { dataset } = document.documentElement;
const isByTab = () => dataset.tab !== undefined;
document.addEventListener("pointerdown", () => delete dataset.tab, true);
let lastKey = "";
document.addEventListener(
  "keydown",
  ({ key }) => {
    lastKey = key;
    if (key !== "Tab") return;
    dataset.tab = "";
    passCovered();
  },
  true,
);

const covers = new Set<Element>();

/** Only while the key takes effect: the focus stays where it is until then, and presses that have begun still count. */
function passCovered() {
  const beside = [...covers].flatMap((cover) => [...(cover.parentElement?.children ?? [])] as HTMLElement[]);
  const covered = beside.filter((part) => !covers.has(part) && !part.inert);
  for (const part of covered) part.inert = true;
  setTimeout(() => {
    for (const part of covered) part.inert = false;
  });
}

/** A field lets go at the Enter key. Who has no other way to it goes on there. */
document.addEventListener("focusout", ({ target, relatedTarget }) => {
  if (isByTab() && lastKey === "Enter" && !relatedTarget) setTimeout(giveBack, 0, target);
});

/** Browsers are content with the edge of what the Tab key comes to; the rest of it would stay beside its row. */
document.addEventListener("keyup", ({ key }) => {
  if (key === "Tab") showFocused();
});

const showFocused = () => document.activeElement?.scrollIntoView({ block: "nearest", inline: "nearest" });

/** The phone's keyboard leaves a lower window, in which a bar can have the place of the field that it types into. */
const { visualViewport } = window;
let height = visualViewport?.height ?? 0;
visualViewport?.addEventListener("resize", () => {
  const isLower = visualViewport.height < height;
  height = visualViewport.height;
  if (isLower && document.activeElement?.matches(TYPED)) showFocused();
});

/** No page is announced at the start: the browser has just named the shop. */
let isStart = true;

function focusHeading(): boolean {
  const heading = [...document.querySelectorAll("h1")].find(
    (one) => isInReach(one) && (one.ariaLabel || one.textContent),
  );
  if (heading) heading.tabIndex = -1;
  heading?.focus({ preventScroll: true });
  return heading !== undefined;
}

/** Each layer stands in a part of its own beside the shop. The uppermost is last. */
const layers: (Element | undefined)[] = [];

function followLayers() {
  for (const part of document.body.children) {
    (part as HTMLElement).inert = layers.length > 0 && part !== layers.at(-1);
  }
}

export const focus: Focus = {
  isByTab,

  visitPage(place) {
    let timer: ReturnType<typeof setTimeout>;
    const until = performance.now() + PATIENCE_MS;
    const look = () => {
      if (hasFocus()) return;
      const left = asElement(place.left?.deref());
      if (left && isInReach(left)) left.focus({ preventScroll: true });
      else if (!focusHeading() && performance.now() < until) timer = setTimeout(look, LOOK_MS);
    };
    if (!isStart) look();
    isStart = false;
    return () => {
      clearTimeout(timer);
      // By now the page is out of reach with all that is on it, and a field of the next one can have the focus.
      place.left = trail.find((element) => element.deref()?.closest("[inert]"));
    };
  },

  leadTo(news) {
    const words = asElement(news);
    // Headings have it only until there is something better to read.
    const isInUse = hasFocus() && !document.activeElement?.matches(READ);
    if (!words || isInUse) return;
    words.tabIndex = -1;
    words.focus({ preventScroll: true });
  },

  enterLayer(layer) {
    const content = asElement(layer);
    if (!content?.contains(document.activeElement)) content?.focus({ preventScroll: true });
  },

  keepPlace() {
    const [left] = trail;
    return () => giveBack(left?.deref());
  },

  coverPage(layer) {
    const part = [...document.body.children].find((child) => child.contains(asElement(layer) ?? null));
    layers.push(part);
    followLayers();
    return () => {
      layers.splice(layers.lastIndexOf(part), 1);
      followLayers();
    };
  },

  handOver(from, to) {
    if (asElement(from)?.contains(document.activeElement)) asElement(to)?.querySelector<HTMLElement>(STOP)?.focus();
  },

  coverSiblings(sign) {
    const cover = asElement(sign);
    if (cover) covers.add(cover);
    return () => void (cover && covers.delete(cover));
  },
};
