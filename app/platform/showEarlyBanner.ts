export type EarlyRequest = { method: string; url: string; headers: Record<string, string>; data: unknown };

declare global {
  /** The body is `undefined` if the request has failed. */
  var __earlyResponse: { request: EarlyRequest; body: Promise<string | undefined> } | undefined;
}

/**
 * Requests the home page and shows its first banner while the browser is still loading the application. The build copies
 * this function into `index.html`, so the function can't use anything from outside of it.
 */
export async function showEarlyBanner({ method, url: relativeUrl, headers, data }: EarlyRequest): Promise<void> {
  // Later visits show the saved home page, or open something else, such as an unpaid order.
  const isFirstVisit = localStorage.length === 0;
  const isHomePage = location.pathname === "/" && location.search === "";
  if (!isFirstVisit || !isHomePage) return;

  const url = new URL(relativeUrl, location.origin).href;
  const body = fetch(url, { method, headers, body: JSON.stringify(data), signal: AbortSignal.timeout(60_000) })
    .then((response) => (response.ok ? response.text() : undefined))
    .catch(() => undefined);
  // The application uses this response instead of requesting the home page again.
  globalThis.__earlyResponse = { request: { method, url, headers, data }, body };

  // The banner's position is only known if the page starts with a notice, which has the type "root", and a slider:
  // `{ children: [{ type: "root" }, { children: [{ type: "slider", children: [{ slide: { media: "https://…" } }] }] }] }`
  const [firstRow, secondRow] = JSON.parse((await body) ?? "{}").children ?? [];
  const isNotice = firstRow?.type === "root";
  const slider = secondRow?.children?.[0];
  if (!isNotice || slider?.type !== "slider") return;

  const page = document.getElementById("early-page") as HTMLElement;
  const banner = page.querySelector("img") as HTMLImageElement;
  banner.src = slider.children[0].slide.media;
  // The application opens the banner's link as soon as it has started.
  banner.onclick = () => {
    banner.dataset.isTapped = "true";
  };
  await banner.decode();
  page.hidden = false;
}
