import type { takeEarlyResponse as contract } from "./takeEarlyResponse";

/** Returns the body of the response if `showEarlyBanner` has already sent the same request. Works only once. */
export const takeEarlyResponse: typeof contract = async (request) => {
  const early = globalThis.__earlyResponse;
  if (early?.request.url !== request.url) return undefined;
  // A later request for the same page needs a new response.
  globalThis.__earlyResponse = undefined;
  const isSameRequest = JSON.stringify(early.request) === JSON.stringify(request);
  return isSameRequest ? early.body : undefined;
};
